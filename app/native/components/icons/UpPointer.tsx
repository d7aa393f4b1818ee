/*
 * An upward triangle with a rounded tip and a flat base. `fill` is split off for the shape alone.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const UpPointer = ({fill = baseColors.gray_100, ...props}: IconProps) => (
  <Drawing width={16} height={8} viewBox="0 0 16 8" {...props}>
    <Outline d="M0 8h16L9.4.8a2 2 0 0 0-2.8 0z" fill={fill} />
  </Drawing>
);
