import {ImpactFeedbackStyle, impactAsync} from 'expo-haptics';

/** A short, medium knock under the finger. */
export const knock = () => {
  impactAsync(ImpactFeedbackStyle.Medium).catch(() => {});
};
