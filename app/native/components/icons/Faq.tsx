/*
 * Draws a circled question mark in gray_700; sizing is left to the caller's props and Drawing,
 * with none set here.
 */
import {__iconData as circleQuestionMark} from 'lucide-react-native/icons/circle-question-mark';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Faq = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={circleQuestionMark} color={baseColors.gray_700} />
  </Drawing>
);
