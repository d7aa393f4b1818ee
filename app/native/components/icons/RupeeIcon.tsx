/*
 * A dark gray rupee sign, sized 18 by 18 unless the caller passes its own width or height.
 */
import {__iconData as indianRupee} from 'lucide-react-native/icons/indian-rupee';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const RupeeIcon = (props: IconProps) => (
  <Drawing width={18} height={18} {...props}>
    <Glyph icon={indianRupee} color={baseColors.gray_800} stroke={2} />
  </Drawing>
);
