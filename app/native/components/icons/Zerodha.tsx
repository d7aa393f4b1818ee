import {__iconData as letterZ} from 'lucide-react-native/icons/letter-z';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Zerodha = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_200} />
    <Glyph icon={letterZ} color={baseColors.gray_700} stroke={2.75} size={12} />
  </Drawing>
);
