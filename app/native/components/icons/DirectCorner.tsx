/*
 * Draws an orange band across the top right corner of a 64-unit square, with the word DIRECT along
 * it in white.
 */
import {__iconData as letterC} from 'lucide-react-native/icons/letter-c';
import {__iconData as letterD} from 'lucide-react-native/icons/letter-d';
import {__iconData as letterE} from 'lucide-react-native/icons/letter-e';
import {__iconData as letterI} from 'lucide-react-native/icons/letter-i';
import {__iconData as letterR} from 'lucide-react-native/icons/letter-r';
import {__iconData as letterT} from 'lucide-react-native/icons/letter-t';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Outline} from './Drawing';

export const DirectCorner = (props: IconProps) => (
  <Drawing width={64} height={64} viewBox="0 0 64 64" {...props}>
    <Outline d="M14 0h25l25 25v25z" fill={baseColors.orange_600} />
    <Glyph icon={letterD} color={baseColors.white} stroke={3} turn={45} x={35.1} y={8.6} size={7.6} />
    <Glyph icon={letterI} color={baseColors.white} stroke={3} turn={45} x={38.42} y={11.92} size={7.6} />
    <Glyph icon={letterR} color={baseColors.white} stroke={3} turn={45} x={41.74} y={15.24} size={7.6} />
    <Glyph icon={letterE} color={baseColors.white} stroke={3} turn={45} x={46.29} y={19.79} size={7.6} />
    <Glyph icon={letterC} color={baseColors.white} stroke={3} turn={45} x={50.89} y={24.39} size={7.6} />
    <Glyph icon={letterT} color={baseColors.white} stroke={3} turn={45} x={55.64} y={29.14} size={7.6} />
  </Drawing>
);
