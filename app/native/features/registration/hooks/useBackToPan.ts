import {useStackNavigation} from '#/state/hooks';
import {getNavigationRoutes, signupBackNavigation} from '../backNavigation';
import {POP_SCREENS_FROM_STACK} from '../constants';
import {useSignupBack} from './useSignupBack';

/** Goes back to the PAN's own success message from above one of these screens, and one screen from any other. */
export function useBackToPan(screens: string[]) {
  const navigation = useStackNavigation();
  useSignupBack({
    onBack() {
      const names = getNavigationRoutes(navigation).map(({name}) => name);
      // Whoever resumes their registration may have given the PAN another day.
      const isPanOpen = names.includes('open_invest_account');
      if (isPanOpen && screens.includes(names.at(-POP_SCREENS_FROM_STACK) ?? ''))
        navigation.navigate('open_invest_account', {isBackNavigation: true});
      else signupBackNavigation(navigation);
    },
  });
}
