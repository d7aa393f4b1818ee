/*
 * Draws a line across the full width and, unless the variant is "none", lays a pill over it. The
 * variant picks the pill's distance from the left out of a table, or the caller gives it for
 * "custom"; centring drops that distance. The pill keeps its own open state, and each press is
 * passed on through `onDividerClick`.
 */
import type {ReactNode} from 'react';
import {type DimensionValue, StyleSheet, View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvDividerPill} from './KvDividerPill';

type Props = {
  /** Where the pill sits; "none" draws the line alone. */
  variant?: 'none' | 'custom' | keyof typeof leftOffsets;
  /** The pill's distance from the left, for "custom". */
  positionOfPill?: DimensionValue;
  disabled?: boolean;
  isDark?: boolean;
  /** The pill's label. */
  children?: ReactNode;
  dividerColor?: string;
  onDividerClick?: (isOpen: boolean) => void;
  testID?: string;
  /** Puts the pill in the middle, whatever the variant. */
  justifyTextCenter?: boolean;
};

/**
 * The keys are also the names that `variant` accepts, so a new entry here widens the prop by
 * itself.
 */
const leftOffsets = {
  leftCornerAligned: '0%',
  leftAligned: '5%',
  centerAligned: '20%',
  rightAligned: '33%',
} as const;

export function KvDividerHorizontal({
  variant = 'none',
  positionOfPill,
  disabled = false,
  isDark = false,
  children = '',
  dividerColor = baseColors.gray_100,
  onDividerClick,
  testID = '',
  justifyTextCenter = false,
}: Props) {
  // Zero is a valid distance although it is falsy, hence the second test; a missing value or an
  // empty string throws, even when the pill is centred.
  if (variant === 'custom' && !positionOfPill && positionOfPill !== 0)
    throw new Error(
      'Props Validation Error: Variant of type `custom` requires `positionOfPill` to have a value',
    );
  // "rightAligned" gives "33%", measured to the pill's left edge. Under "none" the value goes
  // unused, as no pill is drawn.
  const left = variant === 'none' || variant === 'custom' ? positionOfPill : leftOffsets[variant];
  return (
    <View style={[styles.row, justifyTextCenter && atomicStyles.justifyContentCenter]}>
      <View style={[styles.line, {borderTopColor: dividerColor}]} />
      {variant !== 'none' && (
        <View
          style={[
            styles.holder,
            variant !== 'leftCornerAligned' && atomicStyles.px8,
            !justifyTextCenter && {left},
          ]}
        >
          <KvDividerPill testID={testID} disabled={disabled} isDark={isDark} onPress={onDividerClick}>
            {children}
          </KvDividerPill>
        </View>
      )}
    </View>
  );
}

/**
 * The holder is absolute, so the pill neither breaks the line nor makes the row taller.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    maxHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: baseColors.white,
    marginBottom: -1,
  },
  line: {flex: 1, borderTopWidth: 1, borderStyle: 'solid'},
  holder: {position: 'absolute', flexDirection: 'row', borderRadius: 30, paddingVertical: 6},
});
