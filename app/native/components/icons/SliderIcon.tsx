/*
 * Three vertical gray bars; path coordinates follow `Drawing`'s default viewBox, not the 16 size.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const SliderIcon = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Outline d="M7 7v10M12 7v10M17 7v10" color={baseColors.gray_500} stroke={2.1} />
  </Drawing>
);
