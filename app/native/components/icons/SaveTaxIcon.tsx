/*
 * A gray landmark building glyph with a 1.9 stroke, 20 by 20 until a caller's props say otherwise.
 */
import {__iconData as landmark} from 'lucide-react-native/icons/landmark';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const SaveTaxIcon = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Glyph icon={landmark} color={baseColors.gray_600} stroke={1.9} />
  </Drawing>
);
