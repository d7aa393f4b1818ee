/*
 * Draws a percent sign on a bright_yellow tile. The glyph is gray_900 rather than white, because
 * white would be hard to see on yellow.
 */
import {__iconData as percent} from 'lucide-react-native/icons/percent';
import {baseColors} from '../primary/vantile/baseColors';
import {OfferingColors} from '../primary/vantile/chartColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanTaxSaver = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={OfferingColors.bright_yellow} />
    <Glyph icon={percent} color={baseColors.gray_900} stroke={3} size={14.5} />
  </Drawing>
);
