import {expectNewVersion} from '#/features/external-assets/importing/afterImport';
import {fetchUserDetails, type ReloadOptions} from '#/features/portfolio/user/loadUserData';
import {dispatch, getState} from '#/state/store';

/** How long a reload takes to ask. */
const RELOAD_DELAY = 1000;

let asksAt = 0;

/** Holdings and totals are always loaded together, so that no two screens tell different figures. */
export function loadWealth(options?: ReloadOptions) {
  asksAt = Date.now() + RELOAD_DELAY;
  const asked = {udsFinance: true, udsAggregate: true, ...options};
  // The client has reported what failed.
  return fetchUserDetails(dispatch, getState().user.leadID, asked).catch(() => {});
}

/** After a change of what the family owns: marks the loaded figures as old, and loads them anew. */
export function reloadWealth(options?: ReloadOptions) {
  const loaded = loadWealth(options);
  expectNewVersion();
  return loaded;
}

/** Loads the holdings if they are old, unless whoever changed them is about to. */
export function loadOldHoldings() {
  const {uds, user} = getState();
  if (uds.usableCounter !== uds.version && Date.now() >= asksAt)
    fetchUserDetails(dispatch, user.leadID, {udsFinance: true});
}
