/*
 * Draws a close cross as one filled shape, so its colour comes from fill and its bar thickness is
 * part of the path.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * Props other than width, height and fill are ignored.
 */
export const InputClose = ({width = 20, height = 20, fill = baseColors.gray_800}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 20 20">
    <Outline
      d="M9.41 10L15.81 16.39A1 1 0 0 1 14.39 17.81L8 11.41L1.61 17.81A1 1 0 0 1 0.19 16.39L6.59 10L0.19 3.61A1 1 0 0 1 1.61 2.19L8 8.59L14.39 2.19A1 1 0 0 1 15.81 3.61z"
      fill={fill}
    />
  </Drawing>
);
