/*
 * Gray columns of decreasing height without axes; it adds no size of its own and forwards props to
 * `Drawing`.
 */
import {__iconData as chartNoAxesColumnDecreasing} from 'lucide-react-native/icons/chart-no-axes-column-decreasing';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Statistic = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartNoAxesColumnDecreasing} color={baseColors.gray_600} />
  </Drawing>
);
