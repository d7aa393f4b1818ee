/*
 * Draws a shield with a tick, not a bare tick, in gray that callers cannot change through fill.
 */
import {__iconData as shieldCheck} from 'lucide-react-native/icons/shield-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const CheckMark = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={shieldCheck} color={baseColors.gray_700} />
  </Drawing>
);
