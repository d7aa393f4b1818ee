/*
 * Draws the lucide loader arc in gray_700. Nothing here animates it, so any spinning has to come
 * from outside.
 */
import {__iconData as loaderCircle} from 'lucide-react-native/icons/loader-circle';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ProgressIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={loaderCircle} color={baseColors.gray_700} />
  </Drawing>
);
