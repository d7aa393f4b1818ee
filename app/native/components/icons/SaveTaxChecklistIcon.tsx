/*
 * A rounded box with a line above it and a four-pointed sparkle centred at (11, 13). `fill` paints
 * both shapes and defaults to none, while the gray outline is fixed; other props are ignored.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const SaveTaxChecklistIcon = ({width = 22, height = 22, fill = 'none'}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 22 22">
    <Outline
      d="M4.5 2h13M4.5 5h13A3.5 3.5 0 0 1 21 8.5v9a3.5 3.5 0 0 1-3.5 3.5h-13A3.5 3.5 0 0 1 1 17.5v-9A3.5 3.5 0 0 1 4.5 5z"
      color={baseColors.gray_600}
      fill={fill}
      stroke={1.6}
    />
    <Outline
      d="M11 9.6q0.54 2.86 3.4 3.4q-2.86 0.54 -3.4 3.4q-0.54 -2.86 -3.4 -3.4q2.86 -0.54 3.4 -3.4z"
      color={baseColors.gray_600}
      fill={fill}
      stroke={1.8}
    />
  </Drawing>
);
