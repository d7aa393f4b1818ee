/*
 * Draws a solid ppg_purple star with no tile behind it, 16 by 16 unless props override the size.
 */
import {__iconData as star} from 'lucide-react-native/icons/star';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const PPGStar = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Glyph icon={star} color={baseColors.ppg_purple} fill={baseColors.ppg_purple} />
  </Drawing>
);
