/*
 * Draws a white "i" on a round blue_600 tile; the tiny v.01 segment supplies its dot.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const InfoIcon = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Tile round color={baseColors.blue_600} />
    <Outline d="M12 11.5v5.5M12 7.2v.01" color={baseColors.white} stroke={2.8} />
  </Drawing>
);
