/*
 * Draws a solid crown in the required fill; the viewBox starting at y 1 lifts it one unit.
 */
import {Drawing, Outline} from './Drawing';

export const CrownIcon = ({fill}: {fill: string}) => (
  <Drawing width={16} height={16} viewBox="0 1 16 16">
    <Outline d="M2 4.2 5.2 6.8 8 3l2.8 3.8L14 4.2 12.9 10.3H3.1zM3.1 11.6h9.8V13H3.1z" fill={fill} />
  </Drawing>
);
