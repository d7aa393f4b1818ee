/*
 * Draws gray slider controls on a lighter non-round tile, 32 by 32 unless the props, spread after
 * the defaults, replace it.
 */
import {__iconData as slidersHorizontal} from 'lucide-react-native/icons/sliders-horizontal';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const CustomGrowthStrategy = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.gray_200} />
    <Glyph icon={slidersHorizontal} color={baseColors.gray_700} stroke={2.6} size={15.5} />
  </Drawing>
);
