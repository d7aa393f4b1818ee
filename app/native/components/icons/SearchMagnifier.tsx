/*
 * A lens of radius 4.8 with a diagonal handle. `fill` colours the strokes, not the inside; size is
 * fixed at 16.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const SearchMagnifier = ({fill = baseColors.gray_600}: Pick<IconProps, 'fill'>) => (
  <Drawing width={16} height={16} viewBox="0 0 16 16">
    <Outline d="M7 2.2a4.8 4.8 0 1 1 0 9.6a4.8 4.8 0 0 1 0-9.6zM10.6 10.6 14 14" color={fill} stroke={1.5} />
  </Drawing>
);
