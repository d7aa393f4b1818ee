/*
 * A green palm tree glyph, 15 by 15 by default; props spread last can replace that size.
 */
import {__iconData as treePalm} from 'lucide-react-native/icons/tree-palm';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const RetirementGoalIcon = (props: IconProps) => (
  <Drawing width={15} height={15} {...props}>
    <Glyph icon={treePalm} color={baseColors.green_700} stroke={2.3} />
  </Drawing>
);
