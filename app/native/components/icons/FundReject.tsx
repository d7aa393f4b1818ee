/*
 * Draws a document marked with a cross in red_600, sized through the props given to Drawing.
 */
import {__iconData as fileX} from 'lucide-react-native/icons/file-x';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const FundReject = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={fileX} color={baseColors.red_600} />
  </Drawing>
);
