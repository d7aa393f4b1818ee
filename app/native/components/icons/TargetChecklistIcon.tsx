/*
 * A gray target glyph, 22 by 22 by default, with caller props applied after that default.
 */
import {__iconData as target} from 'lucide-react-native/icons/target';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const TargetChecklistIcon = (props: IconProps) => (
  <Drawing width={22} height={22} {...props}>
    <Glyph icon={target} color={baseColors.gray_600} />
  </Drawing>
);
