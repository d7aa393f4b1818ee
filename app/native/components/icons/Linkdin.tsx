/*
 * Draws a plain letter L in gray_700 on a round gray_200 tile, laid out exactly like the letter F
 * in Facebook.
 */
import {__iconData as letterL} from 'lucide-react-native/icons/letter-l';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Linkdin = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.gray_200} />
    <Glyph icon={letterL} color={baseColors.gray_700} stroke={2.75} size={12} />
  </Drawing>
);
