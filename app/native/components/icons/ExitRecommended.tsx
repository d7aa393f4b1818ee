/*
 * Draws an open-door glyph in red_600; callers choose the size through props, since no default is
 * given here.
 */
import {__iconData as doorOpen} from 'lucide-react-native/icons/door-open';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ExitRecommended = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={doorOpen} color={baseColors.red_600} />
  </Drawing>
);
