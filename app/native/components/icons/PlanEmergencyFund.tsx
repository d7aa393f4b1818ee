/*
 * Draws a white magnifying glass on a blue_600 tile. The umbrella belongs to PlanEmergencyFunds,
 * whose name differs by one letter.
 */
import {__iconData as search} from 'lucide-react-native/icons/search';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanEmergencyFund = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.blue_600} />
    <Glyph icon={search} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
