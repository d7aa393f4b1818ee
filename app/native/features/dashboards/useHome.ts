import {useHomeEvents} from './useHomeEvents';
import {usePressAgainToExit} from './usePressAgainToExit';
import {usePushNotificationRedirect} from './usePushNotificationRedirect';
import {useRatingPrompt} from './useRatingPrompt';
import {useRouteToast} from './useRouteToast';
import {useTransactions} from './useTransactions';

/** What every home dashboard does beside its sections. Tells whether the link that launched the app is still being opened. */
export function useHome() {
  useRouteToast();
  usePressAgainToExit();
  useRatingPrompt();
  useHomeEvents();
  useTransactions();
  return usePushNotificationRedirect();
}
