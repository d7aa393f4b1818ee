/*
 * Draws a gray pie chart with a green check badge at its lower right. The white disc of 12 under
 * the green one of 9.5 leaves a 1.25-unit rim that parts badge from chart.
 */
import {__iconData as chartPie} from 'lucide-react-native/icons/chart-pie';
import {__iconData as check} from 'lucide-react-native/icons/check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const AssetAllocationOptimised = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartPie} color={baseColors.gray_700} />
    <Tile round color={baseColors.white} x={18} y={18} size={12} />
    <Tile round color={baseColors.green_600} x={18} y={18} size={9.5} />
    <Glyph icon={check} color={baseColors.white} stroke={3.5} x={18} y={18} size={6.27} />
  </Drawing>
);
