/*
 * Draws the lucide at sign, not a stack of paper, in grey on a gray_50 disc that defaults to 44 by
 * 44.
 */
import {__iconData as atSign} from 'lucide-react-native/icons/at-sign';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PaperStack = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={atSign} color={baseColors.gray_600} size={13} />
  </Drawing>
);
