/*
 * Draws the lucide banknote in gray_700; size and other props pass straight to Drawing, while the
 * colour stays fixed here.
 */
import {__iconData as banknote} from 'lucide-react-native/icons/banknote';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const MoneyDark = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={banknote} color={baseColors.gray_700} />
  </Drawing>
);
