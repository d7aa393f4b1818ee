import {CommonActions, StackActions} from '@react-navigation/native';
import {Loader} from '#/components/overlay/Loader';
import {openExternalLink} from '#/services/analytics/urls';
import {useOnMount} from '#/state/hooks';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {judgeLink} from '../linkGate';

/** Opens the screen of a link that it is given, and leaves the login below it. */
export function DeeplinkContainer(props: ScreenProps<'deeplink_container'>) {
  const {navigation, route} = props;
  useOnMount(() => {
    const deeplink = String(getParams(props).deeplink ?? '');
    const {screen, outside} = judgeLink(deeplink);
    if (outside && outside !== deeplink) openExternalLink(outside);
    navigation.dispatch(CommonActions.navigate(screen?.name ?? 'home', screen?.params));
    // If the link led back to a screen that was already open, this one is closed, and there is nothing to replace.
    if (!navigation.getState().routes.some(({key}) => key === route.key)) return;
    navigation.dispatch({
      ...StackActions.replace('authentication', {isSignup: false}),
      source: route.key,
      target: navigation.getState().key,
    });
  });
  return <Loader />;
}
