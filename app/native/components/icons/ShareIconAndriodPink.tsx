/*
 * A pink share glyph of linked nodes; props size the drawing but do not reach the glyph's colour.
 */
import {__iconData as share2} from 'lucide-react-native/icons/share-2';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const ShareIconAndriodPink = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={share2} color={baseColors.brilliant_rose} />
  </Drawing>
);
