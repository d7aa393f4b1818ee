/*
 * Draws a gray calendar outline, 20 by 20 by default, with width and height replaceable through
 * the props.
 */
import {__iconData as calendar} from 'lucide-react-native/icons/calendar';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const CalenderIcon = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Glyph icon={calendar} color={baseColors.gray_600} stroke={1.9} />
  </Drawing>
);
