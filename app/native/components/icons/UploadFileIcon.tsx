/*
 * A blue document with an upward arrow, sized by the caller's props or by `Drawing`.
 */
import {__iconData as fileUp} from 'lucide-react-native/icons/file-up';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const UploadFileIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={fileUp} color={baseColors.blue_600} />
  </Drawing>
);
