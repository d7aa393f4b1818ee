/*
 * Draws an open eye in gray_600 at 16 by 16, matching EyeOff in size, colour and stroke.
 */
import {__iconData as eye} from 'lucide-react-native/icons/eye';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Eye = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Glyph icon={eye} color={baseColors.gray_600} stroke={2.1} />
  </Drawing>
);
