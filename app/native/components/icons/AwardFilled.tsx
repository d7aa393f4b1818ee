/*
 * Draws an award ribbon with outline and interior in the same orange, so it reads as solid.
 */
import {__iconData as award} from 'lucide-react-native/icons/award';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const AwardFilled = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={award} color={baseColors.orange_600} fill={baseColors.orange_600} />
  </Drawing>
);
