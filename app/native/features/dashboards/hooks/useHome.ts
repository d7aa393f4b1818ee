import {useLoader} from '#/components/overlay/useLoader';
import {fetchFeatureFlags} from '#/services/featureFlagsSlice';
import {useOnFocus} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {useHomeEvents} from './useHomeEvents';
import {usePressAgainToExit} from './usePressAgainToExit';
import {usePushNotificationRedirect} from './usePushNotificationRedirect';
import {useRatingPrompt} from './useRatingPrompt';
import {useRouteToast} from './useRouteToast';
import {useTransactions} from './useTransactions';

/** Without them home lacks sections, and investing and withdrawing stay closed. */
function askForMissingFlags() {
  const {featureFlags, user} = getState();
  if (!featureFlags.isFetched && user.leadID) dispatch(fetchFeatureFlags(user.leadID));
}

/** What every home dashboard does beside its sections. Tells whether the link that launched the app is still being opened. */
export function useHome() {
  useRouteToast();
  usePressAgainToExit();
  useRatingPrompt();
  useHomeEvents();
  useTransactions();
  useOnFocus(askForMissingFlags);
  return usePushNotificationRedirect();
}

/** The same, under the app's loader while that link is being opened. */
export const useCoveredHome = () => useLoader(useHome());
