/*
 * Draws an orange award ribbon on a pale round disc, 36 by 36 unless the props spread afterwards
 * change it.
 */
import {__iconData as award} from 'lucide-react-native/icons/award';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const AwardOrange = (props: IconProps) => (
  <Drawing width={36} height={36} {...props}>
    <Tile round color={baseColors.old_lace} />
    <Glyph icon={award} color={baseColors.orange_600} stroke={1.9} size={15} />
  </Drawing>
);
