/*
 * Draws a solid star whose fill and outline are both the flat gradient_color_start colour; no
 * gradient is applied here.
 */
import {__iconData as star} from 'lucide-react-native/icons/star';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const RecommendedStar = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Glyph icon={star} color={baseColors.gradient_color_start} fill={baseColors.gradient_color_start} />
  </Drawing>
);
