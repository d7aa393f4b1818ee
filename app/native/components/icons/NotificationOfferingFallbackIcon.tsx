/*
 * Draws a small orange megaphone on an old_lace disc, 44 by 44 by default; the spread lets callers
 * change the size but not the colours.
 */
import {__iconData as megaphone} from 'lucide-react-native/icons/megaphone';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const NotificationOfferingFallbackIcon = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.old_lace} />
    <Glyph icon={megaphone} color={baseColors.orange_600} size={13} />
  </Drawing>
);
