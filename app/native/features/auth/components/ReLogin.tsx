import {useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {getDefaultHeaderProps} from '#/components/primary/vantile/layout/getDefaultHeaderProps';
import {returnToSession} from '../relogin';

/** Shows nothing but its header while the session is renewed. */
export function ReLogin({auto_login}: {auto_login: boolean}) {
  const navigation = useNavigation();
  const enter = useEffectEvent(() => {
    navigation.setOptions({...getDefaultHeaderProps(), headerLeft: () => null});
    returnToSession(navigation, auto_login);
  });
  useEffect(() => enter(), []);
  return null;
}
