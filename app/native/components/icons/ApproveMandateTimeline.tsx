/*
 * Draws a gray checked-file glyph on a paler round disc; props come last, so callers can replace
 * the 44 by 44 size.
 */
import {__iconData as fileCheck} from 'lucide-react-native/icons/file-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const ApproveMandateTimeline = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={fileCheck} color={baseColors.gray_600} size={13} />
  </Drawing>
);
