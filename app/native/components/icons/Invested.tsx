/*
 * Draws a piggy bank in gray_700, without a tile or any size default of its own.
 */
import {__iconData as piggyBank} from 'lucide-react-native/icons/piggy-bank';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Invested = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={piggyBank} color={baseColors.gray_700} />
  </Drawing>
);
