/*
 * A target on a blue disc with a small plus badge at the lower right. Order matters because later
 * shapes cover earlier ones: the white target fill precedes its outline, and the size 9 white disc
 * leaves a 1.25 rim around the 6.5 blue one.
 */
import {__iconData as plus} from 'lucide-react-native/icons/plus';
import {__iconData as target} from 'lucide-react-native/icons/target';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const SetYourNextGoal = (props: IconProps) => (
  <Drawing width={101} height={101} {...props}>
    <Tile round color={baseColors.chat_blue} size={22} />
    <Glyph icon={target} fill={baseColors.white} size={12.5} />
    <Glyph icon={target} color={baseColors.gray_800} stroke={1.2} size={12.5} />
    <Tile round color={baseColors.white} x={18.5} y={17.5} size={9} />
    <Tile round color={baseColors.blue_600} x={18.5} y={17.5} size={6.5} />
    <Glyph icon={plus} color={baseColors.white} stroke={3.5} x={18.5} y={17.5} size={4.29} />
  </Drawing>
);
