/*
 * Draws the timer glyph in gray_700; no size is set here, so Drawing receives just the caller's
 * props.
 */
import {__iconData as timer} from 'lucide-react-native/icons/timer';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const EasyWithdraw = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={timer} color={baseColors.gray_700} />
  </Drawing>
);
