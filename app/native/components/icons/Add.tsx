/*
 * Draws a green plus at 16 by 16, a default the caller's props override because they spread last.
 */
import {__iconData as plus} from 'lucide-react-native/icons/plus';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Add = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Glyph icon={plus} color={baseColors.green_700} stroke={2.6} />
  </Drawing>
);
