/*
 * Draws the lucide file with a badge in gray_700; there is no tile, and no default size is set
 * here.
 */
import {__iconData as fileBadge} from 'lucide-react-native/icons/file-badge';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ProtectedPolicyIssued = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={fileBadge} color={baseColors.gray_700} />
  </Drawing>
);
