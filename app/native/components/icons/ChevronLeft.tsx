/*
 * Draws a left chevron coloured by fill; viewBox is passed as undefined, and the points span 2 to
 * 18 vertically.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ChevronLeft = ({width = 20, height = 20, fill = baseColors.gray_500}: IconProps) => (
  <Drawing width={width} height={height} viewBox={undefined}>
    <Outline d="M9.5 2 1 10l8.5 8" color={fill} stroke={2} />
  </Drawing>
);
