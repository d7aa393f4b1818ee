/*
 * Passes start-up, identity, push and event calls straight to the marketing client, keeping no
 * state of its own.
 */
import {marketing} from '#/platform/vendors/marketing';
import {IS_PRODUCTION, MOENGAGE_APP_ID} from '../config';

type Properties = Record<string, unknown>;

/** Its log shows customers' properties and the push token, so production builds don't write one. */
export const initializeMoEngage = () => marketing.start(MOENGAGE_APP_ID, {log: !IS_PRODUCTION});

export const registerMoEngageiOSPush = () => marketing.registerForPush();
export const setMoEngageUserId = (userId: string) => marketing.setUserId(userId);
export const moEngageInstallEvent = () => marketing.setAppStatus('install');
export const moEngageUpdateEvent = () => marketing.setAppStatus('update');
export const logoutMoEngage = () => marketing.logout();
export const sendPushTokenToMoEngage = (token: string) => marketing.passPushToken(token);

/**
 * Sends null values on as they come; senders made by `eventLogger` have dropped them before.
 * Without properties the client still gets an empty record.
 */
export const trackMoEngageEvent = (eventName: string, properties: Properties = {}) =>
  marketing.track(eventName, properties);
