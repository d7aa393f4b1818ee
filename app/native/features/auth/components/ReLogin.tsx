import {useNavigation} from '@react-navigation/native';
import {getDefaultHeaderProps} from '#/components/primary/vantile/layout/getDefaultHeaderProps';
import {useOnMount} from '#/state/hooks';
import {returnToSession} from '../relogin';

/** Shows nothing but its header while the session is renewed. */
export function ReLogin({auto_login}: {auto_login: boolean}) {
  const navigation = useNavigation();
  useOnMount(() => {
    navigation.setOptions({...getDefaultHeaderProps(), headerLeft: () => null});
    returnToSession(navigation, auto_login);
  });
  return null;
}
