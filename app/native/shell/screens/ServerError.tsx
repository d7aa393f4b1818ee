import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {KvSize15Weight440} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {isUserDataAvailable} from '#/domain/members';
import {appState} from '#/platform/appState';
import {commonTrackEventApp} from '#/services/analytics/events';
import {UNCONFIRMED} from '#/services/unconfirmed';
import {useOnMount} from '#/state/hooks';
import {loadingActions} from '#/state/loaderSlice';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {NoticeScreen} from '../NoticeScreen';

const catchUp = () => import('../catchUp').then(({catchUpWithOrder}) => catchUpWithOrder());

/** Where the app goes when a call fails in a way that no screen deals with. */
export function ServerError(props: ScreenProps<'server_error'>) {
  const {navigation} = props;
  const {path, err, response, isProdEnv, isUnconfirmed} = getParams(props);
  const dispatch = useAppDispatch();
  const isInBackground = appState() === 'background';

  useOnMount(() => {
    commonTrackEventApp(isInBackground ? 'App Inactive PV' : 'Something Went Wrong Error PV', {
      error_display_type: 'screen',
      app_state: appState(),
    });
  });

  // At every change, not only on opening: the screen that was left may still show the loader, and be gone before it hides it.
  const isFocused = useIsFocused();
  const isCovered = useAppSelector(state => state.loader.isLoaderVisible);
  useEffect(() => {
    if (isFocused && isCovered) dispatch(loadingActions.hideLoader());
  }, [isFocused, isCovered, dispatch]);

  function goHome() {
    const state = getState();
    const isLoaded = isUserDataAvailable(state);
    // An unconfirmed order may show by now. And if the holdings failed to load after the login, nothing else loads them again.
    if (isUnconfirmed || (isLoaded && !state.uds.detailedInvestmentResponse)) catchUp();
    if (isLoaded) navigation.navigate('home');
    else navigation.replace('authentication', {is_logged_in: true, isSignup: false});
  }

  useStepBack({
    // The page may have taken the place of all screens, and then what lies below the app is the start. If a link covered an
    // order, its form still lies below, and must not send another one.
    onBack: () => (isUnconfirmed || navigation.getState().index === 0 ? goHome() : navigation.goBack()),
    canSwipe: !isUnconfirmed,
  });

  return (
    <NoticeScreen
      isUnderHeader
      picture={imageAssets.flyingFailed}
      pictureHeight={170}
      pictureTestID="server-error-image"
      title={isInBackground ? 'App became inactive' : 'Something went wrong'}
      text={isUnconfirmed ? UNCONFIRMED : 'Seems like we couldn’t load this screen. Please try again.'}
      footer={<KvFooterButton buttonActions={[{label: 'Home', onPress: goHome}]} />}
    >
      {isProdEnv === false && (
        <View style={[atomicStyles.fullWidth, atomicStyles.mt20]}>
          <Divider marginVertical={4} />
          <KvSize15Weight440 isParagraph>Api: {path}</KvSize15Weight440>
          <Divider marginVertical={4} />
          <KvSize15Weight440 isParagraph>Err: {err}</KvSize15Weight440>
          <Divider marginVertical={4} />
          <KvSize15Weight440 isParagraph>Response: {response}</KvSize15Weight440>
        </View>
      )}
    </NoticeScreen>
  );
}
