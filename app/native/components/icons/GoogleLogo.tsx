/*
 * Draws a plain letter G in gray_700 on a round gray_200 tile; it is a lucide letter, not the
 * multicoloured logo.
 */
import {__iconData as letterG} from 'lucide-react-native/icons/letter-g';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const GoogleLogo = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Tile round color={baseColors.gray_200} />
    <Glyph icon={letterG} color={baseColors.gray_700} stroke={2.75} size={12} />
  </Drawing>
);
