/*
 * Draws a blue_600 house at 15 by 15, sharing its size and 2.3 stroke with EmergencyGoal's
 * umbrella.
 */
import {__iconData as house} from 'lucide-react-native/icons/house';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const HomeGoal = (props: IconProps) => (
  <Drawing width={15} height={15} {...props}>
    <Glyph icon={house} color={baseColors.blue_600} stroke={2.3} />
  </Drawing>
);
