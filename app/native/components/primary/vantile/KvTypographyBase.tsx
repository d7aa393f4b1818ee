import type {ReactNode} from 'react';
import {Text, type TextStyle} from 'react-native';
import {columnSize, textScale} from '#/platform/column';
import {useInheritedLine} from '#/platform/inheritedLine';
import {atomicStyles} from './atomicStyles';
import {baseColors} from './baseColors';

export type TextProps = {
  children?: ReactNode;
  color?: string;
  textAlign?: TextStyle['textAlign'];
  textTransform?: TextStyle['textTransform'];
  textDecorationLine?: TextStyle['textDecorationLine'];
  /** Ignores the phone's text size, for a place that can't grow with it. */
  keepsSize?: boolean;
  onPress?: () => void;
};

type Props = TextProps & {
  fontFamily?: string;
  fontSize: number;
  /** The line's height, as a number or as "21.76px"; the font's size without it. */
  line?: number | string;
  /** 0 shows them all. Where lines are short it counts only for a text that keeps its size. */
  numberOfLines?: number;
};

export function KvTypographyBase({
  fontFamily,
  fontSize,
  color = baseColors.gray_900,
  textAlign = 'left',
  textTransform = 'none',
  textDecorationLine = 'none',
  line = fontSize,
  numberOfLines = 0,
  keepsSize = false,
  children,
  onPress,
}: Props) {
  const inheritsLine = useInheritedLine();
  return (
    <Text
      suppressHighlighting
      allowFontScaling={!keepsSize}
      numberOfLines={keepsSize || !hasShortLines() ? numberOfLines : 0}
      onPress={onPress}
      role={onPress && 'button'}
      style={[
        atomicStyles.ma0,
        atomicStyles.pa0,
        // In a row a text wraps: a browser does that by itself, phones don't.
        atomicStyles.flexShrinkOne,
        {fontFamily, fontSize, color, textAlign, textTransform, textDecorationLine},
        !inheritsLine && lineStyle(fontSize, Number.parseFloat(`${line}`)),
      ]}
    >
      {children}
    </Text>
  );
}

/** On a small phone or with large letters. Names are then shown whole: many funds differ only in their last words. */
const hasShortLines = () => columnSize().width / textScale() < 360;

/** The face's own line, from above its highest letters to below the tails of g and y, for each point of its size. */
const FULL_LINE = 1.21;

/**
 * Lines are at least as high as their letters, which would otherwise be cut off on Android, and touch the next line's elsewhere.
 * Negative margins take back what exceeds the height asked for.
 */
function lineStyle(fontSize: number, line: number): TextStyle {
  const lineHeight = Math.max(line, fontSize * FULL_LINE);
  return {lineHeight, marginVertical: (line - lineHeight) / 2};
}
