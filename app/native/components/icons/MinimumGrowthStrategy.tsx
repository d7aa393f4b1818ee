/*
 * Draws a hybrid_purple anchor on a tile without the round flag, matching EquityGrowthStrategy in
 * size and stroke but not in colours.
 */
import {__iconData as anchor} from 'lucide-react-native/icons/anchor';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const MinimumGrowthStrategy = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.debt_growth_card_start} />
    <Glyph icon={anchor} color={baseColors.hybrid_purple} stroke={2.6} size={15.5} />
  </Drawing>
);
