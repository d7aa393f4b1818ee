/*
 * Draws an upward chevron on an 11 by 7 grid, so custom sizes should stay near that ratio.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ChevronUp = ({width = 16, height = 9, fill = baseColors.gray_800}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 11 7">
    <Outline d="M1 5.8 5.5 1.2 10 5.8" color={fill} stroke={1.5} />
  </Drawing>
);
