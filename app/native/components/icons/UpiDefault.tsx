import {__iconData as letterI} from 'lucide-react-native/icons/letter-i';
import {__iconData as letterP} from 'lucide-react-native/icons/letter-p';
import {__iconData as letterU} from 'lucide-react-native/icons/letter-u';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const UpiDefault = (props: IconProps) => (
  <Drawing width={34} height={34} {...props}>
    <Tile round color={baseColors.gray_100} />
    <Glyph icon={letterU} color={baseColors.gray_700} stroke={3.2} x={8.85} size={5.6} />
    <Glyph icon={letterP} color={baseColors.gray_700} stroke={3.2} x={13.85} size={5.6} />
    <Glyph icon={letterI} color={baseColors.gray_700} stroke={3.2} x={17.2} size={5.6} />
  </Drawing>
);
