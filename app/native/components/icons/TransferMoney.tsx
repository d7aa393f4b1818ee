/*
 * Right and left arrows in gray on a round light gray tile, at 40 by 40 unless the caller's width
 * or height replaces it.
 */
import {__iconData as arrowRightLeft} from 'lucide-react-native/icons/arrow-right-left';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const TransferMoney = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={arrowRightLeft} color={baseColors.gray_600} stroke={1.9} size={14} />
  </Drawing>
);
