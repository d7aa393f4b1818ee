/*
 * Draws a cheque with a curled left edge, a text line and a signature squiggle; only width and
 * height are read from the props.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ChequeIcon = ({width = 24, height = 24}: IconProps) => (
  <Drawing width={width} height={height} viewBox="0 0 24 24">
    <Outline
      d="M6.5 16.5V7a2 2 0 0 0-4 0v2.2h4M4.5 5h15a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2v-.5M10 10h7M12.5 15c.8-1.6 1.8-1.6 2 0s1.4 1.4 3.5-.4"
      color={baseColors.gray_600}
      stroke={1.5}
    />
  </Drawing>
);
