/*
 * An orange hand-drawn style underline that sweeps right to x 110, then doubles back to end at x
 * 34.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const UnderlineScrambled = (props: IconProps) => (
  <Drawing width={112} height={10} viewBox="0 0 112 10" {...props}>
    <Outline d="M2 5.5C34 1.8 76 1.2 110 3.2C82 3.4 52 4.8 34 8" color={baseColors.orange_600} stroke={1.8} />
  </Drawing>
);
