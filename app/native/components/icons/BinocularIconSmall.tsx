/*
 * Draws outlined gray binoculars on a round light disc, 64 by 64 by default, with a thin stroke of
 * 1.5.
 */
import {__iconData as binoculars} from 'lucide-react-native/icons/binoculars';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const BinocularIconSmall = (props: IconProps) => (
  <Drawing width={64} height={64} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={binoculars} color={baseColors.gray_700} stroke={1.5} size={13} />
  </Drawing>
);
