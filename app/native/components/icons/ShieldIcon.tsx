/*
 * A plain gray shield on a round pale gray tile, defaulting to 44 square; passed props take
 * precedence over that.
 */
import {__iconData as shield} from 'lucide-react-native/icons/shield';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const ShieldIcon = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={shield} color={baseColors.gray_600} size={13} />
  </Drawing>
);
