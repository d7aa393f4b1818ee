/*
 * Draws a text document glyph in gray_600, with the caller's props going straight through to
 * Drawing.
 */
import {__iconData as fileText} from 'lucide-react-native/icons/file-text';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const FileIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={fileText} color={baseColors.gray_600} />
  </Drawing>
);
