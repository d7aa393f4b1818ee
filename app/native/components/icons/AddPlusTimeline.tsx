/*
 * Draws a small orange plus on a round pale disc, 44 by 44 by default; the disc must stay first,
 * underneath.
 */
import {__iconData as plus} from 'lucide-react-native/icons/plus';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const AddPlusTimeline = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.old_lace} />
    <Glyph icon={plus} color={baseColors.orange_600} stroke={2.25} size={13} />
  </Drawing>
);
