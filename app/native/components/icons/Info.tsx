/*
 * Draws a circled "i" as gray_500 lines at 18 by 18; InfoIcon is the solid blue counterpart.
 */
import {__iconData as info} from 'lucide-react-native/icons/info';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Info = (props: IconProps) => (
  <Drawing width={18} height={18} {...props}>
    <Glyph icon={info} color={baseColors.gray_500} stroke={2} />
  </Drawing>
);
