/*
 * A gray check badge that forwards its props to `Drawing` and sets no size itself.
 */
import {__iconData as badgeCheck} from 'lucide-react-native/icons/badge-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Score = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={badgeCheck} color={baseColors.gray_600} />
  </Drawing>
);
