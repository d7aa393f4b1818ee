/*
 * Draws a group of loose shapes in orange, 16 by 16 by default, with a stroke of 2.1.
 */
import {__iconData as shapes} from 'lucide-react-native/icons/shapes';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ClutterIcon = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Glyph icon={shapes} color={baseColors.orange_600} stroke={2.1} />
  </Drawing>
);
