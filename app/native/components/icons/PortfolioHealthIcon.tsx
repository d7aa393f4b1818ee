/*
 * Draws a rounded square split by a pulse line. The line is a gap between two filled halves, kept
 * 3.6 units high by matching their zigzag edges.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const PortfolioHealthIcon = ({
  width = 32,
  height = 32,
  color = baseColors.white,
}: IconProps & {color?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 32 32">
    <Outline d="M2 8a6 6 0 0 1 6-6h16a6 6 0 0 1 6 6v6.7h-8.5l-3 6.5-5.5-14-3.5 7.5H2z" fill={color} />
    <Outline d="M2 18.3h7.5l3.5-7.5 5.5 14 3-6.5H30V24a6 6 0 0 1-6 6H8a6 6 0 0 1-6-6z" fill={color} />
  </Drawing>
);
