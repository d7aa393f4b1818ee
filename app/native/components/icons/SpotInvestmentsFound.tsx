/*
 * A document on a light green disc with a small search badge at the lower right. Later shapes
 * cover earlier ones, so the white page fill comes before its outline. The badge's disc, rim and
 * magnifier share the centre (18.5, 17.5); move them together.
 */
import {__iconData as fileText} from 'lucide-react-native/icons/file-text';
import {__iconData as search} from 'lucide-react-native/icons/search';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const SpotInvestmentsFound = (props: IconProps) => (
  <Drawing width={101} height={101} {...props}>
    <Tile round color={baseColors.light_green} size={22} />
    <Glyph icon={fileText} fill={baseColors.white} size={12.5} />
    <Glyph icon={fileText} color={baseColors.gray_800} stroke={1.2} size={12.5} />
    <Tile round color={baseColors.white} x={18.5} y={17.5} size={9} />
    <Tile round color={baseColors.green_600} x={18.5} y={17.5} size={6.5} />
    <Glyph icon={search} color={baseColors.white} stroke={3.5} x={18.5} y={17.5} size={4.29} />
  </Drawing>
);
