/*
 * Draws a solid white shield on a ppg_purple tile; filling and stroking in white makes the thick
 * 2.75 outline enlarge the shape slightly.
 */
import {__iconData as shield} from 'lucide-react-native/icons/shield';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PPG = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.ppg_purple} />
    <Glyph icon={shield} color={baseColors.white} fill={baseColors.white} stroke={2.75} size={14} />
  </Drawing>
);
