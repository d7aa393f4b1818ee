/*
 * Draws a two-colour pie: a blue three-quarter disc and an orange quarter, shifted up and right to
 * leave a gap.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

export const AssetAllocation = (props: IconProps) => (
  <Drawing {...props}>
    <Outline d="M11 3a9.5 9.5 0 1 0 9.5 9.5H11z" fill={baseColors.blue_600} />
    <Outline d="M13.5 1.5v8.5H22a8.5 8.5 0 0 0-8.5-8.5z" fill={baseColors.orange_600} />
  </Drawing>
);
