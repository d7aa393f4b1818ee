/*
 * Three circles of radius 1 in a row, centred at x 5, 12 and 19; white unless `color` is given.
 */
import {Drawing, Outline} from './Drawing';

export const ThreeDot = ({width = 24, height = 24, color = 'white'}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 24">
    <Outline
      d="M6 12a1 1 0 1 1-2 0 1 1 0 0 1 2 0zM13 12a1 1 0 1 1-2 0 1 1 0 0 1 2 0zM20 12a1 1 0 1 1-2 0 1 1 0 0 1 2 0z"
      color={color}
      stroke={2}
    />
  </Drawing>
);
