/*
 * Draws ppg_purple droplets on a round ppg_light tile, using the same colours, size and stroke as
 * MarketMovement.
 */
import {__iconData as droplets} from 'lucide-react-native/icons/droplets';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const HighLiquidity = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.ppg_light} />
    <Glyph icon={droplets} color={baseColors.ppg_purple} stroke={1.9} size={14} />
  </Drawing>
);
