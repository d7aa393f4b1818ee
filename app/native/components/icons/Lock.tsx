/*
 * Draws a padlock outline, white by default, so it needs a darker background. The stroke prop sets
 * colour; line width is 1.4.
 */
import {Drawing, type IconProps, Outline} from './Drawing';

export const Lock = ({width = 16, height = 16, stroke = '#FFF'}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 16 16">
    <Outline
      d="M5 7V5a3 3 0 0 1 6 0v2M4.6 7h6.8A1.6 1.6 0 0 1 13 8.6v3.8a1.6 1.6 0 0 1-1.6 1.6H4.6A1.6 1.6 0 0 1 3 12.4V8.6A1.6 1.6 0 0 1 4.6 7z"
      color={stroke}
      stroke={1.4}
    />
  </Drawing>
);
