import {requestTrackingPermissionsAsync} from 'expo-tracking-transparency';

/** iOS asks before apps may follow a person across others; Android doesn't. */
export const askForTracking = async (): Promise<boolean> => (await requestTrackingPermissionsAsync()).granted;
