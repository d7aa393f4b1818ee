/*
 * Two opposite arrows with half heads, the upper pointing right and the lower left; `stroke` and
 * `strokeWidth` style both.
 */
import {Drawing, Outline} from './Drawing';

export const SwitchIcon = ({width = 24, height = 25, stroke = '#63605F', strokeWidth = 1.6}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 25">
    <Outline d="M3.5 9.5h17L15.5 4.5" color={stroke} stroke={strokeWidth} />
    <Outline d="M20.5 15.5h-17l5 5" color={stroke} stroke={strokeWidth} />
  </Drawing>
);
