/*
 * Draws a banknote with an upward arrow in gray_700, passing whatever size the caller gives on to
 * Drawing.
 */
import {__iconData as banknoteArrowUp} from 'lucide-react-native/icons/banknote-arrow-up';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const InvestLumpSumpIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={banknoteArrowUp} color={baseColors.gray_700} />
  </Drawing>
);
