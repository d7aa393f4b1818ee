/*
 * Draws three rupee coins on an 80 by 36 grid, the larger middle one last so that it overlaps both
 * neighbours.
 */
import {__iconData as indianRupee} from 'lucide-react-native/icons/indian-rupee';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

/**
 * Each coin stacks a white disc, a darker rim, a lighter face and the sign. White exceeds the rim
 * by 3, leaving a 1.5-unit edge. The middle coin is the side coin times 1.2: 25 becomes 30, 19.5
 * becomes 23.4 and 12 becomes 14.4.
 */
export const Coins = (props: IconProps) => (
  <Drawing width={80} height={36} viewBox="0 0 80 36" {...props}>
    <Tile round color={baseColors.white} x={23} y={20} size={28} />
    <Tile round color={baseColors.yellow_600} x={23} y={20} size={25} />
    <Tile round color={baseColors.sunglow} x={23} y={20} size={19.5} />
    <Glyph icon={indianRupee} color={baseColors.tenne} stroke={2.75} x={23} y={20} size={12} />
    <Tile round color={baseColors.white} x={57} y={20} size={28} />
    <Tile round color={baseColors.yellow_600} x={57} y={20} size={25} />
    <Tile round color={baseColors.sunglow} x={57} y={20} size={19.5} />
    <Glyph icon={indianRupee} color={baseColors.tenne} stroke={2.75} x={57} y={20} size={12} />
    <Tile round color={baseColors.white} x={40} y={18} size={33} />
    <Tile round color={baseColors.yellow_600} x={40} y={18} size={30} />
    <Tile round color={baseColors.sunglow} x={40} y={18} size={23.4} />
    <Glyph icon={indianRupee} color={baseColors.tenne} stroke={2.75} x={40} y={18} size={14.4} />
  </Drawing>
);
