/*
 * Draws the lucide round-headed person in gray_700; PlanCoreMF shows the same glyph in white on an
 * orange tile.
 */
import {__iconData as userRound} from 'lucide-react-native/icons/user-round';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const PersonalInfo = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={userRound} color={baseColors.gray_700} />
  </Drawing>
);
