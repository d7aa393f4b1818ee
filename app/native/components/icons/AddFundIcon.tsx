/*
 * Draws a blue list-with-plus glyph, 20 by 20 unless the caller's props, spread last, say
 * otherwise.
 */
import {__iconData as listPlus} from 'lucide-react-native/icons/list-plus';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const AddFundIcon = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Glyph icon={listPlus} color={baseColors.blue_600} stroke={1.9} />
  </Drawing>
);
