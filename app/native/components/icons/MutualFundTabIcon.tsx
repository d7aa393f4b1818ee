/*
 * Draws a three-bar chart for a tab, solid orange when focused and a grey outline otherwise.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/**
 * isFocused is taken out so that it isn't forwarded to Drawing. Both branches use the same path,
 * with bars 7.5, 12.5 and 18 high that all end at y 21; change the two together or the bars will
 * jump when focus changes.
 */
export const MutualFundTabIcon = ({isFocused = false, ...props}: IconProps & {isFocused?: boolean}) => (
  <Drawing width={21} height={20} {...props}>
    {isFocused ? (
      <Outline
        d="M4.6 13.5h1.6a1.6 1.6 0 0 1 1.6 1.6v4.3a1.6 1.6 0 0 1-1.6 1.6h-1.6a1.6 1.6 0 0 1-1.6-1.6v-4.3a1.6 1.6 0 0 1 1.6-1.6zM11.2 8.5h1.6a1.6 1.6 0 0 1 1.6 1.6v9.3a1.6 1.6 0 0 1-1.6 1.6h-1.6a1.6 1.6 0 0 1-1.6-1.6v-9.3a1.6 1.6 0 0 1 1.6-1.6zM17.8 3h1.6a1.6 1.6 0 0 1 1.6 1.6v14.8a1.6 1.6 0 0 1-1.6 1.6h-1.6a1.6 1.6 0 0 1-1.6-1.6v-14.8a1.6 1.6 0 0 1 1.6-1.6z"
        fill={baseColors.orange_600}
      />
    ) : (
      <Outline
        d="M4.6 13.5h1.6a1.6 1.6 0 0 1 1.6 1.6v4.3a1.6 1.6 0 0 1-1.6 1.6h-1.6a1.6 1.6 0 0 1-1.6-1.6v-4.3a1.6 1.6 0 0 1 1.6-1.6zM11.2 8.5h1.6a1.6 1.6 0 0 1 1.6 1.6v9.3a1.6 1.6 0 0 1-1.6 1.6h-1.6a1.6 1.6 0 0 1-1.6-1.6v-9.3a1.6 1.6 0 0 1 1.6-1.6zM17.8 3h1.6a1.6 1.6 0 0 1 1.6 1.6v14.8a1.6 1.6 0 0 1-1.6 1.6h-1.6a1.6 1.6 0 0 1-1.6-1.6v-14.8a1.6 1.6 0 0 1 1.6-1.6z"
        color={baseColors.gray_600}
        stroke={1.8}
      />
    )}
  </Drawing>
);
