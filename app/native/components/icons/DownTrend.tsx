/*
 * Draws a white falling trend line on a red round disc, 28 by 28 by default; the disc has to come
 * first.
 */
import {__iconData as trendingDown} from 'lucide-react-native/icons/trending-down';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const DownTrend = (props: IconProps) => (
  <Drawing width={28} height={28} {...props}>
    <Tile round color={baseColors.red_700} />
    <Glyph icon={trendingDown} color={baseColors.white} stroke={2.2} size={15} />
  </Drawing>
);
