/*
 * A purple graduation cap with a 2.3 stroke, 15 by 15 by default, with later props able to
 * override that.
 */
import {__iconData as graduationCap} from 'lucide-react-native/icons/graduation-cap';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ScholarIcon = (props: IconProps) => (
  <Drawing width={15} height={15} {...props}>
    <Glyph icon={graduationCap} color={baseColors.hybrid_purple} stroke={2.3} />
  </Drawing>
);
