/*
 * Draws an orange_600 group of people on a round old_lace tile, 40 by 40 unless the spread props
 * say otherwise.
 */
import {__iconData as usersRound} from 'lucide-react-native/icons/users-round';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Family = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.old_lace} />
    <Glyph icon={usersRound} color={baseColors.orange_600} stroke={1.9} size={14} />
  </Drawing>
);
