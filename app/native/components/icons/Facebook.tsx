/*
 * Draws a plain letter F in gray_700 on a round gray_200 tile, built from a lucide letter glyph
 * and not brand artwork.
 */
import {__iconData as letterF} from 'lucide-react-native/icons/letter-f';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const Facebook = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.gray_200} />
    <Glyph icon={letterF} color={baseColors.gray_700} stroke={2.75} size={12} />
  </Drawing>
);
