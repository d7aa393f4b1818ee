/*
 * Left and right arrows in gray on a round pale gray tile, 44 square by default; the tile is drawn
 * first, behind them.
 */
import {__iconData as arrowLeftRight} from 'lucide-react-native/icons/arrow-left-right';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const SwitchwithBackground = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={arrowLeftRight} color={baseColors.gray_600} size={13} />
  </Drawing>
);
