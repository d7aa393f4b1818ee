/*
 * Draws the lucide shapes glyph in grey on a pale round tile, 40 by 40 unless the caller's props,
 * spread last, say otherwise.
 */
import {__iconData as shapes} from 'lucide-react-native/icons/shapes';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const MultipleNeedsTimeline = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={shapes} color={baseColors.gray_600} stroke={1.9} size={14} />
  </Drawing>
);
