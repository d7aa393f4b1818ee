/*
 * Draws a white hourglass on a brilliant_rose tile from OfferingColors, with the glyph size and
 * stroke that PlanLongTermPortfolio also uses.
 */
import {__iconData as hourglass} from 'lucide-react-native/icons/hourglass';
import {baseColors} from '../primary/vantile/baseColors';
import {OfferingColors} from '../primary/vantile/chartColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanShortTermPortfolio = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={OfferingColors.brilliant_rose} />
    <Glyph icon={hourglass} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
