/*
 * Draws a three-row chart legend. Dots and lines share the heights 6, 12 and 18; the middle dot
 * relies on Tile's default y.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const Legend = (props: IconProps) => (
  <Drawing {...props}>
    <Tile round color={baseColors.green_600} x={5.5} y={6} size={5} />
    <Tile round color={baseColors.orange_600} x={5.5} size={5} />
    <Tile round color={baseColors.blue_600} x={5.5} y={18} size={5} />
    <Outline d="M11.5 6h9M11.5 12h9M11.5 18h5.5" color={baseColors.gray_500} />
  </Drawing>
);
