import {CommonActions} from '@react-navigation/native';
import {logAmplitudeEvent} from '#/features/engagement/analytics/productAnalytics';
import {alert} from '#/platform/alert';
import {appState} from '#/platform/appState';
import {buildNumber} from '#/platform/deviceInfo';
import {deviceOS} from '#/platform/os';
import {onScriptError} from '#/platform/scriptErrors';
import {setHttpGlobalOptions} from '#/services/client';
import {AppConfig, DISABLE_SENTRY_RELEASE} from '#/services/config';
import {ErrorTypes, handleError} from '#/services/errorReporting';
import {getCurrentRouteName, getNavigationRef} from '#/state/navigationRef';
import {getLastRouteName} from './screenViews';

/** A burst of failures opens the apology once. What goes wrong in a login, its own screens tell. */
const staying = ['server_error', 'authentication', 'auth_steps', 'impersonate'];

/** Leaves only the apology in the home stack; during the start there is no such screen. */
function openServerError(params?: object) {
  if (staying.includes(getCurrentRouteName())) return;
  getNavigationRef()?.dispatch(CommonActions.reset({index: 0, routes: [{name: 'server_error', params}]}));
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
