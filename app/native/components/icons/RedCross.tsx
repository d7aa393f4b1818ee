/*
 * Draws a thick red_600 cross on a pale red_200 disc. RedWithWhiteCross reverses the contrast,
 * with white on solid red.
 */
import {__iconData as x} from 'lucide-react-native/icons/x';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const RedCross = (props: IconProps) => (
  <Drawing width={18} height={18} {...props}>
    <Tile round color={baseColors.red_200} />
    <Glyph icon={x} color={baseColors.red_600} stroke={3.4} size={15} />
  </Drawing>
);
