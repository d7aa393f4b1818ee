/*
 * Gray horizontal bars of decreasing length; this component fixes the colour and leaves the size
 * to props or `Drawing`.
 */
import {__iconData as chartBarDecreasing} from 'lucide-react-native/icons/chart-bar-decreasing';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const TopDebtHolding = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={chartBarDecreasing} color={baseColors.gray_700} />
  </Drawing>
);
