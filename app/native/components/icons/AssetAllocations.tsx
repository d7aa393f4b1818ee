/*
 * Draws a plain gray pie-chart glyph with no tile behind it; sizing is left to props and Drawing.
 */
import {__iconData as chartPie} from 'lucide-react-native/icons/chart-pie';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const AssetAllocations = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartPie} color={baseColors.gray_700} />
  </Drawing>
);
