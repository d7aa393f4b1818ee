/*
 * A dark gray forward arrow at 15 by 15, a default that the caller's later-spread props can
 * replace.
 */
import {__iconData as forward} from 'lucide-react-native/icons/forward';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ShareIcon = (props: IconProps) => (
  <Drawing width={15} height={15} {...props}>
    <Glyph icon={forward} color={baseColors.gray_800} stroke={2.3} />
  </Drawing>
);
