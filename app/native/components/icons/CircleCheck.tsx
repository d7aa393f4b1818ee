/*
 * Draws a tick inside a ring, both coloured by stroke.
 */
import {G} from 'react-native-svg';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * The opacity prop fades the ring alone, because the tick sits outside the group; at the default
 * 0.5 the tick stands out against it.
 */
export const CircleCheck = ({
  width = 18,
  height = 18,
  stroke = baseColors.gray_800,
  fill = 'none',
  opacity = 0.5,
}: IconProps & {stroke?: string; opacity?: number}) => (
  <Drawing width={width} height={height} viewBox="0 0 18 18">
    <G opacity={opacity}>
      <Outline d="M9 1.5a7.5 7.5 0 1 1 0 15a7.5 7.5 0 0 1 0-15z" color={stroke} fill={fill} stroke={1.6} />
    </G>
    <Outline d="M5.9 9.2 8.1 11.4 12.2 6.9" color={stroke} fill={fill} stroke={1.6} />
  </Drawing>
);
