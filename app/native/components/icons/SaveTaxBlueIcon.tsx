/*
 * A blue percent badge; all props go straight to `Drawing`, while the glyph colour stays fixed
 * here.
 */
import {__iconData as badgePercent} from 'lucide-react-native/icons/badge-percent';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const SaveTaxBlueIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={badgePercent} color={baseColors.blue_600} />
  </Drawing>
);
