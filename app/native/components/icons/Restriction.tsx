/*
 * A circle of radius 6 crossed by a diagonal. `stroke` is the line colour, and props other than
 * size and `stroke` are dropped.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const Restriction = ({
  width = 16,
  height = 16,
  stroke = baseColors.gray_500,
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline d="M8 2a6 6 0 1 1 0 12a6 6 0 0 1 0-12zM12.2 3.8l-8.4 8.4" color={stroke} stroke={1.33333} />
  </Drawing>
);
