import type {ReactNode} from 'react';
import {Text, type TextStyle} from 'react-native';
import {atomicStyles} from './atomicStyles';
import {baseColors} from './baseColors';

export type TextProps = {
  children?: ReactNode;
  color?: string;
  textAlign?: TextStyle['textAlign'];
  textTransform?: TextStyle['textTransform'];
  textDecorationLine?: TextStyle['textDecorationLine'];
  onPress?: () => void;
};

type Props = TextProps & {
  fontFamily?: string;
  fontSize?: number;
  /** The line's height, as a number or as "21.76px"; the font's size without it. */
  line?: number | string;
  /** 0 shows them all. */
  numberOfLines?: number;
};

export const KvTypographyBase = ({
  fontFamily,
  fontSize,
  color = baseColors.gray_900,
  textAlign = 'left',
  textTransform = 'none',
  textDecorationLine = 'none',
  line = fontSize,
  numberOfLines = 0,
  children,
  onPress,
}: Props) => (
  <Text
    suppressHighlighting
    numberOfLines={numberOfLines}
    onPress={onPress}
    role={onPress && 'button'}
    style={[
      atomicStyles.ma0,
      atomicStyles.pa0,
      // In a row a text wraps: a browser does that by itself, phones don't.
      atomicStyles.flexShrinkOne,
      {fontFamily, fontSize, color, textAlign, textTransform, textDecorationLine},
      line !== undefined && {lineHeight: Number.parseFloat(`${line}`)},
      numberOfLines > 0 && roomForTails(fontSize),
    ]}
  >
    {children}
  </Text>
);

/** A text that ends in an ellipsis hides what overflows it: in a line as high as the font, the tails of g and y too. */
const roomForTails = (fontSize = 0) => ({paddingBottom: fontSize * 0.15, marginBottom: fontSize * -0.15});
