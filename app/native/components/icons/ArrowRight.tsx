/*
 * Draws a right arrow whose 15-unit grid matches its default size, so one unit equals one layout
 * unit.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ArrowRight = ({width = 15, height = 15, fill = baseColors.grass_600}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 15 15">
    <Outline d="M2.5 7.5h10M8.5 3.5l4 4-4 4" color={fill} stroke={1.5} />
  </Drawing>
);
