/*
 * Draws a headset in fixed gray; size and other props apply to Drawing, not the glyph.
 */
import {__iconData as headset} from 'lucide-react-native/icons/headset';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ChatWithUs = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={headset} color={baseColors.gray_700} />
  </Drawing>
);
