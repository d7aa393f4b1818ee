/*
 * A solid green trophy on a round white tile, 20 by 20 by default; matching stroke and fill
 * colours hide the glyph's outline.
 */
import {__iconData as trophy} from 'lucide-react-native/icons/trophy';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const TopRanked = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Tile round color={baseColors.white} />
    <Glyph icon={trophy} color={baseColors.green_700} fill={baseColors.green_700} stroke={2} size={14} />
  </Drawing>
);
