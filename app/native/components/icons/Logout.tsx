/*
 * Draws the log-out arrow in gray_700; MandateLoginTimeline uses the log-in counterpart on a tile.
 */
import {__iconData as logOut} from 'lucide-react-native/icons/log-out';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Logout = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={logOut} color={baseColors.gray_700} />
  </Drawing>
);
