/*
 * A gray share glyph, with its size left to the passed props or to `Drawing`.
 */
import {__iconData as share} from 'lucide-react-native/icons/share';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ShareIconIos = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={share} color={baseColors.gray_700} />
  </Drawing>
);
