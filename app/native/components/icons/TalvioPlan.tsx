/*
 * A white gem outline on a round blue tile, with a default size of 32 that passed props can
 * override.
 */
import {__iconData as gem} from 'lucide-react-native/icons/gem';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const TalvioPlan = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.blue_600} />
    <Glyph icon={gem} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
