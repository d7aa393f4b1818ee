/*
 * A white percent sign on a solid green badge. The badge must be drawn first, since its fill would
 * otherwise cover the percent sign.
 */
import {__iconData as badge} from 'lucide-react-native/icons/badge';
import {__iconData as percent} from 'lucide-react-native/icons/percent';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const VoiceTaxOptimise = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={badge} color={baseColors.green_600} fill={baseColors.green_600} size={25} />
    <Glyph icon={percent} color={baseColors.white} stroke={3.2} size={10.5} />
  </Drawing>
);
