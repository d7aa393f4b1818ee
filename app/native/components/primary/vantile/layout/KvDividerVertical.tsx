/*
 * Draws a vertical line and, unless the variant is "none", lays a turned pill over it. The variant
 * picks the pill's distance from the top out of a table, or the caller gives it for "custom". A
 * press flips the pill's own state and calls `KvAlert`; the parent isn't told.
 */
import type {ReactNode} from 'react';
import {type DimensionValue, StyleSheet, View} from 'react-native';
import {baseColors} from '../baseColors';
import {KvAlert} from '../sheets/KvAlert';
import {KvDividerPill} from './KvDividerPill';

type Props = {
  /** Where the pill sits; "none" draws the line alone. */
  variant?: 'none' | 'custom' | keyof typeof topOffsets;
  /** The pill's distance from the top, for "custom". */
  positionOfPill?: DimensionValue;
  disabled?: boolean;
  isDark?: boolean;
  /** The pill's label. */
  children?: ReactNode;
  dividerColor?: string;
};

/**
 * The keys are also the names that `variant` accepts.
 */
const topOffsets = {topAligned: '5%', centerAligned: '45%', bottomAligned: '80%'} as const;

export function KvDividerVertical({
  variant = 'none',
  positionOfPill,
  disabled = false,
  isDark = false,
  children = '',
  dividerColor = baseColors.gray_100,
}: Props) {
  // "centerAligned" gives "45%", measured to the top of the pill's box and not to its middle.
  const top = variant === 'none' || variant === 'custom' ? positionOfPill : topOffsets[variant];
  return (
    <View style={styles.column}>
      <View style={[styles.line, {borderLeftColor: dividerColor}]} />
      {variant !== 'none' && (
        <View style={[styles.holder, {top}]}>
          <KvDividerPill
            isVertical
            disabled={disabled}
            isDark={isDark}
            onPress={() => KvAlert({title: 'Action Triggered', acceptText: 'Cancel', acceptStyle: 'cancel'})}
          >
            {children}
          </KvDividerPill>
        </View>
      )}
    </View>
  );
}

/**
 * The line grows by flex, so its length comes from the height that the surroundings give the
 * column.
 */
const styles = StyleSheet.create({
  column: {alignItems: 'center'},
  line: {flex: 1, borderLeftWidth: 1, borderStyle: 'solid'},
  holder: {position: 'absolute'},
});
