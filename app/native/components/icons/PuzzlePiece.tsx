/*
 * Draws a grey puzzle piece on a gray_50 disc; PersonaliseRecommendation uses the same glyph
 * without a disc and with adjustable colours.
 */
import {__iconData as puzzle} from 'lucide-react-native/icons/puzzle';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PuzzlePiece = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={puzzle} color={baseColors.gray_600} size={13} />
  </Drawing>
);
