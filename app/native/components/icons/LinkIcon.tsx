/*
 * Draws chain links in gray_600 at a default 16 by 16, with the same 2.1 stroke as Eye.
 */
import {__iconData as link} from 'lucide-react-native/icons/link';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const LinkIcon = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Glyph icon={link} color={baseColors.gray_600} stroke={2.1} />
  </Drawing>
);
