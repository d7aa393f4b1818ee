/*
 * An undo arrow glyph centred over a round pale gray tile; a passed width or height replaces the
 * default 44.
 */
import {__iconData as undo2} from 'lucide-react-native/icons/undo-2';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Return = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={undo2} color={baseColors.gray_600} size={13} />
  </Drawing>
);
