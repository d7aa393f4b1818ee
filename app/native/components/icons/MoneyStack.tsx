/*
 * Draws a small grey coins glyph on a pale round tile. Props spread after the 40 by 40 defaults,
 * so callers can resize it.
 */
import {__iconData as coins} from 'lucide-react-native/icons/coins';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const MoneyStack = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={coins} color={baseColors.gray_600} stroke={1.9} size={14} />
  </Drawing>
);
