/*
 * Draws two circling refresh arrows in fixed gray; it is a static picture and starts no refresh
 * itself.
 */
import {__iconData as refreshCw} from 'lucide-react-native/icons/refresh-cw';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const CheckUpdatesIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={refreshCw} color={baseColors.gray_700} />
  </Drawing>
);
