/*
 * A gray droplets glyph; props are forwarded whole to `Drawing`, and no size is set here.
 */
import {__iconData as droplets} from 'lucide-react-native/icons/droplets';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const UpdateFinancialsLiquid = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={droplets} color={baseColors.gray_700} />
  </Drawing>
);
