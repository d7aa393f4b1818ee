/*
 * Draws an orange play triangle with rounded corners on a white disc, 48 by 48 unless the caller's
 * props change it.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const PlayButton = (props: IconProps) => (
  <Drawing width={48} height={48} {...props}>
    <Tile round color={baseColors.white} />
    <Outline
      d="M9.6 7.9v8.2c0 .8.9 1.3 1.6.8l6-4.1a1 1 0 0 0 0-1.6l-6-4.1c-.7-.5-1.6 0-1.6.8z"
      fill={baseColors.orange_600}
    />
  </Drawing>
);
