/*
 * A gray speech bubble with text lines; width and height are the caller's choice, or else
 * `Drawing` decides.
 */
import {__iconData as messageSquareText} from 'lucide-react-native/icons/message-square-text';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ShareFeedbackIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={messageSquareText} color={baseColors.gray_700} />
  </Drawing>
);
