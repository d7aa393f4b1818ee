/*
 * Draws a candlestick chart in gray_600 and hands the caller's props to Drawing with no size
 * defaults.
 */
import {__iconData as chartCandlestick} from 'lucide-react-native/icons/chart-candlestick';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const IndexFunds = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartCandlestick} color={baseColors.gray_600} />
  </Drawing>
);
