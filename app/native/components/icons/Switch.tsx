/*
 * Gray arrows pointing left and right, drawn without a tile; size comes from props or from
 * `Drawing`.
 */
import {__iconData as arrowLeftRight} from 'lucide-react-native/icons/arrow-left-right';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Switch = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={arrowLeftRight} color={baseColors.gray_700} />
  </Drawing>
);
