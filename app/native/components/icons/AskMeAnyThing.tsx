/*
 * Draws a speech bubble holding a question mark in fixed gray, with the caller's props handed on
 * to Drawing.
 */
import {__iconData as messageCircleQuestionMark} from 'lucide-react-native/icons/message-circle-question-mark';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const AskMeAnyThing = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={messageCircleQuestionMark} color={baseColors.gray_700} />
  </Drawing>
);
