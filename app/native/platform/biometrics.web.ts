import {device, record} from './recorder';

/** '' when the person has set up no way to prove who they are. Android chooses the sensor itself, which is "generic". */
export type Sensor = '' | 'fingerprint' | 'face' | 'generic';

/** The device's check that can be asked for. Its PIN, pattern or password counts too. */
export const biometricSensor = async (): Promise<Sensor> => device.biometrics;

/** Asks the person to prove who they are; false when they don't, or cancel. */
export async function confirmIdentity(message: string, fallback?: string): Promise<boolean> {
  record('biometrics', 'confirmIdentity', message, fallback);
  return device.biometrics !== '' && device.biometricsAccepted;
}
