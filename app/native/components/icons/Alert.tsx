/*
 * Draws a rounded warning triangle with an exclamation mark; the mark's dot is a 0.01-unit line
 * that gets its size from the stroke.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const Alert = ({width = 16, height = 16, fill = baseColors.gray_500}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline
      d="M6.9 2.6 1.5 12a1.25 1.25 0 0 0 1.1 1.9h10.8a1.25 1.25 0 0 0 1.1-1.9L9.1 2.6a1.25 1.25 0 0 0-2.2 0zM8 6v3.2M8 11.4h.01"
      color={fill}
      stroke={1.4}
    />
  </Drawing>
);
