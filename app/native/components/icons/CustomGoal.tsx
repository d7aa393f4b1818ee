/*
 * Draws an orange flag, 15 by 15 by default, with a stroke of 2.3 for the small size.
 */
import {__iconData as flag} from 'lucide-react-native/icons/flag';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const CustomGoal = (props: IconProps) => (
  <Drawing width={15} height={15} {...props}>
    <Glyph icon={flag} color={baseColors.orange_600} stroke={2.3} />
  </Drawing>
);
