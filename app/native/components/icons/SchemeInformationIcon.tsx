/*
 * A gray scroll with text lines; props reach `Drawing` unchanged, and no default size is added
 * here.
 */
import {__iconData as scrollText} from 'lucide-react-native/icons/scroll-text';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const SchemeInformationIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={scrollText} color={baseColors.gray_700} />
  </Drawing>
);
