import {useEffect} from 'react';
import {imageAssets} from '#/components/imageAssets';
import {askForNotifications} from '#/platform/permissions';
import {KovaStoreGetAsync} from '#/services/kovaStore';
import type {ScreenProps} from '#/state/routes';
import {checkNameOnLogin, navigateToHome} from '../afterLogin';
import {Offer} from '../components/Offer';
import {authEvents} from '../events';

const logOpening = async () => {
  const {is_biometric_enabled} = await KovaStoreGetAsync();
  const source = is_biometric_enabled ? 'biometric-enabled' : 'biometric-ask-later';
  authEvents.enableNotifications.onLoad('Enable Notifications PV', {source});
};

/** Explains what notifications are for before the phone asks. */
export function EnableNotifications({navigation}: ScreenProps<'enable_notifications'>) {
  useEffect(() => {
    logOpening();
  }, []);

  const log = (intent: string) => authEvents.enableNotifications.onClick('Notification Preference', {intent});

  async function enable() {
    log('enable');
    await askForNotifications({badge: false});
    checkNameOnLogin(navigation);
  }

  function skip() {
    log('ask later');
    navigateToHome(navigation);
  }

  return (
    <Offer
      title="Allow notifications?"
      text="Don't miss out on your investments updates and recommendations."
      picture={imageAssets.spotLoginNotificationImage}
      buttonActions={[
        {label: 'Yes, Keep Me Updated', testID: 'button-enable-notifications', onPress: enable},
        {
          label: 'Maybe Later',
          variant: 'tertiary',
          testID: 'button-enable-notifications-later',
          onPress: skip,
        },
      ]}
    />
  );
}
