/*
 * Draws a gray_700 cross on a round gray_300 tile at 18 by 18, with a 3 stroke to keep it bold.
 */
import {__iconData as x} from 'lucide-react-native/icons/x';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const InputCloseSmall = (props: IconProps) => (
  <Drawing width={18} height={18} {...props}>
    <Tile round color={baseColors.gray_300} />
    <Glyph icon={x} color={baseColors.gray_700} stroke={3} size={15} />
  </Drawing>
);
