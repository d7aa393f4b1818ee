/*
 * Draws binoculars on a pale disc with an orange plus badge at the lower right.
 */
import {__iconData as binoculars} from 'lucide-react-native/icons/binoculars';
import {__iconData as plus} from 'lucide-react-native/icons/plus';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

/**
 * The binoculars are drawn twice, a white fill first and the dark outline over it. The badge's
 * white disc of 9 under the orange 6.5 leaves a 1.25-unit rim.
 */
export const BinocularIcon = (props: IconProps) => (
  <Drawing width={120} height={120} {...props}>
    <Tile round color={baseColors.old_lace} size={22} />
    <Glyph icon={binoculars} fill={baseColors.white} size={12.5} />
    <Glyph icon={binoculars} color={baseColors.gray_800} stroke={1.2} size={12.5} />
    <Tile round color={baseColors.white} x={18.5} y={17.5} size={9} />
    <Tile round color={baseColors.orange_600} x={18.5} y={17.5} size={6.5} />
    <Glyph icon={plus} color={baseColors.white} stroke={3.5} x={18.5} y={17.5} size={4.29} />
  </Drawing>
);
