/*
 * Draws a white flag on an orange disc; the round flag sets its tile apart from PlanCoreMF's,
 * which has the same colour.
 */
import {__iconData as flag} from 'lucide-react-native/icons/flag';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanGoals = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.orange_600} />
    <Glyph icon={flag} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
