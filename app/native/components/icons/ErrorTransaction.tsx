/*
 * Draws a white cross on a filled red octagon with rounded corners. The octagon must stay first,
 * because later shapes paint over earlier ones and would hide the cross.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const ErrorTransaction = (props: IconProps) => (
  <Drawing width={16} height={16} {...props}>
    <Outline
      d="M8 1.5h8a2 2 0 0 1 1.4.6l4.5 4.5A2 2 0 0 1 22.5 8v8a2 2 0 0 1-.6 1.4l-4.5 4.5a2 2 0 0 1-1.4.6H8a2 2 0 0 1-1.4-.6l-4.5-4.5A2 2 0 0 1 1.5 16V8a2 2 0 0 1 .6-1.4l4.5-4.5A2 2 0 0 1 8 1.5z"
      fill={baseColors.red_600}
    />
    <Outline d="M8.5 8.5l7 7M15.5 8.5l-7 7" color={baseColors.white} stroke={2.6} />
  </Drawing>
);
