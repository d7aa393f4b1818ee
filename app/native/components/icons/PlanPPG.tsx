/*
 * Draws a ppg_purple shield with a check mark on a ppg_light tile, unlike PPG, which puts a solid
 * white shield on purple.
 */
import {__iconData as shieldCheck} from 'lucide-react-native/icons/shield-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanPPG = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.ppg_light} />
    <Glyph icon={shieldCheck} color={baseColors.ppg_purple} stroke={2.25} size={16} />
  </Drawing>
);
