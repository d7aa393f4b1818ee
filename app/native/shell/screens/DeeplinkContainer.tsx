import {CommonActions, StackActions} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {Loader} from '#/components/overlay/Loader';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {NOT_BY_LINK} from '../links';
import {parseOpenLink} from '../parseOpenLink';

/** Opens the screen of a link that it is given, and leaves the login below it. */
export function DeeplinkContainer(props: ScreenProps<'deeplink_container'>) {
  const {navigation, route} = props;
  const open = useEffectEvent(() => {
    const {deeplink = ''} = getParams(props);
    const parsed = parseOpenLink(deeplink);
    const isOpen = parsed?.isInternal && parsed.path !== NOT_BY_LINK;
    navigation.dispatch(CommonActions.navigate((isOpen && parsed.path) || 'home', parsed?.data));
    navigation.dispatch({
      ...StackActions.replace('authentication', {isSignup: false}),
      source: route.key,
      target: navigation.getState().key,
    });
  });
  useEffect(() => open(), []);
  return <Loader />;
}
