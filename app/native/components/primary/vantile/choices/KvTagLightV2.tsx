import type {ReactNode} from 'react';
import {Animated, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {usePressSpring} from '../buttons/usePressSpring';
import {KvSize14Weight520, TypographyColors} from '../typography';

type Props = {
  label?: string;
  /** Begins every word with a capital. */
  shouldTransform?: boolean;
  prefixIcon?: ReactNode;
  suffixIcon?: ReactNode;
  /** The icons while it is selected. */
  prefixIconToggle?: ReactNode;
  suffixIconToggle?: ReactNode;
  isSelected?: boolean;
  /** White on black, and the tag shrinks while it is pressed. */
  changeBgOnClick?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  tagCustomStyles?: StyleProp<ViewStyle>;
  testID?: string;
};

const LOOKS = {
  disabled: {color: TypographyColors.weak, backgroundColor: baseColors.gray_300},
  dark: {color: TypographyColors.white, backgroundColor: baseColors.black},
  light: {color: TypographyColors.dark_grey, backgroundColor: baseColors.white},
};

/** A pill with an icon on either side, whose owner says how it looks. */
export function KvTagLightV2({
  label = '',
  shouldTransform = true,
  prefixIcon,
  suffixIcon,
  prefixIconToggle,
  suffixIconToggle,
  isSelected = false,
  changeBgOnClick = false,
  disabled = false,
  onPress,
  tagCustomStyles,
  testID = '',
}: Props) {
  const {scale, ...press} = usePressSpring();
  const {color, backgroundColor} = disabled ? LOOKS.disabled : changeBgOnClick ? LOOKS.dark : LOOKS.light;
  return (
    <KvPressable
      {...(changeBgOnClick && press)}
      role="button"
      aria-pressed={isSelected}
      disabled={disabled}
      testID={testID}
      hitSlop={5}
      onPress={onPress}
    >
      <Animated.View style={[styles.pill, {backgroundColor, transform: [{scale}]}, tagCustomStyles]}>
        {isSelected ? prefixIconToggle : prefixIcon}
        <KvSize14Weight520 color={color} textTransform={shouldTransform ? 'capitalize' : 'none'}>
          {label}
        </KvSize14Weight520>
        {suffixIcon ? (isSelected ? suffixIconToggle : suffixIcon) : null}
      </Animated.View>
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 100,
  },
});
