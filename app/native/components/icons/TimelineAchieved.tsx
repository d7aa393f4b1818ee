/*
 * A white check mark on a round dark green tile. The heavy 3.4 stroke keeps it readable at the
 * default 16 by 16.
 */
import {__iconData as check} from 'lucide-react-native/icons/check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const TimelineAchieved = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Tile round color={baseColors.green_700} />
    <Glyph icon={check} color={baseColors.white} stroke={3.4} size={14.5} />
  </Drawing>
);
