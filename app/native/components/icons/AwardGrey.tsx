/*
 * Draws the award ribbon as a gray outline, passing no fill to the glyph.
 */
import {__iconData as award} from 'lucide-react-native/icons/award';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const AwardGrey = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={award} color={baseColors.gray_600} />
  </Drawing>
);
