/*
 * An orange rising trend arrow with a 2.1 stroke, 20 by 20 until overridden by the caller's props.
 */
import {__iconData as trendingUp} from 'lucide-react-native/icons/trending-up';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const TrendingIcon = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Glyph icon={trendingUp} color={baseColors.orange_600} stroke={2.1} />
  </Drawing>
);
