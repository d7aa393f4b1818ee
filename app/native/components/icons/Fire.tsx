/*
 * Draws a flame whose outline and fill are both orange_600, so it reads as a solid shape.
 */
import {__iconData as flame} from 'lucide-react-native/icons/flame';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Fire = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={flame} color={baseColors.orange_600} fill={baseColors.orange_600} />
  </Drawing>
);
