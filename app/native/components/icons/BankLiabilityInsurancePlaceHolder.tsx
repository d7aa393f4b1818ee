/*
 * Draws a gray bank building on a lighter round disc, setting no default size of its own before
 * spreading props.
 */
import {__iconData as landmark} from 'lucide-react-native/icons/landmark';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const BankLiabilityInsurancePlaceHolder = (props: IconProps) => (
  <Drawing {...props}>
    <Tile round color={baseColors.gray_200} />
    <Glyph icon={landmark} color={baseColors.gray_700} stroke={2.2} size={13.5} />
  </Drawing>
);
