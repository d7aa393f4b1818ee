import {expectNewVersion} from '#/features/external-assets/importing/afterImport';
import {fetchUserDetails, type ReloadOptions} from '#/features/portfolio/user/loadUserData';
import {dispatch, getState} from '#/state/store';

/** A reload sends its requests only after this many milliseconds. */
const RELOAD_DELAY = 1000;

let asksAt = 0;

/** Always loads holdings and totals together, so that all screens show the same figures. */
export function loadWealth(options?: ReloadOptions) {
  asksAt = Date.now() + RELOAD_DELAY;
  const asked = {udsFinance: true, udsAggregate: true, ...options};
  // The HTTP client has already reported the failure.
  return fetchUserDetails(dispatch, getState().user.leadID, asked).catch(() => {});
}

/** Call this after the family's assets have changed. It marks the loaded figures as outdated, and loads new ones. */
export function reloadWealth(options?: ReloadOptions) {
  const loaded = loadWealth(options);
  expectNewVersion();
  return loaded;
}

/** Loads the holdings if they are outdated, unless `loadWealth` is about to load them. */
export function loadOldHoldings() {
  const {uds, user} = getState();
  if (uds.usableCounter !== uds.version && Date.now() >= asksAt)
    fetchUserDetails(dispatch, user.leadID, {udsFinance: true});
}
