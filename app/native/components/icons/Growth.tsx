/*
 * Draws the rising trend arrow bare in gray_700, with no tile behind it and no default size.
 */
import {__iconData as trendingUp} from 'lucide-react-native/icons/trending-up';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Growth = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={trendingUp} color={baseColors.gray_700} />
  </Drawing>
);
