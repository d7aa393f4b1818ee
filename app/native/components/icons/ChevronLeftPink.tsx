/*
 * Draws a left chevron in a fixed rose colour, 20 by 20 by default; passing fill does not recolour
 * it.
 */
import {__iconData as chevronLeft} from 'lucide-react-native/icons/chevron-left';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ChevronLeftPink = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Glyph icon={chevronLeft} color={baseColors.brilliant_rose} stroke={2.2} />
  </Drawing>
);
