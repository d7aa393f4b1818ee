/*
 * Draws a ringing bell in fixed gray, leaving its dimensions to the props and Drawing.
 */
import {__iconData as bellRing} from 'lucide-react-native/icons/bell-ring';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const CanINudge = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={bellRing} color={baseColors.gray_700} />
  </Drawing>
);
