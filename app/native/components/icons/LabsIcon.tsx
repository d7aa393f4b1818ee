/*
 * Draws a conical flask in gray_700, leaving width and height to the props passed on to Drawing.
 */
import {__iconData as flaskConical} from 'lucide-react-native/icons/flask-conical';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const LabsIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={flaskConical} color={baseColors.gray_700} />
  </Drawing>
);
