/*
 * Draws a line chart in gray_700, forwarding props to Drawing without setting a default size.
 */
import {__iconData as chartLine} from 'lucide-react-native/icons/chart-line';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const FundReturn = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartLine} color={baseColors.gray_700} />
  </Drawing>
);
