/*
 * Draws a target of concentric circles in two looks: orange_600 fill when focused, gray_600 rings
 * around a small filled dot otherwise.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * isFocused is taken out before the spread, so it never reaches Drawing; leaving it out gives the
 * unfocused look.
 */
export const FinancialPlannerTabIcon = ({isFocused = false, ...props}: IconProps & {isFocused?: boolean}) => (
  <Drawing width={21} height={20} {...props}>
    {isFocused ? (
      <Outline
        d="M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0zM5.4 12a6.6 6.6 0 1 0 13.2 0a6.6 6.6 0 1 0-13.2 0zM8.6 12a3.4 3.4 0 1 0 6.8 0a3.4 3.4 0 1 0-6.8 0z"
        fill={baseColors.orange_600}
      />
    ) : (
      <>
        <Outline
          d="M2.9 12a9.1 9.1 0 1 0 18.2 0a9.1 9.1 0 1 0-18.2 0zM6.7 12a5.3 5.3 0 1 0 10.6 0a5.3 5.3 0 1 0-10.6 0z"
          color={baseColors.gray_600}
          stroke={1.8}
        />
        <Outline d="M10.3 12a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0-3.4 0z" fill={baseColors.gray_600} />
      </>
    )}
  </Drawing>
);
