import {Keyboard, Platform} from 'react-native';

/** Tells the keyboard's height once it is open. */
export function onKeyboardShow(listener: (height: number) => void) {
  const subscription = Keyboard.addListener('keyboardDidShow', event =>
    listener(event.endCoordinates.height),
  );
  return () => subscription.remove();
}

/** Tells when the keyboard goes: on iOS at the start of its movement, on Android at the end. */
export function onKeyboardHide(listener: () => void) {
  const subscription = Keyboard.addListener(
    Platform.OS === 'ios' ? 'keyboardWillHide' : 'keyboardDidHide',
    listener,
  );
  return () => subscription.remove();
}

export const dismissKeyboard = () => Keyboard.dismiss();
