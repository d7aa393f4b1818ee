/*
 * Draws white clock hands on a yellow_700 disc; the disc serves as the clock face, so no rim is
 * drawn.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const ProcessingTransaction = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Tile round color={baseColors.yellow_700} />
    <Outline d="M12 6.5V12l3.8 2.4" color={baseColors.white} stroke={2.8} />
  </Drawing>
);
