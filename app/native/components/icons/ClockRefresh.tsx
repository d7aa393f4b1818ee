/*
 * Draws a clock with a counter-clockwise arrow in fixed gray, leaving size to the props and
 * Drawing.
 */
import {__iconData as rotateCcwClock} from 'lucide-react-native/icons/rotate-ccw-clock';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ClockRefresh = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={rotateCcwClock} color={baseColors.gray_700} />
  </Drawing>
);
