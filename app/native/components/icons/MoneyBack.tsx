/*
 * Draws a rupee sign inside a counter-clockwise arrow on a round green_200 tile.
 */
import {__iconData as indianRupee} from 'lucide-react-native/icons/indian-rupee';
import {__iconData as rotateCcw} from 'lucide-react-native/icons/rotate-ccw';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

/**
 * The rupee must stay small to fit the arrow: size 6 against 14.5, placed at 12.9, 12.7.
 */
export const MoneyBack = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.green_200} />
    <Glyph icon={rotateCcw} color={baseColors.green_700} stroke={1.9} size={14.5} />
    <Glyph icon={indianRupee} color={baseColors.green_700} stroke={2.8} x={12.9} y={12.7} size={6} />
  </Drawing>
);
