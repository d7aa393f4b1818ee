import {__iconData as letterW} from 'lucide-react-native/icons/letter-w';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const WhatsappGreen = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.green_600} />
    <Glyph icon={letterW} color={baseColors.white} stroke={2.75} size={12} />
  </Drawing>
);
