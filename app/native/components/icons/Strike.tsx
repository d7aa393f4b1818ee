/*
 * A gray strikethrough glyph with a 1.9 stroke, 20 by 20 unless the caller passes another width or
 * height.
 */
import {__iconData as strikethrough} from 'lucide-react-native/icons/strikethrough';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Strike = (props: IconProps) => (
  <Drawing width={20} height={20} {...props}>
    <Glyph icon={strikethrough} color={baseColors.gray_700} stroke={1.9} />
  </Drawing>
);
