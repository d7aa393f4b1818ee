/*
 * Draws the lucide signature scribble, rather than a cheque, in gray_700; the size is left to the
 * forwarded props.
 */
import {__iconData as signature} from 'lucide-react-native/icons/signature';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const PaymentCheque = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={signature} color={baseColors.gray_700} />
  </Drawing>
);
