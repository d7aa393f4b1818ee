/*
 * Draws the white bar-and-two-petals mark on a round orange_600 tile.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

/**
 * The path is KovantraGrey's mark at 0.6 scale: its height of 20 becomes 12 and its 5.89 radii
 * become 3.53.
 */
export const KovantraAvatar = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile round color={baseColors.orange_600} />
    <Outline
      d="M7.96 6h1.68a0.66 0.66 0 0 1 0.66 0.66v10.68a0.66 0.66 0 0 1-0.66 0.66h-1.68a0.66 0.66 0 0 1-0.66-0.66v-10.68a0.66 0.66 0 0 1 0.66-0.66zM11.2 11.7v-2.17a3.53 3.53 0 0 1 3.53-3.53h2.17v2.17a3.53 3.53 0 0 1-3.53 3.53zM11.2 12.3v2.17a3.53 3.53 0 0 0 3.53 3.53h2.17v-2.17a3.53 3.53 0 0 0-3.53-3.53z"
      fill={baseColors.white}
    />
  </Drawing>
);
