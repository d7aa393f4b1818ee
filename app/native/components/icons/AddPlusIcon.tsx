/*
 * Draws a plus on a 20-unit grid; at the default 16 its 2-unit stroke shows as 1.6.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const AddPlusIcon = ({width = 16, height = 16, fill = baseColors.gray_500}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 20 20">
    <Outline d="M10 3.5v13M3.5 10h13" color={fill} stroke={2} />
  </Drawing>
);
