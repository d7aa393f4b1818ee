/*
 * Draws a deep_cerise rocket on a tile without the round flag, 32 by 32 by default; a caller's
 * width or height wins.
 */
import {__iconData as rocket} from 'lucide-react-native/icons/rocket';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const EquityGrowthStrategy = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.equity_growth_card_start} />
    <Glyph icon={rocket} color={baseColors.deep_cerise} stroke={2.6} size={15.5} />
  </Drawing>
);
