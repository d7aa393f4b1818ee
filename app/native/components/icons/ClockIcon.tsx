/*
 * Draws a clock face: a white disc, then the hands, then the ring last so that it covers the
 * disc's edge.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const ClockIcon = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Tile round color={baseColors.white} />
    <Outline d="M12 6.5V12l3.7 2.3" color={baseColors.gray_700} stroke={2.6} />
    <Outline
      d="M2.8 12a9.2 9.2 0 1 0 18.4 0a9.2 9.2 0 1 0-18.4 0z"
      color={baseColors.gray_700}
      stroke={2.1}
    />
  </Drawing>
);
