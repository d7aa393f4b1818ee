import {CommonActions} from '@react-navigation/native';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {fetchExitRecommendations} from '#/features/audit/thunks';
import {type Navigation, navigateToHome} from '#/features/auth/afterLogin';
import {claimDevice} from '#/features/auth/device';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {initializeAmplitudeSDK} from '#/services/analytics/productAnalytics';
import {getTokens} from '#/services/authenticator';
import {
  isAdvisoryEnabled,
  isImpersonated,
  setAdvisoryEnabled,
  setImpersonated,
} from '#/services/impersonation';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {hasUserName, personOf, storeTokenInMemory} from '#/services/loginSession';
import {guardPerson} from '#/state/guard';
import {getNavigationRef} from '#/state/navigationRef';
import type {Routes} from '#/state/routes';
import {dispatch, getState} from '#/state/store';
import {isTokenAccepted} from './api';

function takeSession({access_token = '', refresh_token = ''}, impersonated: boolean, advisory: boolean) {
  storeTokenInMemory({access_token, refresh_token});
  setImpersonated(impersonated);
  setAdvisoryEnabled(advisory);
  // A manager's visit is counted in a project of its own.
  initializeAmplitudeSDK();
}

/** Asks the device's owner first: the link ends their login, and what they type next would go into the other account. */
function askOwner() {
  // A locked app doesn't know the name yet.
  const who = hasUserName() ? `You are logged in as ${getState().user.userDetailsResponse?.name}. ` : '';
  return new Promise<boolean>(answer =>
    KvAlert({
      title: 'Open another account?',
      message: `${who}This link logs you out, and opens the account that it was made for.`,
      rejectText: 'No',
      handleReject: () => answer(false),
      acceptText: 'Yes',
      handleAccept: () => answer(true),
    }),
  );
}

/** Whether the running session may be ended. Managers aren't asked, as they go from customer to customer. */
async function mayEndSession() {
  const isSamePerson = guardPerson();
  const {long_lived_token} = await KovaStoreGetAsync();
  // A login whose device token never came is a session too.
  if (isImpersonated() || !(long_lived_token || getTokens().access_token)) return true;
  return (await askOwner()) && isSamePerson();
}

/**
 * Lets a relationship manager act for a customer, and opens the customer's home. Anybody can send such a link: the running
 * session ends only once the service has taken the link's token and the device's owner agrees, and comes back when the
 * customer's data can't be loaded.
 */
export async function enterAsManager(
  link: NonNullable<Routes['impersonate']>,
  navigation: Navigation,
): Promise<'entered' | 'refused' | 'declined' | 'failed'> {
  const {access_token = '', advisory_enabled} = link;
  const leadId = personOf(access_token);
  if (!leadId || !(await isTokenAccepted(access_token))) return 'refused';
  if (!(await mayEndSession())) return 'declined';

  const session = [getTokens(), isImpersonated(), isAdvisoryEnabled()] as const;
  // Open screens would ask for what the store is about to forget.
  getNavigationRef()?.dispatch(state =>
    CommonActions.reset({...state, index: 0, routes: state.routes.slice(-1)}),
  );
  takeSession(link, true, !!advisory_enabled);
  const isOvertaken = () => personOf(getTokens().access_token) !== leadId;
  const open = () => {
    if (isOvertaken()) return;
    // The device keeps no session of whoever was logged in before.
    claimDevice(leadId);
    KovaStore.update({app_intro_shown: true, long_lived_token: null}).catch(() => {});
    dispatch(fetchExitRecommendations({}));
    dispatch(getTransactions({isHandledErrorStatusCodes: true}));
    navigateToHome(navigation);
  };
  try {
    await fetchUserDetails(dispatch, leadId, {all: true, cb: open});
  } catch {
    // If somebody has logged in meanwhile, leave their session alone.
    if (!isOvertaken()) takeSession(...session);
    return 'failed';
  }
  if (isOvertaken()) return 'failed';
  await fetchUserActionItems(dispatch, leadId);
  return 'entered';
}
