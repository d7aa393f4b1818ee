/*
 * Draws a gray_400 dot, size 9, over a larger gray_200 disc; swapping them would hide it.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Tile} from './Drawing';

export const GreyDot = (props: IconProps) => (
  <Drawing width={18} height={18} {...props}>
    <Tile round color={baseColors.gray_200} />
    <Tile round color={baseColors.gray_400} size={9} />
  </Drawing>
);
