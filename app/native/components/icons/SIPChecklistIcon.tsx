/*
 * A gray calendar-sync glyph at 22 by 22; the caller's props come last and can change the size.
 */
import {__iconData as calendarSync} from 'lucide-react-native/icons/calendar-sync';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const SIPChecklistIcon = (props: IconProps) => (
  <Drawing width={22} height={22} {...props}>
    <Glyph icon={calendarSync} color={baseColors.gray_600} />
  </Drawing>
);
