import {AccessibilityInfo} from 'react-native';

/** Has the screen reader tell a text, after what it is saying now. */
export const announce = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, {queue: true});

/** Phones tell a new screen by themselves. */
export const tellsNewScreens = true;
