/*
 * Draws chart bars with a trend line in gray_700; any width or height has to arrive through props.
 */
import {__iconData as chartNoAxesCombined} from 'lucide-react-native/icons/chart-no-axes-combined';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Funds = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartNoAxesCombined} color={baseColors.gray_700} />
  </Drawing>
);
