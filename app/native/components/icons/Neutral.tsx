/*
 * Draws a heavy equals sign in gray_700 on a white disc; the 3.4 stroke keeps its two bars bold at
 * 20 by 20.
 */
import {__iconData as equal} from 'lucide-react-native/icons/equal';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Neutral = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Tile round color={baseColors.white} />
    <Glyph icon={equal} color={baseColors.gray_700} stroke={3.4} size={15} />
  </Drawing>
);
