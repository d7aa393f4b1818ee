/*
 * A gray badge holding a rupee sign; width and height come from the caller or from `Drawing`.
 */
import {__iconData as badgeIndianRupee} from 'lucide-react-native/icons/badge-indian-rupee';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const TaxSaver = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={badgeIndianRupee} color={baseColors.gray_700} />
  </Drawing>
);
