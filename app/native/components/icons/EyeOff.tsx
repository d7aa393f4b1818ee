/*
 * Draws the struck-out eye with the same size, colour and stroke as Eye, so swapping them shifts
 * nothing.
 */
import {__iconData as eyeOff} from 'lucide-react-native/icons/eye-off';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const EyeOff = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Glyph icon={eyeOff} color={baseColors.gray_600} stroke={2.1} />
  </Drawing>
);
