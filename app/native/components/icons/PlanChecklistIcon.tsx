/*
 * Draws the lucide clipboard with a check mark in gray_600 at 22 by 22, with no coloured tile
 * behind it.
 */
import {__iconData as clipboardCheck} from 'lucide-react-native/icons/clipboard-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const PlanChecklistIcon = (props: IconProps) => (
  <Drawing width={22} height={22} {...props}>
    <Glyph icon={clipboardCheck} color={baseColors.gray_600} />
  </Drawing>
);
