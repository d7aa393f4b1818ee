/*
 * Draws a white palm tree on a round tile whose colour comes from OfferingColors, not baseColors;
 * otherwise it uses the same measurements as GoalSproutel.
 */
import {__iconData as treePalm} from 'lucide-react-native/icons/tree-palm';
import {baseColors} from '../primary/vantile/baseColors';
import {OfferingColors} from '../primary/vantile/chartColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const GoalDunmere = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={OfferingColors.crayola} />
    <Glyph icon={treePalm} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
