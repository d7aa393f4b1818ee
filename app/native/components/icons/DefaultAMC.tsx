/*
 * Draws a muted gray building on a lighter non-round tile, with a default size of 36 by 36 that
 * props can override.
 */
import {__iconData as buildingComplex} from 'lucide-react-native/icons/building-complex';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const DefaultAMC = (props: IconProps) => (
  <Drawing width={36} height={36} {...props}>
    <Tile color={baseColors.gray_100} />
    <Glyph icon={buildingComplex} color={baseColors.gray_500} size={13.5} />
  </Drawing>
);
