import type {ReactNode} from 'react';
import {Animated, StyleSheet, type ViewStyle} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from './KvPressable';
import {usePressSpring} from './usePressSpring';

type Props = {
  icon?: ReactNode;
  color?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** The corners, as one of the shared classes. */
  borderRadius?: ViewStyle;
  testID?: string;
  /** What a screen reader calls it. */
  label?: string;
};

export function KvIconButton({
  icon,
  color = baseColors.green_600,
  onPress,
  disabled = false,
  borderRadius = atomicStyles.br44,
  testID = 'iconbutton',
  label,
}: Props) {
  const {scale, onPressIn, onPressOut} = usePressSpring();
  return (
    <KvPressable
      role="button"
      aria-label={label}
      testID={testID}
      disabled={disabled}
      onPress={onPress}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View
        style={[
          styles.face,
          borderRadius,
          {transform: [{scale}], backgroundColor: disabled ? baseColors.gray_400 : color},
        ]}
      >
        {icon}
      </Animated.View>
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  face: {height: 44, width: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
});
