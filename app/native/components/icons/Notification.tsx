/*
 * Draws the lucide bell with a dot in gray_700; the dot is part of the glyph, not driven by a
 * prop.
 */
import {__iconData as bellDot} from 'lucide-react-native/icons/bell-dot';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Notification = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={bellDot} color={baseColors.gray_700} />
  </Drawing>
);
