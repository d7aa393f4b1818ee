/*
 * Draws a curled document with two text lines in gray_600; it reads just width and height, so
 * other props have no effect.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const PassbookStatementIcon = ({width = 24, height = 24}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 24 24">
    <Outline
      d="M7 16.5V6a2 2 0 0 0-4 0v2.5h4M5 4h13.5a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2v-1.5M11 9.5h5.5M11 13.5h5.5"
      color={baseColors.gray_600}
      stroke={1.5}
    />
  </Drawing>
);
