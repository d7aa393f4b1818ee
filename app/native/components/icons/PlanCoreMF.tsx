/*
 * Draws a white person on an orange_600 tile; the heavy 2.75 stroke keeps the glyph readable at
 * its reduced size of 15.5.
 */
import {__iconData as userRound} from 'lucide-react-native/icons/user-round';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanCoreMF = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.orange_600} />
    <Glyph icon={userRound} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
