import * as LocalAuthentication from 'expo-local-authentication';
import {Platform} from 'react-native';
import {appState, onAppState} from './appState';

/** '' when the person has set up no way to prove who they are. Android chooses the sensor itself, which is "generic". */
export type Sensor = '' | 'fingerprint' | 'face' | 'generic';

/** The device's check that can be asked for. Its PIN, pattern or password counts too. */
export async function biometricSensor(): Promise<Sensor> {
  if ((await LocalAuthentication.getEnrolledLevelAsync()) === LocalAuthentication.SecurityLevel.NONE)
    return '';
  if (Platform.OS === 'android') return 'generic';
  const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
  return kinds.includes(LocalAuthentication.AuthenticationType.FACIAL_RECOGNITION) ? 'face' : 'fingerprint';
}

const isInFront = () =>
  new Promise<void>(resolve => {
    if (appState() !== 'background') return resolve();
    const stop = onAppState(state => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });

/** Asks the person to prove who they are; false when they don't, or cancel. */
export async function confirmIdentity(message: string, fallback?: string): Promise<boolean> {
  // Android never answers what is asked behind another app, and refuses all later questions.
  if (Platform.OS === 'android') await isInFront();
  const {success} = await LocalAuthentication.authenticateAsync({
    promptMessage: message,
    fallbackLabel: fallback,
  });
  return success;
}
