/*
 * Draws green weighing scales on a non-round tile; the tile precedes the glyph because later
 * shapes paint over earlier ones.
 */
import {__iconData as scale} from 'lucide-react-native/icons/scale';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const BalancedGrowthStrategy = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.balanced_growth_card_start} />
    <Glyph icon={scale} color={baseColors.green_700} stroke={2.6} size={15.5} />
  </Drawing>
);
