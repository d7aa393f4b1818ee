/*
 * A wide orange curve rising to an arrowhead at the right. Props come after `viewBox`, so they can
 * override it too.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const TrendingVector = (props: IconProps) => (
  <Drawing width={104} height={12} viewBox="0 0 104 12" {...props}>
    <Outline
      d="M2 9.5C34 10.6 68 8.6 100 3M92.5 1.6L100.5 2.9L95.6 9.4"
      color={baseColors.orange_600}
      stroke={2}
    />
  </Drawing>
);
