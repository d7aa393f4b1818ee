/*
 * Draws the bar-and-two-petals mark in flat gray_600. It is KovantraLogo's mark moved 3 units
 * right, so x 2.1 becomes 5.1, joined into one path.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const KovantraGrey = (props: IconProps) => (
  <Drawing {...props}>
    <Outline
      d="M5.1 2h2.8a1.1 1.1 0 0 1 1.1 1.1v17.8a1.1 1.1 0 0 1-1.1 1.1h-2.8a1.1 1.1 0 0 1-1.1-1.1v-17.8a1.1 1.1 0 0 1 1.1-1.1zM10.5 11.5v-3.61a5.89 5.89 0 0 1 5.89-5.89h3.61v3.61a5.89 5.89 0 0 1-5.89 5.89zM10.5 12.5v3.61a5.89 5.89 0 0 0 5.89 5.89h3.61v-3.61a5.89 5.89 0 0 0-5.89-5.89z"
      fill={baseColors.gray_600}
    />
  </Drawing>
);
