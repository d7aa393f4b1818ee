/*
 * Draws a white play triangle on a black_60 disc at 28 by 28; its path is separate from
 * PlayButton's.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const PlayIcon = (props: IconProps) => (
  <Drawing width={28} height={28} {...props}>
    <Tile round color={baseColors.black_60} />
    <Outline
      d="M9 7.4v9.2c0 .9 1 1.4 1.7.9l6.7-4.6a1.1 1.1 0 0 0 0-1.8L10.7 6.5C10 6 9 6.5 9 7.4z"
      fill={baseColors.white}
    />
  </Drawing>
);
