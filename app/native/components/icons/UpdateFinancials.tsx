/*
 * A gray document with a pen; the caller's props decide the size, otherwise `Drawing` does.
 */
import {__iconData as filePenLine} from 'lucide-react-native/icons/file-pen-line';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const UpdateFinancials = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={filePenLine} color={baseColors.gray_700} />
  </Drawing>
);
