/*
 * Draws a puzzle piece with adjustable outline and fill colours. The stroke prop is a colour; the
 * line width stays 1.6 whatever the caller passes.
 */
import {__iconData as puzzle} from 'lucide-react-native/icons/puzzle';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const PersonaliseRecommendation = ({
  width = 19,
  height = 22,
  stroke = baseColors.gray_700,
  fill = 'none',
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 24">
    <Glyph icon={puzzle} color={stroke} fill={fill} stroke={1.6} />
  </Drawing>
);
