/*
 * Draws a speech bubble with a four-pointed star, solid orange when focused and outlined gray
 * otherwise.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * isFocused is taken out so that it never reaches Drawing. The focused bubble and star share one
 * path and wind the same way, so the star shows as a hole only under an even-odd fill rule.
 */
export const AdvisoryTabIcon = ({isFocused = false, ...props}: IconProps & {isFocused?: boolean}) => (
  <Drawing width={21} height={20} {...props}>
    {isFocused ? (
      <Outline
        d="M5.5 3.2h13A2.8 2.8 0 0 1 21.3 6v9a2.8 2.8 0 0 1-2.8 2.8H12l-4.7 3.5v-3.5H5.5A2.8 2.8 0 0 1 2.7 15V6a2.8 2.8 0 0 1 2.8-2.8zM12 5.7q0.77 4.03 4.8 4.8q-4.03 0.77-4.8 4.8q-0.77-4.03-4.8-4.8q4.03-0.77 4.8-4.8z"
        fill={baseColors.orange_600}
      />
    ) : (
      <>
        <Outline
          d="M5.5 3.2h13A2.8 2.8 0 0 1 21.3 6v9a2.8 2.8 0 0 1-2.8 2.8H12l-4.7 3.5v-3.5H5.5A2.8 2.8 0 0 1 2.7 15V6a2.8 2.8 0 0 1 2.8-2.8z"
          color={baseColors.gray_600}
          stroke={1.8}
        />
        <Outline
          d="M12 6.3q0.67 3.53 4.2 4.2q-3.53 0.67-4.2 4.2q-0.67-3.53-4.2-4.2q3.53-0.67 4.2-4.2z"
          fill={baseColors.gray_600}
        />
      </>
    )}
  </Drawing>
);
