/*
 * A gray percent sign that passes its props through and sets no default size.
 */
import {__iconData as percent} from 'lucide-react-native/icons/percent';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const TaxAdvisoryIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={percent} color={baseColors.gray_700} />
  </Drawing>
);
