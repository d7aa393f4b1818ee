/*
 * A plain letter T in gray on a round gray tile, not a logo; 32 by 32 by default, overridable
 * through props.
 */
import {__iconData as letterT} from 'lucide-react-native/icons/letter-t';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Twitter = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.gray_200} />
    <Glyph icon={letterT} color={baseColors.gray_700} stroke={2.75} size={12} />
  </Drawing>
);
