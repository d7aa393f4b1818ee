/*
 * A gray sparkles glyph without a face; sizing is up to the caller or `Drawing`.
 */
import {__iconData as sparkles} from 'lucide-react-native/icons/sparkles';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const StarSmile = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={sparkles} color={baseColors.gray_700} />
  </Drawing>
);
