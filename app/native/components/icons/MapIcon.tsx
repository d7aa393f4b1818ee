/*
 * Draws a folded map in gray_600 on a round gray_50 tile, with the same layout as Grid and Goal.
 */
import {__iconData as map} from 'lucide-react-native/icons/map';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const MapIcon = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={map} color={baseColors.gray_600} size={13} />
  </Drawing>
);
