/*
 * Draws a solid orange bell at 20 by 20; fill and outline use the same colour, so no inner edge
 * shows.
 */
import {__iconData as bell} from 'lucide-react-native/icons/bell';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const NotificationsDefaultIcon = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Glyph icon={bell} color={baseColors.orange_600} fill={baseColors.orange_600} stroke={1.5} />
  </Drawing>
);
