/*
 * Draws a white umbrella on an outrageous_orange tile taken from OfferingColors;
 * PlanEmergencyFund, in the singular, shows a magnifying glass on blue instead.
 */
import {__iconData as umbrella} from 'lucide-react-native/icons/umbrella';
import {baseColors} from '../primary/vantile/baseColors';
import {OfferingColors} from '../primary/vantile/chartColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanEmergencyFunds = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={OfferingColors.outrageous_orange} />
    <Glyph icon={umbrella} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
