/*
 * Shows a label in a rounded pill that flips between open and closed when pressed. The open state
 * lives here and decides the colours, the chevron and what screen readers hear, while the parent
 * only learns of it through `onPress`. The press spring scales the pill apart from that state.
 */
import {type ReactNode, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {ChevronUp} from '#/components/icons/ChevronUp';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {usePressSpring} from '../buttons/usePressSpring';
import {KvSize15Weight520} from '../typography';

type PillProps = {
  children?: ReactNode;
  /** Told whether the pill is open after each press. */
  onPress?: (isOpen: boolean) => void;
  disabled?: boolean;
  isDark?: boolean;
  isVertical?: boolean;
  testID?: string;
};

export function KvDividerPill({
  children,
  onPress,
  disabled = false,
  isDark = false,
  isVertical = false,
  testID = 'id-divider-pill',
}: PillProps) {
  // Starts closed, and no prop can set it. With `isDark` false, closed makes both sides of the
  // comparison below equal, which gives black on gray_300; a press makes them differ, which gives
  // white on gray_800.
  const [isOpen, setOpen] = useState(false);
  const {scale, onPressIn, onPressOut} = usePressSpring();
  // While the pill is open, the light scheme has the colours of the dark one, and the other way round.
  const [background, color] =
    isDark === isOpen ? [baseColors.gray_300, baseColors.black] : [baseColors.gray_800, baseColors.white];
  // Both lines use the value of the current render, so the parent is told the same state that is
  // being set: the first press reports true.
  function press() {
    setOpen(!isOpen);
    onPress?.(!isOpen);
  }
  // A disabled pill can't open, so it shows no chevron and announces no expanded state. The
  // vertical one is turned by a transform, which leaves its layout box unturned: it still takes up
  // 150 across, and the fixed width gives the label its length along the line.
  return (
    <KvPressable
      role="button"
      aria-expanded={disabled ? undefined : isOpen}
      testID={testID}
      disabled={disabled}
      hitSlop={9}
      onPress={press}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View
        style={[
          styles.dividerPillContainer,
          {backgroundColor: background},
          isVertical
            ? {width: 150, transform: [{rotate: '270deg'}, {scale}]}
            : {maxWidth: '100%', transform: [{scale}]},
        ]}
      >
        <KvSize15Weight520 keepsSize={isVertical} color={color}>
          {children}
        </KvSize15Weight520>
        {!disabled && (
          <View style={[atomicStyles.ml4, atomicStyles.justifyContentCenter]}>
            {isOpen ? (
              <ChevronUp width={14} height={16} fill={color} />
            ) : (
              <ChevronDown width={16} height={16} fill={color} />
            )}
          </View>
        )}
      </Animated.View>
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  dividerPillContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 100,
    paddingVertical: 5,
    paddingHorizontal: 12,
    gap: 10,
  },
});
