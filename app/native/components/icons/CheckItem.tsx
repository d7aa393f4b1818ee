/*
 * Draws a gray checklist on a paler round disc, defaulting to 44 by 44 when the caller gives no
 * size.
 */
import {__iconData as listChecks} from 'lucide-react-native/icons/list-checks';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const CheckItem = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={listChecks} color={baseColors.gray_600} size={13} />
  </Drawing>
);
