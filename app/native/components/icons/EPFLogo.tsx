/*
 * Draws the letters E, P and F side by side on a gray round disc.
 */
import {__iconData as letterE} from 'lucide-react-native/icons/letter-e';
import {__iconData as letterF} from 'lucide-react-native/icons/letter-f';
import {__iconData as letterP} from 'lucide-react-native/icons/letter-p';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

/**
 * Letter centres are 4.6 units apart around 12.2: 7.6, 12.2 and 16.8. Keep that step when changing
 * the size of 5.6, or the letters crowd.
 */
export const EPFLogo = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_200} />
    <Glyph icon={letterE} color={baseColors.gray_700} stroke={3.2} x={7.6} size={5.6} />
    <Glyph icon={letterP} color={baseColors.gray_700} stroke={3.2} x={12.2} size={5.6} />
    <Glyph icon={letterF} color={baseColors.gray_700} stroke={3.2} x={16.8} size={5.6} />
  </Drawing>
);
