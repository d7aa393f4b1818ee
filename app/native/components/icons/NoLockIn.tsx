/*
 * Draws the lucide open padlock in a fixed gray_700, leaving the size to the caller or to
 * Drawing's own handling.
 */
import {__iconData as lockOpen} from 'lucide-react-native/icons/lock-open';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const NoLockIn = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={lockOpen} color={baseColors.gray_700} />
  </Drawing>
);
