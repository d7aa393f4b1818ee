/*
 * Draws a down arrow on a 16-unit grid; the default size of 24 scales everything by 1.5.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ArrowDown = ({width = 24, height = 24, fill = baseColors.red_600}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline d="M8 3v10M4 9l4 4 4-4" color={fill} stroke={1.6} />
  </Drawing>
);
