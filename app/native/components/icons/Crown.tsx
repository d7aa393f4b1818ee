/*
 * Draws lucide's crown as a gray outline whose colour stays the same whatever fill is passed.
 */
import {__iconData as crown} from 'lucide-react-native/icons/crown';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Crown = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={crown} color={baseColors.gray_700} />
  </Drawing>
);
