/*
 * Draws a solid red thumbs-down on a white disc. Fill and outline share red_700 so the shape reads
 * as one piece, and y is set explicitly to 12.5.
 */
import {__iconData as thumbsDown} from 'lucide-react-native/icons/thumbs-down';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const NotRecommended = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Tile round color={baseColors.white} />
    <Glyph
      icon={thumbsDown}
      color={baseColors.red_700}
      fill={baseColors.red_700}
      stroke={1.5}
      y={12.5}
      size={13.5}
    />
  </Drawing>
);
