/*
 * Draws a chess knight in gray_700. The colour is fixed here, so a selected state cannot be
 * requested through isFocused.
 */
import {__iconData as chessKnight} from 'lucide-react-native/icons/chess-knight';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const GrowthStrategiesNavBaricon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chessKnight} color={baseColors.gray_700} />
  </Drawing>
);
