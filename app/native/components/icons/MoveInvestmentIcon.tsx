/*
 * Draws four arrows pointing outwards from a gap around (11, 11); the stroke prop is their colour,
 * while the line width stays 1.6.
 */
import {Drawing, Outline} from './Drawing';

export const MoveInvestmentIcon = ({width = 22, height = 22, stroke = '#4B4949'}) => (
  <Drawing width={width} height={height} viewBox="0 0 22 22">
    <Outline
      d="M11 8V1.5M8.2 4.3 11 1.5l2.8 2.8M11 14v6.5M8.2 17.7l2.8 2.8 2.8-2.8M8 11H1.5M4.3 8.2 1.5 11l2.8 2.8M14 11h6.5M17.7 8.2l2.8 2.8-2.8 2.8"
      color={stroke}
      stroke={1.6}
    />
  </Drawing>
);
