/*
 * Draws two white stacked layers on a neutral gray_500 tile, with the same glyph size and stroke
 * as PlanCoreMF.
 */
import {__iconData as layers2} from 'lucide-react-native/icons/layers-2';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanDefault = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.gray_500} />
    <Glyph icon={layers2} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
