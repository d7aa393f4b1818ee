import {type ReactNode, useState} from 'react';
import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {deviceOS} from '#/platform/os';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {usePressSpring} from '../buttons/usePressSpring';
import {KvSize14Weight520, TypographyColors} from '../typography';

type Props = {
  /** "light", "kovantraLight" or any other text. */
  variant?: string;
  children?: ReactNode;
  prefixIcon?: ReactNode;
  prefixIconToggle?: ReactNode;
  suffixIcon?: ReactNode;
  suffixIconToggle?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  isSelected?: boolean;
  /** The caller alone says what is selected; otherwise each press turns the tag on or off. */
  isSingleSelect?: boolean;
  tagCustomStyles?: StyleProp<ViewStyle>;
  testID?: string;
  /** Begins every word with a capital. */
  shouldTransform?: boolean;
};

export function KvTag({
  variant = '',
  children = '',
  prefixIcon,
  prefixIconToggle,
  suffixIcon,
  suffixIconToggle,
  onPress,
  disabled = false,
  isSelected = false,
  isSingleSelect = false,
  tagCustomStyles,
  testID = '',
  shouldTransform = true,
}: Props) {
  const [isActive, setIsActive] = useState(false);
  const {scale, ...press} = usePressSpring();
  const {text, background} = colors(variant, disabled, isActive || isSelected);
  return (
    <KvPressable
      {...press}
      role="button"
      aria-pressed={isActive || isSelected}
      disabled={disabled}
      testID={testID}
      hitSlop={5}
      style={disabled && styles.still}
      onPress={() => {
        if (!isSingleSelect) setIsActive(!isActive);
        onPress?.();
      }}
    >
      <Animated.View
        style={[
          atomicStyles.px12,
          atomicStyles.py10,
          styles.row,
          tagCustomStyles,
          styles.tagContainer,
          atomicStyles.br100,
          {transform: [{scale}], backgroundColor: background},
          deviceOS() === 'ios' && {borderColor: baseColors.white, borderWidth: variant === 'light' ? 1 : 0},
        ]}
      >
        {prefixIcon ? (
          <View style={atomicStyles.mr10}>{isActive ? prefixIconToggle : prefixIcon}</View>
        ) : null}
        <KvSize14Weight520 color={text} textTransform={shouldTransform ? 'capitalize' : 'none'}>
          {children}
        </KvSize14Weight520>
        {suffixIcon ? (
          <View style={atomicStyles.ml10}>{isActive ? suffixIconToggle : suffixIcon}</View>
        ) : null}
      </Animated.View>
    </KvPressable>
  );
}

function colors(variant: string, isDisabled: boolean, isOn: boolean) {
  if (isDisabled) {
    if (variant === 'light') return {text: TypographyColors.weak, background: baseColors.gray_50};
    if (variant === 'kovantraLight') return {text: TypographyColors.weak, background: baseColors.gray_300};
    return {text: undefined, background: undefined};
  }
  return isOn
    ? {text: TypographyColors.white, background: baseColors.gray_700}
    : {text: TypographyColors.dark_grey, background: baseColors.white};
}

const styles = StyleSheet.create({
  // A press on it is meant for the row or card that it stands in.
  still: {pointerEvents: 'none'},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  tagContainer: {gap: 10},
});
