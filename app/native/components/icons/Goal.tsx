/*
 * Draws lucide's goal glyph in gray_600 on a round gray_50 tile, with an overridable 44 by 44
 * default.
 */
import {__iconData as goal} from 'lucide-react-native/icons/goal';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Goal = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={goal} color={baseColors.gray_600} size={13} />
  </Drawing>
);
