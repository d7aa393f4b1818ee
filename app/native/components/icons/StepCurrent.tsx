/*
 * A dark green dot of size 11 painted over a larger light green disc, forming a halo.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Tile} from './Drawing';

export const StepCurrent = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Tile round color={baseColors.green_200} />
    <Tile round color={baseColors.green_700} size={11} />
  </Drawing>
);
