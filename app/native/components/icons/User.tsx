/*
 * A solid gray head and shoulders. The path extends past 16, so it relies on `Drawing`'s default
 * viewBox, not the rendered size.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const User = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Outline
      d="M7.25 7.5a4.75 4.75 0 1 0 9.5 0a4.75 4.75 0 1 0-9.5 0zM3 21.2c0-4.5 4-7 9-7s9 2.5 9 7c0 .7-.5 1.3-1.3 1.3H4.3c-.8 0-1.3-.6-1.3-1.3z"
      fill={baseColors.gray_500}
    />
  </Drawing>
);
