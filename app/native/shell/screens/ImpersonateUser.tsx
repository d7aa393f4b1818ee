import {raiseLoader} from '#/components/overlay/useLoader';
import {alert} from '#/platform/alert';
import {getTokens} from '#/services/authenticator';
import {KovaStoreGetAsync} from '#/services/kovaStore';
import {SOMETHING_WENT_WRONG} from '#/services/loginSession';
import {useOnMount} from '#/state/hooks';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {enterAsManager} from '../managerEntry';
import '../store';

/** Where a relationship manager's link leads. It shows nothing but the loader. */
export function ImpersonateUser(props: ScreenProps<'impersonate'>) {
  const {navigation} = props;

  const enter = async (lowerLoader: () => void) => {
    const outcome = await enterAsManager(getParams(props), navigation);
    if (outcome === 'entered') return;
    if (outcome === 'refused')
      alert('This link doesn’t work', 'It may have expired. Please ask for a new one.');
    else if (outcome === 'failed') alert(SOMETHING_WENT_WRONG, 'Please open the link again.');
    // After a refusal or a no, whoever was logged in goes on. A failed load leaves data behind that only a new login clears.
    if (outcome !== 'failed' && getTokens().access_token && navigation.canGoBack()) {
      lowerLoader();
      return navigation.goBack();
    }
    const {is_logged_in} = await KovaStoreGetAsync();
    navigation.navigate('root', {screen: 'authentication', params: {isSignup: false, is_logged_in}});
  };
  useOnMount(() => {
    const lowerLoader = raiseLoader();
    enter(lowerLoader);
    return lowerLoader;
  });
  return null;
}
