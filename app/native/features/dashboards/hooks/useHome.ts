import {useEffect} from 'react';
import {useLoader} from '#/components/overlay/useLoader';
import {loadingActions} from '#/state/loaderSlice';
import {useAppDispatch} from '#/state/store';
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

/** The same, under the app's loader while that link is being opened. */
export function useCoveredHome() {
  const dispatch = useAppDispatch();
  const isRedirecting = useHome();
  useLoader(isRedirecting);
  // A link to another tab takes the dashboard away before it can lower the loader.
  useEffect(
    () => (isRedirecting ? () => void dispatch(loadingActions.hideLoader()) : undefined),
    [dispatch, isRedirecting],
  );
}
