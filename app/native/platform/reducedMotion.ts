import {AccessibilityInfo} from 'react-native';

let isReduced = false;
const follow = (isOn: boolean) => {
  isReduced = isOn;
};
AccessibilityInfo.isReduceMotionEnabled().then(follow, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', follow);

/** Whether the person has asked the device for less movement. */
export const isMotionReduced = () => isReduced;
