/*
 * Draws a circled plus in fixed blue; size and other settings pass straight through to Drawing.
 */
import {__iconData as circlePlus} from 'lucide-react-native/icons/circle-plus';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const AddPlus = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={circlePlus} color={baseColors.blue_600} />
  </Drawing>
);
