/*
 * Draws lucide's building outline in fixed gray; the caller's props reach only Drawing, not the
 * glyph.
 */
import {__iconData as buildingComplex} from 'lucide-react-native/icons/building-complex';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const AboutAMC = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={buildingComplex} color={baseColors.gray_700} />
  </Drawing>
);
