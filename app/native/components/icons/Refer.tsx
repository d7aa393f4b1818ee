/*
 * Draws the lucide gift box in gray_700, with size and other settings taken from the props given
 * to Drawing.
 */
import {__iconData as gift} from 'lucide-react-native/icons/gift';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Refer = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={gift} color={baseColors.gray_700} />
  </Drawing>
);
