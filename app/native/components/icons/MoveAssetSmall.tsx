/*
 * Draws the compact move picture: a white disc with layers, an arrow, and an orange disc with a
 * white mark.
 */
import {__iconData as layers} from 'lucide-react-native/icons/layers';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Outline, Tile} from './Drawing';

/**
 * Positions belong to the 104 by 56 viewBox: the discs cover 2 to 42 and 62 to 102, and the arrow
 * fits between them from 47 to 56.5. Overriding viewBox through props would break that layout.
 */
export const MoveAssetSmall = (props: IconProps) => (
  <Drawing width={104} height={56} viewBox="0 0 104 56" {...props}>
    <Tile round color={baseColors.white} x={22} y={28} size={40} />
    <Glyph icon={layers} color={baseColors.gray_600} x={22} y={28} size={21} />
    <Outline d="M47 28h9M52.5 24l4 4-4 4" color={baseColors.gray_500} stroke={2} />
    <Tile round color={baseColors.orange_600} x={82} y={28} size={40} />
    <Outline
      d="M75.6 18h2.8a1.1 1.1 0 0 1 1.1 1.1v17.8a1.1 1.1 0 0 1-1.1 1.1h-2.8a1.1 1.1 0 0 1-1.1-1.1v-17.8a1.1 1.1 0 0 1 1.1-1.1zM81 27.5v-3.61a5.89 5.89 0 0 1 5.89-5.89h3.61v3.61a5.89 5.89 0 0 1-5.89 5.89zM81 28.5v3.61a5.89 5.89 0 0 0 5.89 5.89h3.61v-3.61a5.89 5.89 0 0 0-5.89-5.89z"
      fill={baseColors.white}
    />
  </Drawing>
);
