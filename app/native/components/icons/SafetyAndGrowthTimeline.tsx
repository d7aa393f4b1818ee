/*
 * A gray shield-plus glyph drawn over a round light gray tile, which must come first to stay
 * behind it. Defaults to 40 square.
 */
import {__iconData as shieldPlus} from 'lucide-react-native/icons/shield-plus';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const SafetyAndGrowthTimeline = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={shieldPlus} color={baseColors.gray_600} stroke={1.9} size={14} />
  </Drawing>
);
