/*
 * A gray balance scale on a round light gray tile; 40 by 40 is only a default, since props are
 * spread afterwards.
 */
import {__iconData as scale} from 'lucide-react-native/icons/scale';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const StabilityAndGrowthTimeline = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={scale} color={baseColors.gray_600} stroke={1.9} size={14} />
  </Drawing>
);
