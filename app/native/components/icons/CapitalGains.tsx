/*
 * Draws three rising columns without axes in fixed gray; a fill passed by the caller does not
 * reach the glyph.
 */
import {__iconData as chartNoAxesColumnIncreasing} from 'lucide-react-native/icons/chart-no-axes-column-increasing';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const CapitalGains = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartNoAxesColumnIncreasing} color={baseColors.gray_700} />
  </Drawing>
);
