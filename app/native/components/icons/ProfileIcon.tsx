/*
 * Draws the lucide person in a circle; strokeColor is separated from the props because it colours
 * the glyph, not Drawing.
 */
import {__iconData as circleUserRound} from 'lucide-react-native/icons/circle-user-round';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ProfileIcon = ({
  strokeColor = baseColors.gray_700,
  ...props
}: IconProps & {strokeColor?: string}) => (
  <Drawing {...props}>
    <Glyph icon={circleUserRound} color={strokeColor} />
  </Drawing>
);
