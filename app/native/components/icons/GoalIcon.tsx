/*
 * Draws a flag above a mountain in one colour. Callers can change that colour but not the size,
 * fixed at 20.
 */
import {Drawing, Outline} from './Drawing';

/**
 * The zigzag band runs against the mountain's direction, which leaves it as a gap.
 */
export const GoalIcon = ({color = '#67B7D1'}: {color?: string}) => (
  <Drawing width={20} height={20} viewBox="0 0 20 20">
    <Outline d="M9.4 1.3a.6.6 0 0 1 1.2 0v.3l3.6 1.25a.5.5 0 0 1 0 .95L10.6 5.05v2.1H9.4z" fill={color} />
    <Outline
      d="M10 7.6l8.5 10.1a.6.6 0 0 1-.5 1H2a.6.6 0 0 1-.5-1zM6.9 12.9 5.9 14.1l2.1 1.5 2-1.3 2 1.3 2.1-1.5-1-1.2-1.2.9L10 12.6l-1.9 1.2z"
      fill={color}
    />
  </Drawing>
);
