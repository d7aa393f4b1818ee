/*
 * Draws an orange alarm clock on a pale round disc; the disc is painted first so that the clock
 * stays visible.
 */
import {__iconData as alarmClock} from 'lucide-react-native/icons/alarm-clock';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Deadline = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.old_lace} />
    <Glyph icon={alarmClock} color={baseColors.orange_600} stroke={1.9} size={14} />
  </Drawing>
);
