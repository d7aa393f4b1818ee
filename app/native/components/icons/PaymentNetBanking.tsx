/*
 * Draws the lucide monitor with a smartphone in gray_700; props reach Drawing, so they can't
 * recolour the glyph directly.
 */
import {__iconData as monitorSmartphone} from 'lucide-react-native/icons/monitor-smartphone';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const PaymentNetBanking = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={monitorSmartphone} color={baseColors.gray_700} />
  </Drawing>
);
