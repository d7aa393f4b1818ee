/*
 * Draws a right chevron on a 12-unit grid, its default gray a literal, not a palette entry.
 */
import {Drawing, type IconProps, Outline} from './Drawing';

export const ChevronRight = ({width = 16, height = 16, fill = '#575757'}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 12 12">
    <Outline d="M4.5 2.25 8.25 6 4.5 9.75" color={fill} stroke={1.1} />
  </Drawing>
);
