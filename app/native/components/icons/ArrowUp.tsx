/*
 * Draws an up arrow coloured by stroke, not fill; fill goes to the path's interior and defaults to
 * none.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ArrowUp = ({
  width = 12,
  height = 12,
  stroke = baseColors.green_600,
  fill = 'none',
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 12 12">
    <Outline d="M6 10.5v-9M2 5.5l4-4 4 4" color={stroke} fill={fill} stroke={1.8} />
  </Drawing>
);
