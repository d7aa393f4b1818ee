/*
 * Draws stacked layers in gray_700; this component adds no width or height of its own.
 */
import {__iconData as layers} from 'lucide-react-native/icons/layers';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const FundHoldings = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={layers} color={baseColors.gray_700} />
  </Drawing>
);
