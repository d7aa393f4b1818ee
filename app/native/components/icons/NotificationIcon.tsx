/*
 * Draws a bell outline whose colour comes from the fill prop, white by default; apart from width,
 * height and fill, props passed in are ignored.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const NotificationIcon = ({width = 20, height = 20, fill = baseColors.white}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 20 20">
    <Outline
      d="M3.8 14.3c1.2-1 1.7-2.3 1.7-5a4.5 4.5 0 0 1 9 0c0 2.7.5 4 1.7 5zM8.2 17a2.1 2.1 0 0 0 3.6 0"
      color={fill}
      stroke={1.5}
    />
  </Drawing>
);
