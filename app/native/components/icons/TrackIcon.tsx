/*
 * An archive box with a plus at its lower right, all in one path, so `fill` and `stroke` apply to
 * every part at once.
 */
import {Drawing, Outline} from './Drawing';

export const TrackIcon = ({
  width = 24,
  height = 25,
  fill = 'none',
  stroke = '#63605F',
  strokeWidth = 1.6,
}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 25">
    <Outline
      d="M4.5 9v9.5a2 2 0 0 0 2 2h6M19.5 9v3.5M4 4.5h16a1 1 0 0 1 1 1V8a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V5.5a1 1 0 0 1 1-1zM10 12.5h4M18.5 15.5v6M15.5 18.5h6"
      color={stroke}
      fill={fill}
      stroke={strokeWidth}
    />
  </Drawing>
);
