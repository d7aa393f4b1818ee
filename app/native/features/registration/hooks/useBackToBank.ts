import {useStackNavigation} from '#/state/hooks';
import {getNavigationRoutes, signupBackNavigation} from '../backNavigation';
import {POP_SCREENS_FROM_STACK} from '../constants';
import {useSignupBack} from './useSignupBack';

/** Goes back one screen; if that is the bank account's, it shows the account as saved. */
export function useBackToBank() {
  const navigation = useStackNavigation();
  useSignupBack({
    onBack() {
      const below = getNavigationRoutes(navigation).at(-POP_SCREENS_FROM_STACK)?.name;
      if (below === 'add_bank_account') navigation.navigate('add_bank_account', {isBackNavigation: true});
      else signupBackNavigation(navigation);
    },
  });
}
