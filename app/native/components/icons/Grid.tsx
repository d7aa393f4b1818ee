/*
 * Draws a four-block grid glyph in gray_600 on a round gray_50 tile; props spread last can replace
 * the 44 default.
 */
import {__iconData as layoutGrid} from 'lucide-react-native/icons/layout-grid';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Grid = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={layoutGrid} color={baseColors.gray_600} size={13} />
  </Drawing>
);
