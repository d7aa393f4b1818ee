/*
 * Draws the lucide star as a gray_700 outline, passing no fill, unlike PPGStar and
 * RecommendedStar.
 */
import {__iconData as star} from 'lucide-react-native/icons/star';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Rate = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={star} color={baseColors.gray_700} />
  </Drawing>
);
