/*
 * Draws a gem outline in fixed blue; the props affect Drawing but not the glyph's colour.
 */
import {__iconData as gem} from 'lucide-react-native/icons/gem';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Diamond = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={gem} color={baseColors.blue_600} />
  </Drawing>
);
