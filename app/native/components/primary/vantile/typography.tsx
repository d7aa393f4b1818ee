import {baseColors} from './baseColors';
import {KvTypographyBase, type TextProps} from './KvTypographyBase';

export const TypographyColors = {
  high_contrast: baseColors.gray_900,
  bold: baseColors.gray_800,
  base: baseColors.gray_700,
  weak: baseColors.gray_600,
  low_contrast: baseColors.gray_500,
  solid_high_contrast: baseColors.white,
  invest: baseColors.grass_600,
  gain: baseColors.green_600,
  withdraw: baseColors.tomato_600,
  loss: baseColors.red_600,
  delete: baseColors.red_600,
  primary: baseColors.blue_600,
  orange: baseColors.orange_600,
  orange_light: baseColors.orange_light,
  white: baseColors.white,
  black: baseColors.black,
  light_grey: baseColors.gray_400,
  dark_grey: baseColors.gray_900,
  contrast: baseColors.white_800,
  white300: baseColors.white_300,
  white500: baseColors.white_500,
  white600: baseColors.white_600,
  white700: baseColors.white_700,
  white850: baseColors.white_850,
  lightPastelPurple: baseColors.lightPastelPurple,
  lightPink: baseColors.lightPink,
  pink: baseColors.pink,
  gray50: baseColors.gray_50,
  gray_light: baseColors.gray_light,
  yellow_base: baseColors.yellow_700,
};

/** The weight lies in the face alone. */
export const textStyles = {
  KvSize10Weight520: {fontFamily: 'Inter-520-14', fontSize: 10, lineHeight: 10},
  KvSize12Weight400: {fontFamily: 'Inter-400-16', fontSize: 12, lineHeight: 12},
  KvSize14Weight440: {fontFamily: 'Inter-440-14', fontSize: 14, lineHeight: 14},
  KvSize14Weight460: {fontFamily: 'Inter-460-14', fontSize: 14, lineHeight: 14},
  KvSize14Weight520: {fontFamily: 'Inter-520-14', fontSize: 14, lineHeight: 14},
  KvSize15Weight440: {fontFamily: 'Inter-440-15', fontSize: 15, lineHeight: 15},
  KvSize15Weight460: {fontFamily: 'Inter-460-14', fontSize: 15, lineHeight: 15},
  KvSize15Weight520: {fontFamily: 'Inter-520-14', fontSize: 15, lineHeight: 15},
  KvSize16Weight440: {fontFamily: 'Inter-440-15', fontSize: 16, lineHeight: 16},
  KvSize16Weight460: {fontFamily: 'Inter-460-16', fontSize: 16, lineHeight: 16},
  KvSize16Weight520: {fontFamily: 'Inter-520-24', fontSize: 16, lineHeight: 16},
  KvSize18Weight600: {fontFamily: 'Inter-600-28', fontSize: 18, lineHeight: 18},
  KvSize20Weight350: {fontFamily: 'Inter-350-20', fontSize: 20, lineHeight: 20},
  KvSize20Weight500: {fontFamily: 'Inter-600-28', fontSize: 20, lineHeight: 20},
  KvSize20Weight600: {fontFamily: 'Inter-600-28', fontSize: 20, lineHeight: 20},
  KvSize25Weight600: {fontFamily: 'Inter-600-30', fontSize: 25, lineHeight: 25},
  KvSize34Weight600: {fontFamily: 'Inter-600-30', fontSize: 34, lineHeight: 34},
  KvSize38Weight600: {fontFamily: 'Inter-600-30', fontSize: 38, lineHeight: 38},
  KvSize40Weight440: {fontFamily: 'Inter-440-28', fontSize: 40, lineHeight: 40},
};

/** For text that runs over several lines. */
const paragraphLineHeights = {
  KvSize10Weight520: 20.44,
  KvSize12Weight400: 15.72,
  KvSize14Weight440: 20.44,
  KvSize14Weight460: 15.72,
  KvSize14Weight520: 20.44,
  KvSize15Weight440: 21.3,
  KvSize15Weight460: 22.2,
  KvSize15Weight520: 19.8,
  KvSize16Weight440: 21.76,
  KvSize16Weight460: 21.76,
  KvSize16Weight520: 21.76,
  KvSize18Weight600: 25.6,
  KvSize20Weight350: 25.6,
  KvSize20Weight500: 25.6,
  KvSize20Weight600: 25.6,
  KvSize25Weight600: 30,
  KvSize34Weight600: 40.8,
  KvSize38Weight600: 45.6,
  KvSize40Weight440: 46,
};

type TextStyleProps = TextProps & {
  /** Gives the lines the height of a paragraph's. */
  isParagraph?: boolean;
  /** The most lines to show; 0 shows them all. */
  truncate?: number;
};

const text = (name: keyof typeof textStyles) =>
  function KvText({isParagraph, truncate, ...props}: TextStyleProps) {
    const {fontFamily, fontSize, lineHeight} = textStyles[name];
    return (
      <KvTypographyBase
        {...props}
        fontFamily={fontFamily}
        fontSize={fontSize}
        line={isParagraph ? paragraphLineHeights[name] : lineHeight}
        numberOfLines={truncate}
      />
    );
  };

export const KvSize10Weight520 = text('KvSize10Weight520');
export const KvSize12Weight400 = text('KvSize12Weight400');
export const KvSize14Weight440 = text('KvSize14Weight440');
export const KvSize14Weight460 = text('KvSize14Weight460');
export const KvSize14Weight520 = text('KvSize14Weight520');
export const KvSize15Weight440 = text('KvSize15Weight440');
export const KvSize15Weight460 = text('KvSize15Weight460');
export const KvSize15Weight520 = text('KvSize15Weight520');
export const KvSize16Weight440 = text('KvSize16Weight440');
export const KvSize16Weight460 = text('KvSize16Weight460');
export const KvSize16Weight520 = text('KvSize16Weight520');
export const KvSize18Weight600 = text('KvSize18Weight600');
export const KvSize20Weight350 = text('KvSize20Weight350');
export const KvSize20Weight500 = text('KvSize20Weight500');
export const KvSize20Weight600 = text('KvSize20Weight600');
export const KvSize25Weight600 = text('KvSize25Weight600');
export const KvSize34Weight600 = text('KvSize34Weight600');
export const KvSize38Weight600 = text('KvSize38Weight600');
export const KvSize40Weight440 = text('KvSize40Weight440');
