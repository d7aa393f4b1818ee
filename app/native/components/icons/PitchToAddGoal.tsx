/*
 * Draws a flag on a mountain peak with a smaller grey peak beside it, all on an old_lace disc.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

/**
 * Order matters because later shapes paint over earlier ones: the white front mountain covers the
 * foot of the flagpole and the overlapping side of the grey peak, and the snow line goes on last.
 */
export const PitchToAddGoal = (props: IconProps) => (
  <Drawing width={101} height={101} {...props}>
    <Tile round color={baseColors.old_lace} size={22} />
    <Outline d="M12.25 4.6l4 1.4-4 1.4z" fill={baseColors.orange_600} />
    <Outline d="M12.25 9.8V4.6" color={baseColors.gray_800} stroke={0.6} />
    <Outline
      d="M14.6 17.8l2.3-4a.65.65 0 0 1 1.1 0l1.9 3.3a.5.5 0 0 1-.45.7z"
      color={baseColors.gray_800}
      fill={baseColors.gray_300}
      stroke={0.6}
    />
    <Outline
      d="M6.1 17.8a.6.6 0 0 1-.5-1L11.5 10a.9.9 0 0 1 1.5 0l4.4 6.8a.6.6 0 0 1-.5 1z"
      color={baseColors.gray_800}
      fill={baseColors.white}
      stroke={0.6}
    />
    <Outline d="M9.6 12.2l1.3.9 1.4-1.1 1.2 1 .9-.8" color={baseColors.gray_800} stroke={0.6} />
  </Drawing>
);
