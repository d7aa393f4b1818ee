/*
 * Draws a green_700 check on a paler round green_200 tile, with a heavy 3.4 stroke for its small
 * 18 default.
 */
import {__iconData as check} from 'lucide-react-native/icons/check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const GreenTick = (props: IconProps) => (
  <Drawing width={18} height={18} {...props}>
    <Tile round color={baseColors.green_200} />
    <Glyph icon={check} color={baseColors.green_700} stroke={3.4} size={14.5} />
  </Drawing>
);
