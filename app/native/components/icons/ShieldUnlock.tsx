/*
 * An open padlock, not a shield, in dark green on a round light green tile. The 40 by 40 size
 * yields to props.
 */
import {__iconData as lockKeyholeOpen} from 'lucide-react-native/icons/lock-keyhole-open';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const ShieldUnlock = (props: IconProps) => (
  <Drawing width={40} height={40} {...props}>
    <Tile round color={baseColors.green_200} />
    <Glyph icon={lockKeyholeOpen} color={baseColors.green_700} stroke={1.9} size={14} />
  </Drawing>
);
