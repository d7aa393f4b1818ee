/*
 * Draws an orange house on an old_lace disc; unlike many tiled icons here, it sets no default
 * width or height.
 */
import {__iconData as house} from 'lucide-react-native/icons/house';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const RealEstatePlaceHolder = (props: IconProps) => (
  <Drawing {...props}>
    <Tile round color={baseColors.old_lace} />
    <Glyph icon={house} color={baseColors.orange_600} stroke={2.2} size={13.5} />
  </Drawing>
);
