/*
 * Draws a white rising trend line on a mountain_meadow tile. The tile takes its colour from
 * OfferingColors, while the glyph's white comes from baseColors.
 */
import {__iconData as trendingUp} from 'lucide-react-native/icons/trending-up';
import {baseColors} from '../primary/vantile/baseColors';
import {OfferingColors} from '../primary/vantile/chartColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanLongTermPortfolio = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={OfferingColors.mountain_meadow} />
    <Glyph icon={trendingUp} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
