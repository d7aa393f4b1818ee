/*
 * Draws a gray pie chart on a lighter, non-round tile; 32 by 32 holds only until the caller passes
 * a size.
 */
import {__iconData as chartPie} from 'lucide-react-native/icons/chart-pie';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const AssetAllocationStrategyDefault = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.gray_200} />
    <Glyph icon={chartPie} color={baseColors.gray_700} stroke={2.6} size={15.5} />
  </Drawing>
);
