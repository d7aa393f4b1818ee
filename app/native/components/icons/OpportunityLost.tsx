/*
 * Draws the lucide clock with an exclamation point in gray_700, and adds no size of its own before
 * forwarding props.
 */
import {__iconData as clockExclamationPoint} from 'lucide-react-native/icons/clock-exclamation-point';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const OpportunityLost = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={clockExclamationPoint} color={baseColors.gray_700} />
  </Drawing>
);
