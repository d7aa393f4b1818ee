/*
 * Draws the plain lucide bell in gray_700, without the dot that the Notification icon's glyph
 * carries.
 */
import {__iconData as bell} from 'lucide-react-native/icons/bell';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const NotificationPreferences = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={bell} color={baseColors.gray_700} />
  </Drawing>
);
