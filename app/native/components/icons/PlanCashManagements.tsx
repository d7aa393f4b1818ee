/*
 * Draws a white wallet on a fiery_orange tile. The tile colour comes from OfferingColors, so
 * changing that palette also changes this icon.
 */
import {__iconData as wallet} from 'lucide-react-native/icons/wallet';
import {baseColors} from '../primary/vantile/baseColors';
import {OfferingColors} from '../primary/vantile/chartColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanCashManagements = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={OfferingColors.fiery_orange} />
    <Glyph icon={wallet} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
