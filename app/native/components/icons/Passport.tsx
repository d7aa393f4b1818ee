/*
 * Draws an upright booklet with a circle and a short line below it, in orange on an old_lace disc.
 * The thin 0.95 stroke keeps these small details apart.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const Passport = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.old_lace} />
    <Outline
      d="M9 5.5h6a1.5 1.5 0 0 1 1.5 1.5v10a1.5 1.5 0 0 1-1.5 1.5h-6a1.5 1.5 0 0 1-1.5-1.5v-10a1.5 1.5 0 0 1 1.5-1.5zM9.7 10.5a2.3 2.3 0 1 0 4.6 0a2.3 2.3 0 1 0-4.6 0zM10 15.7h4"
      color={baseColors.orange_600}
      stroke={0.95}
    />
  </Drawing>
);
