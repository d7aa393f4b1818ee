/*
 * Draws a downward chevron coloured by fill; its points run from 4.9 to 14.8 across, with viewBox
 * passed as undefined.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ChevronDown = ({width = 16, height = 16, fill = baseColors.gray_500}: IconProps) => (
  <Drawing width={width} height={height} viewBox={undefined}>
    <Outline d="M4.9 5.3 9.85 10.6 14.8 5.3" color={fill} stroke={2} />
  </Drawing>
);
