/*
 * Draws one horizontal line from x 2 to 14. The stroke prop is its colour; thickness stays 1.8.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const MinusIcon = ({
  width = 16,
  height = 16,
  stroke = baseColors.gray_500,
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline d="M2 8h12" color={stroke} stroke={1.8} />
  </Drawing>
);
