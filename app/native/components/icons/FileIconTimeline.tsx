/*
 * Draws a page with a pen on a round gray_100 tile, sharing its size, colours and stroke with
 * GrowWealthTimeline.
 */
import {__iconData as filePenLine} from 'lucide-react-native/icons/file-pen-line';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const FileIconTimeline = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={filePenLine} color={baseColors.gray_600} stroke={1.9} size={14} />
  </Drawing>
);
