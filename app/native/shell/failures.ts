import {CommonActions} from '@react-navigation/native';
import {alert} from '#/platform/alert';
import {appState} from '#/platform/appState';
import {buildNumber} from '#/platform/deviceInfo';
import {deviceOS} from '#/platform/os';
import {onScriptError} from '#/platform/scriptErrors';
import {logAmplitudeEvent} from '#/services/analytics/productAnalytics';
import {setHttpGlobalOptions} from '#/services/client';
import {AppConfig, DISABLE_SENTRY_RELEASE} from '#/services/config';
import {ErrorTypes, handleError} from '#/services/errorReporting';
import {
  getCurrentRouteName,
  getHomeStack,
  getNavigationRef,
  putOver,
  replaceRoute,
} from '#/state/navigationRef';
import type {Routes} from '#/state/routes';
import {getLastRouteName} from './screenViews';

/** No error page opens over these: one is enough for a burst of failures, and the login's screens report their own. */
const staying = ['server_error', 'authentication', 'auth_steps', 'impersonate'];

/**
 * Replaces the screen that had sent the failed call by the error page. If that screen is in front, those below it go too. If
 * another screen covers it, it alone is replaced, unless it is home. If it has been closed, nothing opens. While the app is
 * starting there is no such screen, and the error page always opens.
 *
 * With `canPressAgain` the screen stays as it is, and the error page lies over it.
 */
export function openServerError(params?: Routes['server_error'], sender?: string, canPressAgain = false) {
  if (params?.isUnconfirmed) import('./catchUp').then(({catchUpWithOrder}) => catchUpWithOrder());
  const current = getCurrentRouteName();
  const navigation = getNavigationRef();
  const stack = getHomeStack();
  // With its own key an open error page stays, and none slides over it.
  const key = current === 'server_error' ? stack?.open : undefined;
  const alone = CommonActions.reset({index: 0, routes: [{name: 'server_error', key, params}]});
  // An error page that is open already must not say "try again" about an order that may have gone through, nor lead back to it.
  if (current === 'server_error' && params?.isUnconfirmed) navigation?.dispatch(alone);
  if (staying.includes(current)) return;
  const isInFront = !stack || stack.open === sender;
  const screen = stack?.routes.find(({key}) => key === sender);
  if (!isInFront && (!screen || screen.name === 'home')) return;
  if (stack && screen && canPressAgain)
    navigation?.dispatch(putOver(screen, stack, {name: 'server_error', params}));
  else if (isInFront) navigation?.dispatch(alone);
  else if (screen) navigation?.dispatch(replaceRoute(screen, stack, 'server_error', params));
}

/** What happens after a failure that no screen deals with: of a call, or of the app itself. */
export function watchFailures() {
  setHttpGlobalOptions({
    errorHandler: handleError,
    navigationHandler: openServerError,
    appInfo: {
      app_source: deviceOS(),
      app_version: buildNumber(),
      app_bundle_version: AppConfig.BUNDLE_VERSION,
    },
  });
  if (DISABLE_SENTRY_RELEASE === 'true') return;
  onScriptError((error, isFatal, closeApp) => {
    if (!isFatal) return;
    handleError({
      error,
      errorType: ErrorTypes.jsError,
      errorName: 'Something Went Wrong Error',
      currentRouteName: getLastRouteName(),
    });
    logAmplitudeEvent('Something Went Wrong Error PV', {
      error_display_type: 'alert',
      app_state: appState(),
    });
    alert('Oh no!', 'Something went wrong.\nPlease close and reopen the app.', [
      {text: 'Close App', onPress: closeApp},
    ]);
  });
}
