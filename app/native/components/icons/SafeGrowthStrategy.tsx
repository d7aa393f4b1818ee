/*
 * A blue check-marked shield over a tile that is not marked `round`, unlike many sibling icons; 32
 * by 32 unless props override it.
 */
import {__iconData as shieldCheck} from 'lucide-react-native/icons/shield-check';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const SafeGrowthStrategy = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.safe_growth_card_start} />
    <Glyph icon={shieldCheck} color={baseColors.blue_600} stroke={2.6} size={15.5} />
  </Drawing>
);
