import {Platform} from 'react-native';
import {restartApp} from './restart';

type Handler = (error: Error, isFatal: boolean) => void;

type ErrorUtils = {
  getGlobalHandler: () => (error: unknown, isFatal?: boolean) => void;
  setGlobalHandler: (handler: (error: unknown, isFatal?: boolean) => void) => void;
};

/**
 * Passes on each uncaught error. `closeApp` hands it to the phone's own handler, which ends the app. Android's ends the script
 * alone, and would leave an empty page: there the app begins anew.
 */
export function onScriptError(handler: (error: Error, isFatal: boolean, closeApp: () => void) => void) {
  const {ErrorUtils: system} = globalThis as unknown as {ErrorUtils: ErrorUtils};
  const previous: Handler = system.getGlobalHandler();
  system.setGlobalHandler((thrown, isFatal = false) => {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    handler(error, isFatal, () => (Platform.OS === 'android' ? restartApp() : previous(error, isFatal)));
  });
}
