/*
 * Draws a solid lightning bolt: outline and fill are both yellow_600, and the 1.5 stroke adds
 * little extra weight.
 */
import {__iconData as zap} from 'lucide-react-native/icons/zap';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Lightning = (props: IconProps) => (
  <Drawing width={18} height={18} {...props}>
    <Glyph icon={zap} color={baseColors.yellow_600} fill={baseColors.yellow_600} stroke={1.5} />
  </Drawing>
);
