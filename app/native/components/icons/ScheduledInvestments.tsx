/*
 * A gray calendar with a check mark, which takes its size from the caller's props or from
 * `Drawing`.
 */
import {__iconData as calendarCheck} from 'lucide-react-native/icons/calendar-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ScheduledInvestments = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={calendarCheck} color={baseColors.gray_700} />
  </Drawing>
);
