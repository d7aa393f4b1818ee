/*
 * Draws a trash can in two layers, coloured by stroke.
 */
import {G} from 'react-native-svg';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * The can and lid line keep full strength, while the handle and the two inner bars sit in a
 * half-opacity group; a new part's group decides how strong it looks.
 */
export const Delete = ({
  width = 20,
  height = 20,
  stroke = baseColors.gray_500,
  fill = 'none',
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 20 20">
    <Outline
      d="M4 5.4l.8 10.8A2 2 0 0 0 6.8 18h6.4a2 2 0 0 0 2-1.8L16 5.4M2.5 5.2h15"
      color={stroke}
      fill={fill}
      stroke={1.6}
    />
    <G opacity={0.5}>
      <Outline
        d="M7 5V3.8A1.8 1.8 0 0 1 8.8 2h2.4A1.8 1.8 0 0 1 13 3.8V5M8.3 9v5M11.7 9v5"
        color={stroke}
        fill={fill}
        stroke={1.6}
      />
    </G>
  </Drawing>
);
