/*
 * A calendar with its lower right left open for a slot and a downward arrow leaving it. One
 * `stroke` and `strokeWidth` pair styles all three paths, keeping them visually uniform.
 */
import {Drawing, Outline} from './Drawing';

export const SwpIcon = ({width = 24, height = 25, stroke = '#63605F', strokeWidth = 1.6}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 25">
    <Outline
      d="M9.5 21H6a2.5 2.5 0 0 1-2.5-2.5V7A2.5 2.5 0 0 1 6 4.5h12A2.5 2.5 0 0 1 20.5 7v4.5M3.5 9.5h17M8 2.5v4M16 2.5v4"
      color={stroke}
      stroke={strokeWidth}
    />
    <Outline d="M13.5 18.5h-1v-4h8.5v4h-1" color={stroke} stroke={strokeWidth} />
    <Outline d="M16.75 16.5v6M14.75 20.5l2 2 2-2" color={stroke} stroke={strokeWidth} />
  </Drawing>
);
