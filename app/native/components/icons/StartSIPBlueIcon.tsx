/*
 * A blue calendar with a plus sign; props can size it, but the blue is set here.
 */
import {__iconData as calendarPlus} from 'lucide-react-native/icons/calendar-plus';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const StartSIPBlueIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={calendarPlus} color={baseColors.blue_600} />
  </Drawing>
);
