/*
 * Draws the lucide notepad with text lines in gray_700, and hands the caller's props to Drawing
 * without adding size defaults.
 */
import {__iconData as notepadText} from 'lucide-react-native/icons/notepad-text';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Notepad = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={notepadText} color={baseColors.gray_700} />
  </Drawing>
);
