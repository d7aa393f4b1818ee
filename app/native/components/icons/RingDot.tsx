/*
 * A filled disc with a white ring of radius 8 inside it. Only `fill` is configurable; the size
 * stays 20.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const RingDot = ({fill = baseColors.green_600}: Pick<IconProps, 'fill'>) => (
  <Drawing width={20} height={20} viewBox="0 0 20 20">
    <Tile round color={fill} x={10} y={10} size={20} />
    <Outline d="M10 2a8 8 0 1 1 0 16a8 8 0 0 1 0-16z" color="white" stroke={2} />
  </Drawing>
);
