import {AppConfig, NATIVE_PLATFORM} from '../config';
import {commonTrackEventApp, commonTrackEventWeb, filterNullUndefinedKeys} from './events';

/** What an event table sends its events with. `toApp` decides which services a phone's events reach. */
export const eventLogger =
  (toApp: typeof commonTrackEventApp = commonTrackEventApp) =>
  (eventName: string, properties?: Record<string, unknown>) => {
    const send = AppConfig.PLATFORM_TYPE === NATIVE_PLATFORM ? toApp : commonTrackEventWeb;
    send(eventName, filterNullUndefinedKeys(properties));
  };
