/*
 * A check mark drawn as one open line; `fill` is used as its stroke colour, blue by default.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const Tick = ({width = 16, height = 16, fill = baseColors.blue_600}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline d="M3 8.4l3.4 3.4L13 5" color={fill} stroke={2} />
  </Drawing>
);
