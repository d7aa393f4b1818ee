/*
 * Draws two orange four-pointed sparkles in one path: a large one around (9.5, 13.5) and a small
 * one around (19.5, 4.5).
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const NewStar = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Outline
      d="M9.5 4.5q1.44 7.56 9 9q-7.56 1.44-9 9q-1.44-7.56-9-9q7.56-1.44 9-9zM19.5 0.2q0.69 3.61 4.3 4.3q-3.61 0.69-4.3 4.3q-0.69-3.61-4.3-4.3q3.61-0.69 4.3-4.3z"
      fill={baseColors.orange_600}
    />
  </Drawing>
);
