/*
 * Passes session recording calls on to Clarity once `start` has received a project id; without one
 * they are dropped.
 */
import type {SessionRecording} from './vendors';

const sdk = () =>
  require('@microsoft/react-native-clarity') as typeof import('@microsoft/react-native-clarity');

let isOn = false;

export const sessionRecording: SessionRecording = {
  start(projectId) {
    // An empty id also switches a started recording's calls off.
    isOn = projectId !== '';
    if (isOn) sdk().initialize(projectId);
  },
  setUserId(id) {
    if (isOn) sdk().setCustomUserId(id);
  },
  setTag(key, value) {
    if (isOn) sdk().setCustomTag(key, value);
  },
  setScreenName(name) {
    if (isOn) sdk().setCurrentScreenName(name);
  },
};
