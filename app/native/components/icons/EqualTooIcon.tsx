/*
 * Draws a white equals sign over a round orange_600 tile; the tile comes first so the glyph paints
 * on top.
 */
import {__iconData as equal} from 'lucide-react-native/icons/equal';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const EqualTooIcon = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.orange_600} />
    <Glyph icon={equal} color={baseColors.white} stroke={2.25} size={13} />
  </Drawing>
);
