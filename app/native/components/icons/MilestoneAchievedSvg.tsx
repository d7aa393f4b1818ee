/*
 * Draws a white check on a round prussian_blue tile. At a default 12 by 12 it needs the heavy 4
 * stroke to show.
 */
import {__iconData as check} from 'lucide-react-native/icons/check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const MilestoneAchievedSvg = (props: IconProps) => (
  <Drawing width={12} height={12} {...props}>
    <Tile round color={baseColors.prussian_blue} />
    <Glyph icon={check} color={baseColors.white} stroke={4} size={15.5} />
  </Drawing>
);
