import {CommonActions} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {isMemberPresent} from '#/features/registration/readers';
import {isEmailAvailable, isEmailVerified} from '#/features/registration/status';
import {initialUrl} from '#/platform/links';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {hasUserName} from '#/services/loginSession';
import {getRemoteValue} from '#/services/remoteConfig';
import {getNavigationRef} from '#/state/navigationRef';
import type {Routes} from '#/state/routes';

export type Navigation = Pick<StackNavigationProp<Routes>, 'navigate' | 'reset'>;

/** Leaves nothing behind the home tabs. */
export const navigateToHome = (navigation: Pick<Navigation, 'reset'>) =>
  navigation.reset({index: 0, routes: [{name: 'root', params: {screen: 'home'}}]});

export const navigateToIntro = (navigation: Pick<Navigation, 'reset'>) =>
  navigation.reset({index: 0, routes: [{name: 'app_intro'}]});

/**
 * Takes away all that lies below the open screen. After a login nobody goes back to the intro, or to a code that was used; and
 * below a lock there is nothing to see.
 */
export function leaveNothingBelow() {
  const root = getNavigationRef()?.getRootState();
  const app = root?.routes.find(({name}) => name === 'root');
  if (!app?.state) return;
  const routes = app.state.routes.slice(-1);
  const open = [{...app, state: {...app.state, index: 0, routes}}];
  getNavigationRef()?.dispatch({
    ...CommonActions.reset({...root, index: 0, routes: open} as never),
    target: root?.key,
  });
}

/** Opens what a returning user still owes: a name, then an investor; else the home tabs. */
export function checkNameOnLogin(navigation: Navigation) {
  if (!hasUserName()) {
    navigation.navigate('enter_name', {
      showMaybeLater: true,
      didCheckUserNameDuringLogin: true,
      isEmailRequired: !isEmailAvailable() || !isEmailVerified(),
    });
  } else if (isMemberPresent()) navigateToHome(navigation);
  else navigation.navigate('complete_registration');
  leaveNothingBelow();
}

/** Links of an advertisement lead new users to the choice of what to begin with. */
const ROUTING_LINK = 'kovantra://go/gpt_powered_routing';

/** Opens a new user's first screen. */
export async function handlePostLeadNavigation(navigation: Navigation) {
  const url = (await initialUrl()) ?? '';
  if (url.startsWith(ROUTING_LINK) && url.includes('ad=true'))
    navigation.navigate('gpt_powered_routing', {ad: true});
  else if (getIsExpRoutingEnabled()) navigation.navigate('gpt_powered_routing');
  else navigation.navigate('complete_registration');
  leaveNothingBelow();
}

/** Whether new users are asked what they want to begin with. */
const getIsExpRoutingEnabled = () => getRemoteValue('exp_routing', 'boolean') ?? false;

export const setExpRoutingUserProperty = () =>
  setAmplitudeUserProps({exp_routing: getIsExpRoutingEnabled(), exp_ai_routing: false});
