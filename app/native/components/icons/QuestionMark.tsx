/*
 * Draws a question mark inside a ring, white by default. The dot is a 0.01-long stroke, and the
 * default fill of none leaves the ring open.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const QuestionMark = ({
  width = 20,
  height = 20,
  stroke = baseColors.white,
  fill = 'none',
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 20 20">
    <Outline
      d="M10 2a8 8 0 1 1 0 16a8 8 0 0 1 0-16zM7.8 7.7a2.25 2.25 0 0 1 4.4.7c0 1.5-2.2 1.9-2.2 3.1M10 14h.01"
      color={stroke}
      fill={fill}
      stroke={1.5}
    />
  </Drawing>
);
