import {__iconData as arrowDownToLine} from 'lucide-react-native/icons/arrow-down-to-line';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Withdraw = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={arrowDownToLine} color={baseColors.gray_700} />
  </Drawing>
);
