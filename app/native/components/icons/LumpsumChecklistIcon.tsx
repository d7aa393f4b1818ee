/*
 * Draws a banknote with a second note tilted behind it, a central coin and two side dots.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * The fill prop colours inside the main shapes, while lines stay gray_600. Other props besides
 * width and height are dropped.
 */
export const LumpsumChecklistIcon = ({width = 22, height = 26, fill = 'none'}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 22 20">
    <Outline
      d="M3 6.8 14.7 1.2a2 2 0 0 1 2.7 1l1.9 4.5M3.5 7h15A2.5 2.5 0 0 1 21 9.5v7a2.5 2.5 0 0 1-2.5 2.5h-15A2.5 2.5 0 0 1 1 16.5v-7A2.5 2.5 0 0 1 3.5 7zM11 10.6a2.4 2.4 0 1 1 0 4.8a2.4 2.4 0 0 1 0-4.8z"
      color={baseColors.gray_600}
      fill={fill}
      stroke={1.6}
    />
    <Outline d="M4.8 13h.01M17.2 13h.01" color={baseColors.gray_600} stroke={1.8} />
  </Drawing>
);
