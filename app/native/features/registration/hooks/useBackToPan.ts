import {useStackNavigation} from '#/state/hooks';
import {getNavigationRoutes, signupBackNavigation} from '../backNavigation';
import {POP_SCREENS_FROM_STACK} from '../constants';
import {useSignupBack} from './useSignupBack';

/** If one of these screens lies below, goes back to the PAN screen's success message; otherwise one screen back. */
export function useBackToPan(screens: string[]) {
  const navigation = useStackNavigation();
  useSignupBack({
    onBack() {
      const names = getNavigationRoutes(navigation).map(({name}) => name);
      // In a resumed registration the PAN screen may not be open, as it was filled in earlier.
      const isPanOpen = names.includes('open_invest_account');
      if (isPanOpen && screens.includes(names.at(-POP_SCREENS_FROM_STACK) ?? ''))
        navigation.navigate('open_invest_account', {isBackNavigation: true});
      else signupBackNavigation(navigation);
    },
  });
}
