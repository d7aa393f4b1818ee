import {Platform} from 'react-native';

type Picker = typeof import('@shayrn/react-native-android-phone-number-hint');

/** Lets the person pick one of the phone's own numbers. Rejects when they don't, and everywhere but on Android. */
export async function pickOwnNumber(): Promise<string> {
  if (Platform.OS !== 'android') throw new Error('Only Android offers its numbers');
  return (require('@shayrn/react-native-android-phone-number-hint') as Picker).showPhoneNumberHint();
}
