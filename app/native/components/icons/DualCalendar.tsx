/*
 * Draws a calendar with a tick at its lower right.
 */
import {G} from 'react-native-svg';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * The frame stops at (21, 13) and (12, 21), leaving that corner open for the tick, which is drawn
 * at half opacity in the same stroke colour.
 */
export const DualCalendar = ({
  width = 24,
  height = 24,
  stroke = baseColors.blue_600,
}: IconProps & {stroke?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 24 24">
    <Outline
      d="M21 13V6.5A2.5 2.5 0 0 0 18.5 4h-13A2.5 2.5 0 0 0 3 6.5v12A2.5 2.5 0 0 0 5.5 21H12M8 2v4M16 2v4M3 9.5h18"
      color={stroke}
      stroke={2}
    />
    <G opacity={0.5}>
      <Outline d="M15.5 18.8l2.2 2.2 4.3-4.4" color={stroke} stroke={2} />
    </G>
  </Drawing>
);
