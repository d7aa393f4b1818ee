/*
 * Draws a ppg_purple pulse line on a round ppg_light tile; it differs from HighLiquidity in
 * nothing but the glyph.
 */
import {__iconData as activity} from 'lucide-react-native/icons/activity';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const MarketMovement = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.ppg_light} />
    <Glyph icon={activity} color={baseColors.ppg_purple} stroke={1.9} size={14} />
  </Drawing>
);
