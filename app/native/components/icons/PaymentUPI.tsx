/*
 * Draws the lucide QR code symbol in gray_700. It is a fixed picture and encodes no payment data.
 */
import {__iconData as qrCode} from 'lucide-react-native/icons/qr-code';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const PaymentUPI = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={qrCode} color={baseColors.gray_700} />
  </Drawing>
);
