/*
 * Draws a single vertical gray_400 line, centred at x 11 in a 22-wide viewBox.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const LineScale = (props: IconProps) => (
  <Drawing width={22} height={20} viewBox="0 0 22 20" {...props}>
    <Outline d="M11 1.5v17" color={baseColors.gray_400} stroke={2} />
  </Drawing>
);
