/*
 * Draws the full logo: a coloured mark on the left, then the name as gray_900 strokes. The mark
 * needs two paths because its upper petal has a different fill from the bar and lower petal.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * Width and viewBox come before the spread, so callers can replace both; no default height is
 * passed.
 */
export const KovantraLogo = (props: IconProps) => (
  <Drawing width={116} viewBox="0 0 116.1 24" {...props}>
    <Outline
      d="M2.1 2h2.8a1.1 1.1 0 0 1 1.1 1.1v17.8a1.1 1.1 0 0 1-1.1 1.1h-2.8a1.1 1.1 0 0 1-1.1-1.1v-17.8a1.1 1.1 0 0 1 1.1-1.1zM7.5 12.5v3.61a5.89 5.89 0 0 0 5.89 5.89h3.61v-3.61a5.89 5.89 0 0 0-5.89-5.89z"
      fill={baseColors.orange_600}
    />
    <Outline
      d="M7.5 11.5v-3.61a5.89 5.89 0 0 1 5.89-5.89h3.61v3.61a5.89 5.89 0 0 1-5.89 5.89z"
      fill={baseColors.yellow_orange}
    />
    <Outline
      d="M23.3 5.6V20M31.9 5.6L23.3 14.6M26.6 11.2L32.5 20M35.4 15a5 5 0 1 0 10 0a5 5 0 1 0-10 0M48.3 10L52.7 20L57.1 10M60 15a5 5 0 1 0 10 0a5 5 0 1 0-10 0M70 10V20M75 10V20M75 14.2a4.2 4.2 0 0 1 8.4 0V20M89.2 6.4V17.1a2.9 2.9 0 0 0 2.9 2.9h.8M87.3 10H92.9M97.1 10V20M97.1 14.4a4.4 4.4 0 0 1 5-4.4M104.8 15a5 5 0 1 0 10 0a5 5 0 1 0-10 0M114.8 10V20"
      color={baseColors.gray_900}
      stroke={2.6}
    />
  </Drawing>
);
