/*
 * Draws a grey person with a check mark on a gray_50 disc, using the same 44-unit size and glyph
 * scale as PaperStack.
 */
import {__iconData as userRoundCheck} from 'lucide-react-native/icons/user-round-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PaymentGrayBg = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={userRoundCheck} color={baseColors.gray_600} size={13} />
  </Drawing>
);
