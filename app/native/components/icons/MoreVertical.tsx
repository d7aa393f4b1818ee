/*
 * Draws the lucide vertical ellipsis in gray_800, with a 2.25 stroke that gives the three small
 * dots more weight.
 */
import {__iconData as ellipsisVertical} from 'lucide-react-native/icons/ellipsis-vertical';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const MoreVertical = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={ellipsisVertical} color={baseColors.gray_800} stroke={2.25} />
  </Drawing>
);
