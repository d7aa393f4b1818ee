/*
 * A solid white heart on a round blue-green tile, 32 by 32 by default. The heart is both stroked
 * and filled white, so it shows no outline.
 */
import {__iconData as heart} from 'lucide-react-native/icons/heart';
import {baseColors} from '../primary/vantile/baseColors';
import {OfferingColors} from '../primary/vantile/chartColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const SkylenPlan = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={OfferingColors.mild_blue_green} />
    <Glyph icon={heart} color={baseColors.white} fill={baseColors.white} stroke={2.75} size={13} />
  </Drawing>
);
