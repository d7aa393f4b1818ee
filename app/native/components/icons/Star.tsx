/*
 * A solid yellow star: stroke and fill share one colour, so change both together to avoid an
 * outline.
 */
import {__iconData as star} from 'lucide-react-native/icons/star';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Star = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={star} color={baseColors.yellow_600} fill={baseColors.yellow_600} />
  </Drawing>
);
