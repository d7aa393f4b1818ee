/*
 * Draws a white paper-plane outline at a fixed 20 by 20, taking no props.
 */
import {Drawing, Outline} from './Drawing';

export const Arrow = () => (
  <Drawing width={20} height={20} viewBox="0 0 20 20">
    <Outline d="M2.5 9.17 18.33 1.67 10.83 17.5 9.17 10.83z" color="white" stroke={1.83333} />
  </Drawing>
);
