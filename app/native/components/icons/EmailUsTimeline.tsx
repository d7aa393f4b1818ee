/*
 * Draws a mail glyph on a round gray_50 tile, 44 by 44 unless the caller's props, spread last,
 * override it.
 */
import {__iconData as mail} from 'lucide-react-native/icons/mail';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const EmailUsTimeline = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={mail} color={baseColors.gray_600} size={13} />
  </Drawing>
);
