/*
 * A gray closed padlock with a keyhole; every prop passes to `Drawing`, with no size default here.
 */
import {__iconData as lockKeyhole} from 'lucide-react-native/icons/lock-keyhole';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ShortestLockIn = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={lockKeyhole} color={baseColors.gray_700} />
  </Drawing>
);
