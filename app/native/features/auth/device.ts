import {freshChatApp} from '#/services/analytics/chat';
import {KovaStore, KovaStoreGetAsync, type UserDataRecord} from '#/services/kovaStore';
import {SessionStore} from '#/services/sessionStore';

/** What the device remembers of its user alone; the rest are choices about the device. */
export const NOBODY: UserDataRecord = {
  user: null,
  mw_user: null,
  long_lived_token: null,
  project_genesis: null,
  moveToKovantraData: {},
  watchlistedFund: [],
};

/** Notes who uses the device now. If the person before never logged out, their records are removed. */
export async function claimDevice(lead_id: string) {
  SessionStore.setItem('user_lead_id', lead_id);
  const {user} = await KovaStoreGetAsync();
  if (user?.lead_id === lead_id) return;
  if (user) freshChatApp.clearFreshChatUser();
  // A device that can't write asks for a login at its next start.
  await KovaStore.update({...(user && NOBODY), user: {lead_id}}).catch(() => {});
}
