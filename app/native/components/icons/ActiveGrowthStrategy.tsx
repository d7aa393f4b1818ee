/*
 * Draws a rising trend line on a tile; fill is taken out of props, so it recolours the line and
 * never reaches Drawing.
 */
import {__iconData as trendingUp} from 'lucide-react-native/icons/trending-up';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const ActiveGrowthStrategy = ({fill = baseColors.orange_600, ...props}: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.active_growth_card_end} />
    <Glyph icon={trendingUp} color={fill} stroke={2.6} size={15.5} />
  </Drawing>
);
