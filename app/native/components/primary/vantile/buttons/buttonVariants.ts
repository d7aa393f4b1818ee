import {baseColors} from '../baseColors';
import {TypographyColors} from '../typography';

const {white, black, transparent} = baseColors;
const {gray_24, gray_50, gray_300, gray_400, gray_500, gray_800, gray_900} = baseColors;
const {green_600, blue_600, red_50, red_600} = baseColors;

/** Background and label, then the same of a disabled button. */
const colors = {
  primary: [green_600, white, gray_400, white],
  secondary: [white, black, gray_300, white],
  secondaryLight: [white, gray_900, gray_50, gray_500],
  secondaryWhite: [gray_24, white, gray_24, gray_500],
  tertiary: [transparent, blue_600, transparent, gray_500],
  danger: [red_600, white, gray_50, gray_500],
  tertiaryLight: [gray_50, blue_600, gray_50, gray_500],
  tertiaryTransparent: [transparent, blue_600, transparent, gray_500],
  dangerLight: [red_50, red_600, gray_50, gray_500],
  tertiaryWhite: [white, blue_600, white, gray_500],
  secondaryDanger: [white, red_600, gray_300, gray_500],
  tertiaryDanger: [transparent, red_600, gray_300, gray_500],
  darkGray: [gray_800, white, gray_50, gray_500],
} satisfies Record<string, [string, string, string, string]>;

export type ButtonVariants = keyof typeof colors;

export function buttonVariants(variant: ButtonVariants, disabled: boolean) {
  const [background, label, disabledBackground, disabledLabel] = colors[variant];
  return disabled
    ? {background: disabledBackground, label: disabledLabel}
    : {background, label, shadow: variant === 'secondaryLight' && shadow};
}

const shadow = {
  shadowRadius: 4,
  shadowOpacity: 0.1,
  shadowOffset: {width: 0, height: 0},
  shadowColor: TypographyColors.bold,
  elevation: 5,
};
