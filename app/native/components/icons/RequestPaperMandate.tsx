/*
 * A file-down glyph on a round pale gray tile, 44 by 44 unless the caller's props, spread last,
 * override it.
 */
import {__iconData as fileDown} from 'lucide-react-native/icons/file-down';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const RequestPaperMandate = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={fileDown} color={baseColors.gray_600} size={13} />
  </Drawing>
);
