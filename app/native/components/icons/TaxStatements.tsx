/*
 * A gray receipt with a rupee sign, rendered at the caller's size or whatever `Drawing` uses
 * without one.
 */
import {__iconData as receiptIndianRupee} from 'lucide-react-native/icons/receipt-indian-rupee';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const TaxStatements = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={receiptIndianRupee} color={baseColors.gray_700} />
  </Drawing>
);
