import {baseColors} from './baseColors';

export const switchColors = {
  activeTrackColor: baseColors.blue_600,
  activeThumbColor: baseColors.white,
  thumbColor: baseColors.white,
};
