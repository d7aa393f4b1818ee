/*
 * A gray calendar with an arrow; no size is set here, so it comes from props or `Drawing`.
 */
import {__iconData as calendarArrowRight} from 'lucide-react-native/icons/calendar-arrow-right';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const STP = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={calendarArrowRight} color={baseColors.gray_700} />
  </Drawing>
);
