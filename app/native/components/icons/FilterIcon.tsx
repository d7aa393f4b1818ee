/*
 * Draws a funnel outline, black by default. The stroke prop is a colour; the line width is fixed
 * at 2.
 */
import {Drawing, type IconProps, Outline} from './Drawing';

export const FilterIcon = ({
  width = 18,
  height = 18,
  stroke = 'black',
  fill = 'none',
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline d="M2 3h12L9.6 8.2v3.8L6.4 13.5V8.2z" color={stroke} fill={fill} stroke={2} />
  </Drawing>
);
