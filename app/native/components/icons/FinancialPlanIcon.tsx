/*
 * Draws a white clipboard list on a round orange_600 tile at 48 by 48, with the glyph painted
 * after the tile.
 */
import {__iconData as clipboardList} from 'lucide-react-native/icons/clipboard-list';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const FinancialPlanIcon = (props: IconProps) => (
  <Drawing width={48} height={48} {...props}>
    <Tile round color={baseColors.orange_600} />
    <Glyph icon={clipboardList} color={baseColors.white} size={13} />
  </Drawing>
);
