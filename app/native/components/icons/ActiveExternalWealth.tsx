/*
 * Draws a small blue up-right arrow on a round pale tile; the tile comes first so the arrow lands
 * on top.
 */
import {__iconData as arrowUpRight} from 'lucide-react-native/icons/arrow-up-right';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const ActiveExternalWealth = (props: IconProps) => (
  <Drawing {...props}>
    <Tile round color={baseColors.chat_blue} />
    <Glyph icon={arrowUpRight} color={baseColors.blue_600} stroke={2.6} size={14} />
  </Drawing>
);
