import {useNavigation} from '@react-navigation/native';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {isMinor} from '#/domain/utilities';
import {useAppSelector} from '#/state/store';

/** Returns a function that starts the import of the active member's mutual funds. For a minor it isn't possible. */
export function useAddFunds() {
  const navigation = useNavigation();
  const dateOfBirth = useAppSelector(({user}) => user.activeMember?.date_of_birth);
  return () => {
    if (isMinor(dateOfBirth, 'YYYY-MM-DD'))
      KvAlert({
        title: 'Minor Investor',
        message: 'Mutual funds linking for minors not yet supported',
        acceptText: 'Okay',
      });
    else navigation.navigate('add_mf', {type: 'new'});
  };
}
