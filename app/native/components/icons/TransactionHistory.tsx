/*
 * Gray arrows pointing down and up; no default size is set before the props reach `Drawing`.
 */
import {__iconData as arrowDownUp} from 'lucide-react-native/icons/arrow-down-up';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const TransactionHistory = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={arrowDownUp} color={baseColors.gray_700} />
  </Drawing>
);
