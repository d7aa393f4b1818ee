/*
 * Draws a blue bank building on a round pale disc; the glyph's size of 14 leaves a margin inside
 * the disc.
 */
import {__iconData as landmark} from 'lucide-react-native/icons/landmark';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const BankDefault = (props: IconProps) => (
  <Drawing width={34} height={34} {...props}>
    <Tile round color={baseColors.chat_blue} />
    <Glyph icon={landmark} color={baseColors.blue_600} stroke={1.9} size={14} />
  </Drawing>
);
