import type {ViewProps} from 'react-native';
import {baseColors} from '../baseColors';

export const switchColors = {
  activeTrackColor: baseColors.blue_600,
  activeThumbColor: baseColors.white,
  thumbColor: baseColors.white,
};

/** Makes a press beside the switch count as one on it, as the switch is small in a browser. */
export const switchMargin = {role: 'label'} as unknown as ViewProps;
