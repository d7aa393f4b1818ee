/*
 * Draws a white cross with rounded tips on a red disc.
 */
import {Drawing, Outline, Tile} from './Drawing';

/**
 * It takes no props, and its coordinates assume 18 units each way, centred on (9, 9).
 */
export const RedWithWhiteCross = () => (
  <Drawing width={18} height={18} viewBox={undefined}>
    <Tile round color="#DC3D43" x={9} y={9} size={18} />
    <Outline
      d="M10.13 9L12.77 11.63A0.8 0.8 0 0 1 11.63 12.77L9 10.13L6.37 12.77A0.8 0.8 0 0 1 5.23 11.63L7.87 9L5.23 6.37A0.8 0.8 0 0 1 6.37 5.23L9 7.87L11.63 5.23A0.8 0.8 0 0 1 12.77 6.37z"
      fill="white"
    />
  </Drawing>
);
