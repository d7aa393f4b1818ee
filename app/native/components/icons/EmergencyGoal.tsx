/*
 * Draws a red_600 umbrella at a default 15 by 15, with stroke 2.3 set explicitly on the glyph.
 */
import {__iconData as umbrella} from 'lucide-react-native/icons/umbrella';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const EmergencyGoal = (props: IconProps) => (
  <Drawing width={15} height={15} {...props}>
    <Glyph icon={umbrella} color={baseColors.red_600} stroke={2.3} />
  </Drawing>
);
