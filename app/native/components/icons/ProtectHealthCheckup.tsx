/*
 * Draws the lucide heart with a pulse line in gray_700, forwarding the caller's props to Drawing
 * as they are.
 */
import {__iconData as heartPulse} from 'lucide-react-native/icons/heart-pulse';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ProtectHealthCheckup = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={heartPulse} color={baseColors.gray_700} />
  </Drawing>
);
