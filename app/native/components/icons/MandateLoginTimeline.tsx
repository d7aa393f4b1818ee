/*
 * Draws the log-in arrow in gray_600 on a round gray_50 tile, 44 by 44 unless props replace that.
 */
import {__iconData as logIn} from 'lucide-react-native/icons/log-in';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const MandateLoginTimeline = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={logIn} color={baseColors.gray_600} size={13} />
  </Drawing>
);
