/*
 * Draws a white graduation cap on a round hybrid_purple tile, with the same 32 size, heavy stroke
 * and glyph size as GoalDunmere.
 */
import {__iconData as graduationCap} from 'lucide-react-native/icons/graduation-cap';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const GoalSproutel = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.hybrid_purple} />
    <Glyph icon={graduationCap} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
