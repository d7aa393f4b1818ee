import type {StackNavigationProp} from '@react-navigation/stack';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import type {Routes} from '#/state/routes';
import {type dispatch as Dispatch, getState} from '#/state/store';
import {DEFAULT_USER_NAME, KIND, POP_SCREENS_FROM_STACK} from './constants';
import {getRegistrationData} from './readers';
import {isEmailAvailable, isEmailVerified, isMobileNumberAvailable, isMobileNumberVerified} from './status';
import {generateRoute} from './steps';

type Navigation = Pick<
  StackNavigationProp<Routes>,
  'navigate' | 'reset' | 'getState' | 'goBack' | 'pop' | 'isFocused'
>;

export const getNavigationRoutes = (navigation: Pick<Navigation, 'getState'>) => navigation.getState().routes;

/** The entry of registration, which shows nothing itself, lies right below the screen on top. */
export const isCompleteRegistrationRoutePresent = (routes: readonly {name: string}[]) =>
  routes.at(-POP_SCREENS_FROM_STACK)?.name === generateRoute('complete-registration');

export function signupBackNavigation(navigation: Pick<Navigation, 'getState' | 'goBack' | 'pop' | 'reset'>) {
  const isEntryBelow = isCompleteRegistrationRoutePresent(getNavigationRoutes(navigation));
  if (isNothingBelow(navigation, isEntryBelow ? POP_SCREENS_FROM_STACK : 1)) resetToHome(navigation);
  else if (isEntryBelow) navigation.pop(POP_SCREENS_FROM_STACK);
  else navigation.goBack();
}

/** Leaves nothing behind the home tabs. */
export const resetToHome = (navigation: Pick<Navigation, 'reset'>, params?: Routes['home']) =>
  navigation.reset({index: 0, routes: [{name: 'home', params}]});

/** Whether there are only these many screens, as right after a login. */
export const isNothingBelow = (navigation: Pick<Navigation, 'getState'>, screens: number) =>
  getNavigationRoutes(navigation).length <= screens;

/** Leaves the opening of an account for the profile, which still needs a name and verified contacts. */
export async function redirectToProfileFlow(
  navigation: Pick<Navigation, 'navigate' | 'reset' | 'isFocused'>,
  dispatch?: typeof Dispatch,
) {
  const hasEmail = isEmailAvailable() && isEmailVerified();
  if (getRegistrationData(KIND.MEMBER)?.first_name === DEFAULT_USER_NAME) {
    navigation.navigate('enter_name', hasEmail ? undefined : {isEmailRequired: true});
  } else if (!isMobileNumberAvailable() || !isMobileNumberVerified()) {
    navigation.navigate('enter_mobile_number');
  } else if (!hasEmail) {
    navigation.navigate('enter_mobile_number', {isEmailRequired: true});
  } else {
    try {
      if (dispatch) await fetchUserDetails(dispatch, getState().user.leadID, {userProfile: true});
      if (navigation.isFocused()) resetToHome(navigation);
    } catch {
      // The failure has been reported; the investor stays and can press again.
    }
  }
}
