/*
 * Draws a gray_400 ring by laying a smaller white disc over a gray one; the centre is not
 * transparent.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Tile} from './Drawing';

export const MilestonePengingSvg = (props: IconProps) => (
  <Drawing width={12} height={12} {...props}>
    <Tile round color={baseColors.gray_400} />
    <Tile round color={baseColors.white} size={12} />
  </Drawing>
);
