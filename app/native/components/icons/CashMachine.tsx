/*
 * Draws a banknote with a down arrow in fixed gray, passing the caller's props through to Drawing.
 */
import {__iconData as banknoteArrowDown} from 'lucide-react-native/icons/banknote-arrow-down';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const CashMachine = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={banknoteArrowDown} color={baseColors.gray_600} />
  </Drawing>
);
