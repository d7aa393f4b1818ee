/*
 * A gray ticket with a percent sign; props go to `Drawing`, so they cannot recolour the glyph
 * here.
 */
import {__iconData as ticketPercent} from 'lucide-react-native/icons/ticket-percent';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const TaxSaver2 = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={ticketPercent} color={baseColors.gray_700} />
  </Drawing>
);
