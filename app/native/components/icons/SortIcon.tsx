/*
 * Three centred bars of widths 12, 8 and 4, top to bottom; `stroke` is their colour.
 */
import {Drawing, type IconProps, Outline} from './Drawing';

export const SortIcon = ({
  width = 18,
  height = 18,
  stroke = 'black',
  fill = 'none',
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline d="M2 4h12M4 8h8M6 12h4" color={stroke} fill={fill} stroke={2} />
  </Drawing>
);
