/*
 * Starts session recording and labels it with user, tags and screen names, or does nothing at all.
 * Whichever function runs first settles that for the whole process, so impersonation must be known
 * before then.
 */
import {deviceOS} from '#/platform/os';
import {sessionRecording} from '#/platform/vendors/sessionRecording';
import {AppConfig} from '../config';
import {isImpersonated} from '../impersonation';

let recording: boolean | undefined;

/** Decided once, at the start: Android phones of customers, never a manager's. */
const isRecording = () => {
  // A false is kept just like a true, because `??=` assigns only while the value is null or
  // undefined.
  recording ??= deviceOS() === 'android' && !isImpersonated();
  return recording;
};

export const initializeClaritySDK = () => {
  if (isRecording()) sessionRecording.start(AppConfig.MICROSOFT_CLARITY_PROJECT_ID);
};

export const setClarityUserId = (id: string) => {
  if (isRecording()) sessionRecording.setUserId(id);
};

export const setClarityTag = (key: string, value: string) => {
  if (isRecording()) sessionRecording.setTag(key, value);
};

export const setClarityScreenName = (name: string) => {
  if (isRecording()) sessionRecording.setScreenName(name);
};
