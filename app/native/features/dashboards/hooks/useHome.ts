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

/** Loads the feature flags if that failed before. Without them home lacks sections, and nobody can invest or withdraw. */
function askForMissingFlags() {
  const {featureFlags, user} = getState();
  if (!featureFlags.isFetched && user.leadID) dispatch(fetchFeatureFlags(user.leadID));
}

/** What all home dashboards do besides showing sections. Returns whether the link that launched the app is still being opened. */
export function useHome() {
  useRouteToast();
  usePressAgainToExit();
  useRatingPrompt();
  useHomeEvents();
  useTransactions();
  useOnFocus(askForMissingFlags);
  return usePushNotificationRedirect();
}

/** Like `useHome`, but shows the loader while the link is being opened. */
export const useCoveredHome = () => useLoader(useHome());
