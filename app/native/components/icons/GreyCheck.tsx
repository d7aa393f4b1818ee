/*
 * Draws a gray_600 check over a round gray_50 tile, 44 by 44 by default, leaving the glyph's
 * stroke unset here.
 */
import {__iconData as check} from 'lucide-react-native/icons/check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const GreyCheck = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={check} color={baseColors.gray_600} size={14} />
  </Drawing>
);
