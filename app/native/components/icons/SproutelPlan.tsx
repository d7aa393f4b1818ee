/*
 * A white sprout on a round orange tile, 32 by 32 by default. The tile colour comes from
 * `OfferingColors`, the glyph colour from `baseColors`.
 */
import {__iconData as sprout} from 'lucide-react-native/icons/sprout';
import {baseColors} from '../primary/vantile/baseColors';
import {OfferingColors} from '../primary/vantile/chartColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const SproutelPlan = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={OfferingColors.fiery_orange} />
    <Glyph icon={sprout} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
