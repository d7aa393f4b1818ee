/*
 * Draws the lucide repeat arrows in green_700; the green is fixed here and not exposed as a prop.
 */
import {__iconData as repeat} from 'lucide-react-native/icons/repeat';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ReinvestRecommended = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={repeat} color={baseColors.green_700} />
  </Drawing>
);
