import {__iconData as letterW} from 'lucide-react-native/icons/letter-w';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Whatsapp = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.gray_200} />
    <Glyph icon={letterW} color={baseColors.gray_700} stroke={2.75} size={12} />
  </Drawing>
);
