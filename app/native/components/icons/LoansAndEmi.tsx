/*
 * Draws a calculator in gray_700; the caller's props pass through to Drawing, and no size is set.
 */
import {__iconData as calculator} from 'lucide-react-native/icons/calculator';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const LoansAndEmi = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={calculator} color={baseColors.gray_700} />
  </Drawing>
);
