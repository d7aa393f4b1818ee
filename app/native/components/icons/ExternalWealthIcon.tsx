/*
 * Draws a blue_600 arrow leaving a square, set on a round chat_blue tile; width and height default
 * to 32 and can be overridden.
 */
import {__iconData as squareArrowUpRightExit} from 'lucide-react-native/icons/square-arrow-up-right-exit';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const ExternalWealthIcon = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.chat_blue} />
    <Glyph icon={squareArrowUpRightExit} color={baseColors.blue_600} stroke={1.9} size={14} />
  </Drawing>
);
