/*
 * Draws a clipboard with two rows, each a dot and a line. The dots are strokes just 0.01 long, and
 * stroke takes a colour, while the line width stays 1.6.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ProtectDocument = ({
  width = 19,
  height = 22,
  stroke = baseColors.gray_700,
  fill = 'none',
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 24">
    <Outline
      d="M9 4.8H7.2a2 2 0 0 0-2 2v12a2 2 0 0 0 2 2h9.6a2 2 0 0 0 2-2v-12a2 2 0 0 0-2-2H15M10 3.2h4a1 1 0 0 1 1 1v1.3a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1V4.2a1 1 0 0 1 1-1zM9 11h.01M9 15.5h.01M12 11h3.5M12 15.5h3.5"
      color={stroke}
      fill={fill}
      stroke={1.6}
    />
  </Drawing>
);
