/*
 * Draws a compass in fixed gray, with the caller's props going to Drawing and not the glyph.
 */
import {__iconData as compass} from 'lucide-react-native/icons/compass';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Compass = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={compass} color={baseColors.gray_700} />
  </Drawing>
);
