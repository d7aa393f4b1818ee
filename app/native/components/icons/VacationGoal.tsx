/*
 * A teal plane glyph at 15 by 15, a default that props spread after it can replace.
 */
import {__iconData as plane} from 'lucide-react-native/icons/plane';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const VacationGoal = (props: IconProps) => (
  <Drawing width={15} height={15} {...props}>
    <Glyph icon={plane} color={baseColors.zomp} stroke={2.3} />
  </Drawing>
);
