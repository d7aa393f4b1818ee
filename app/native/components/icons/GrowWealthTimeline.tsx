/*
 * Draws a rising trend arrow on a round gray_100 tile at 40 by 40; Growth uses the same glyph
 * without a tile.
 */
import {__iconData as trendingUp} from 'lucide-react-native/icons/trending-up';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const GrowWealthTimeline = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={trendingUp} color={baseColors.gray_600} stroke={1.9} size={14} />
  </Drawing>
);
