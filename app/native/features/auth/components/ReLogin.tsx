import {useNavigation} from '@react-navigation/native';
import {getDefaultHeaderProps} from '#/components/primary/vantile/layout/getDefaultHeaderProps';
import {useOnFocus} from '#/state/hooks';
import {returnToSession} from '../relogin';

/** Shows nothing but its header while the session is renewed. */
export function ReLogin({auto_login}: {auto_login: boolean}) {
  const navigation = useNavigation();
  useOnFocus(() => {
    navigation.setOptions({...getDefaultHeaderProps(), headerLeft: () => null});
    let isWanted = true;
    returnToSession(navigation, () => isWanted, auto_login);
    return () => {
      isWanted = false;
    };
  });
  return null;
}
