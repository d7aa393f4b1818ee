/*
 * Draws a filled disc with an exclamation mark cut out of it, red_600 unless the caller passes
 * fill.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * The bar and dot run counter to the disc's direction, so they stay holes under either SVG fill
 * rule and the background shows through.
 */
export const ErrorSolid = ({width = 16, height = 16, fill = baseColors.red_600}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline
      d="M8 1a7 7 0 1 1 0 14a7 7 0 0 1 0-14zM7.2 4.7v3.9a.8.8 0 0 0 1.6 0V4.7a.8.8 0 0 0-1.6 0zM8 10.5a.9.9 0 1 0 0 1.8a.9.9 0 0 0 0-1.8z"
      fill={fill}
    />
  </Drawing>
);
