/*
 * A calendar whose outline stops short at the lower right, leaving room for two opposite arrows.
 * Prop types are inferred from the defaults, so width and height must be numbers.
 */
import {Drawing, Outline} from './Drawing';

export const StpIcon = ({width = 24, height = 25, stroke = '#63605F', strokeWidth = 1.6}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 25">
    <Outline
      d="M9.5 21H6a2.5 2.5 0 0 1-2.5-2.5V7A2.5 2.5 0 0 1 6 4.5h12A2.5 2.5 0 0 1 20.5 7v4.5M3.5 9.5h17M8 2.5v4M16 2.5v4"
      color={stroke}
      stroke={strokeWidth}
    />
    <Outline d="M12.5 16.5h8.5l-2.5-2.5" color={stroke} stroke={strokeWidth} />
    <Outline d="M21 19.5h-8.5l2.5 2.5" color={stroke} stroke={strokeWidth} />
  </Drawing>
);
