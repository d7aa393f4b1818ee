/*
 * A purple landmark building on a round light purple tile. Props are spread after the 40 by 40
 * default and can replace it.
 */
import {__iconData as landmark} from 'lucide-react-native/icons/landmark';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const StrongCredit = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.ppg_light} />
    <Glyph icon={landmark} color={baseColors.ppg_purple} stroke={1.9} size={14} />
  </Drawing>
);
