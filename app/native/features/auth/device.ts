import {isSameId} from '#/domain/ids';
import {dropWaitingLinks} from '#/platform/ownLinks';
import {dropPersonalFiles} from '#/platform/personalFiles';
import {launchNotification} from '#/platform/vendors/push';
import {freshChatApp} from '#/services/analytics/chat';
import {logoutMoEngage} from '#/services/analytics/marketing';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {plotlineApp} from '#/services/analytics/widgets';
import {KovaStore, KovaStoreGetAsync, type UserDataRecord} from '#/services/kovaStore';
import {SessionStore} from '#/services/sessionStore';
import {setInitRedirected} from '#/state/appStateSlice';
import {dispatch} from '#/state/store';

/** What holds for the device, whoever uses it. */
type DeviceChoices =
  | 'is_logged_in'
  | 'app_intro_shown'
  | 'first_launch'
  | 'latest_app_version'
  | 'notificationPermissionChecked'
  | 'is_biometric_enabled'
  | 'appRatingPopUpDate'
  | 'appRatingPopUpShown'
  | keyof typeof NO_PAYMENTS;

/** Payments under way go with a logout, but not with an expired session: see `logout`. */
export const NO_PAYMENTS = {upiRequests: {}, reportedPayments: {}};

/** All else that the device remembers is its user's own. */
export const NOBODY: Required<Omit<UserDataRecord, DeviceChoices>> = {
  user: null,
  mw_user: null,
  long_lived_token: null,
  project_genesis: null,
  moveToKovantraData: {},
  watchlistedFund: [],
};

const farewells = [
  () => blitzllamaApp().blitz?.logout(),
  () => plotlineApp()?.logout(),
  logoutMoEngage,
  freshChatApp.clearFreshChatUser,
];

/**
 * Ends what outlives the running app, but for the device's record: the outside services at once, then the person's documents
 * and the notification that they tapped. Never rejects.
 */
export async function forgetPerson() {
  for (const farewell of farewells)
    try {
      farewell();
    } catch {
      // An outside service that fails must not keep the person logged in.
    }
  await Promise.allSettled([dropPersonalFiles(), launchNotification()]);
}

/**
 * Notes who uses the device now. If the person before never logged out, nothing of theirs is left, and the link by which they
 * opened the app isn't followed.
 */
export async function claimDevice(lead_id: string) {
  SessionStore.setItem('user_lead_id', lead_id);
  const {user} = await KovaStoreGetAsync();
  if (isSameId(user?.lead_id, lead_id)) return;
  // A device that can't write asks for a login at its next start.
  KovaStore.update({...(user && {...NOBODY, ...NO_PAYMENTS}), user: {lead_id}}).catch(() => {});
  if (!user) return;
  forgetPerson();
  dropWaitingLinks();
  dispatch(setInitRedirected(true));
}
