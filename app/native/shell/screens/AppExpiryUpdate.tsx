import {useEffect, useEffectEvent, useState} from 'react';
import {imageAssets} from '#/components/imageAssets';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {OTA_UPDATE_FAILED_REDIRECT_TIMEOUT, OTA_UPDATE_TIMEOUT} from '#/domain/numbers';
import {useBackPress} from '#/platform/backPress';
import {openUrl} from '#/platform/links';
import {generateAppStoreUrl} from '#/services/analytics/storeRating';
import {KovaStoreGetAsync} from '#/services/kovaStore';
import {useOnMount} from '#/state/hooks';
import {loadingActions} from '#/state/loaderSlice';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {NoticeScreen} from '../NoticeScreen';
import {installBundle} from '../startUp';

const OFFER = 'For you to have a seamless experience we recommend you to update the Kovantra app right now.';
const UPDATING = 'Updating App. Please Wait...';
const FAILED = "Something isn't right. We will try again later.";

/** Offers the newer app: its page in the store, or a bundle that installs itself. */
export function AppExpiryUpdate(props: ScreenProps<'app_expiry_update'>) {
  const {navigation} = props;
  const {is_force_expired, update_description, bundle_url, bundle_version} = getParams(props);
  const dispatch = useAppDispatch();
  const isAutomatic = !!bundle_url && !update_description;
  const [message, setMessage] = useState(update_description || OFFER);
  const [isUpdating, setUpdating] = useState(false);
  const canSkip = !isAutomatic && !isUpdating && !is_force_expired;

  async function goOn() {
    const {is_logged_in} = await KovaStoreGetAsync();
    // The login takes a known user home by itself and shows nothing meanwhile, so show the loader.
    if (is_logged_in) dispatch(loadingActions.showLoader(''));
    navigation.replace('root', {screen: 'authentication', params: {isSignup: false, is_logged_in}});
  }

  function update() {
    setMessage(UPDATING);
    setUpdating(true);
    // A successful update restarts the app. A failed one tells nothing: the timers below end the wait.
    installBundle({bundle_url, bundle_version}, true);
  }

  useOnMount(() => {
    dispatch(loadingActions.hideLoader());
    if (isAutomatic) update();
  });

  const fail = useEffectEvent(() => setMessage(FAILED));
  const leave = useEffectEvent(goOn);
  useEffect(() => {
    if (!isUpdating) return;
    const timers = [
      setTimeout(() => fail(), OTA_UPDATE_TIMEOUT),
      setTimeout(() => leave(), OTA_UPDATE_TIMEOUT + OTA_UPDATE_FAILED_REDIRECT_TIMEOUT),
    ];
    return () => timers.forEach(clearTimeout);
  }, [isUpdating]);

  useBackPress(() => {
    if (canSkip) goOn();
    return true;
  });

  return (
    <NoticeScreen
      picture={imageAssets.mobileHand}
      pictureHeight={160}
      title="Try using the latest version"
      text={message}
      footer={
        !isAutomatic && (
          <KvFooterButton
            alignment="column"
            buttonActions={[
              {label: 'Skip', variant: 'tertiary', testID: 'button-skip', hide: !canSkip, onPress: goOn},
              {
                label: isUpdating ? 'Updating' : 'Update Now',
                testID: 'button-update',
                disabled: isUpdating,
                onPress: bundle_version ? update : () => openUrl(generateAppStoreUrl()),
              },
            ]}
          />
        )
      }
    />
  );
}
