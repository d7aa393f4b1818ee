/*
 * Draws just the name from KovantraLogo, in a colour the caller can set through fill.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * Every stroke sits 22 units further left than in KovantraLogo: 23.3 becomes 1.3, and the viewBox
 * width 116.1 becomes 94.1.
 */
export const KovantraLogoWithoutVuvoreve = ({fill = baseColors.gray_900, ...props}: IconProps) => (
  <Drawing width={94} viewBox="0 0 94.1 24" {...props}>
    <Outline
      d="M1.3 5.6V20M9.9 5.6L1.3 14.6M4.6 11.2L10.5 20M13.4 15a5 5 0 1 0 10 0a5 5 0 1 0-10 0M26.3 10L30.7 20L35.1 10M38 15a5 5 0 1 0 10 0a5 5 0 1 0-10 0M48 10V20M53 10V20M53 14.2a4.2 4.2 0 0 1 8.4 0V20M67.2 6.4V17.1a2.9 2.9 0 0 0 2.9 2.9h.8M65.3 10H70.9M75.1 10V20M75.1 14.4a4.4 4.4 0 0 1 5-4.4M82.8 15a5 5 0 1 0 10 0a5 5 0 1 0-10 0M92.8 10V20"
      color={fill}
      stroke={2.6}
    />
  </Drawing>
);
