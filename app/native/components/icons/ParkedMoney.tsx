/*
 * Draws a ppg_purple banknote on a ppg_light disc; MoneyDark uses the same glyph in grey without a
 * tile behind it.
 */
import {__iconData as banknote} from 'lucide-react-native/icons/banknote';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const ParkedMoney = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.ppg_light} />
    <Glyph icon={banknote} color={baseColors.ppg_purple} stroke={1.9} size={14} />
  </Drawing>
);
