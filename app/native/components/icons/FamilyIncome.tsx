/*
 * Draws a waving banknote whose wavy border is fainter than the coin and side marks within it.
 */
import {G} from 'react-native-svg';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * Here stroke is a colour, handed to Outline as color, while Outline's own stroke is the line
 * width. The half opacity covers just the border inside G.
 */
export const FamilyIncome = ({
  width = 20,
  height = 16,
  stroke = baseColors.gray_500,
  fill = 'none',
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 20 16">
    <G opacity={0.5}>
      <Outline
        d="M1.2 3c3.2-1.8 5.9-1.1 8.8 0s5.6 1.8 8.8 0v10c-3.2 1.8-5.9 1.1-8.8 0s-5.6-1.8-8.8 0z"
        color={stroke}
        fill={fill}
        stroke={1.6}
      />
    </G>
    <Outline
      d="M10 5.7a2.3 2.3 0 1 1 0 4.6a2.3 2.3 0 0 1 0-4.6zM4.7 7v2M15.3 7v2"
      color={stroke}
      fill={fill}
      stroke={1.6}
    />
  </Drawing>
);
