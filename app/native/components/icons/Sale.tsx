/*
 * A gray price tag glyph whose size is left to the caller or to `Drawing`.
 */
import {__iconData as tag} from 'lucide-react-native/icons/tag';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Sale = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={tag} color={baseColors.gray_700} />
  </Drawing>
);
