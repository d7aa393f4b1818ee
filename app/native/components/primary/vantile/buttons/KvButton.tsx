import {Children, type ReactNode} from 'react';
import {ActivityIndicator, Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {knock} from '#/platform/haptics';
import {atomicStyles} from '../atomicStyles';
import {KvSize16Weight520} from '../typography';
import {useSteady} from '../useSteady';
import {type ButtonVariants, buttonVariants} from './buttonVariants';
import {KvPressable} from './KvPressable';
import {useIntendedPress} from './useIntendedPress';
import {usePressSpring} from './usePressSpring';

export type ButtonProps = {
  children?: ReactNode;
  variant?: ButtonVariants;
  testID?: string;
  onPress?: () => void;
  disabled?: boolean;
  isLoading?: boolean;
  prefixIcon?: ReactNode;
  suffixIcon?: ReactNode;
  /** Margins, width and the like of the whole button. */
  additionalStyles?: StyleProp<ViewStyle>;
};

export function KvButton({
  children,
  variant = 'primary',
  testID,
  onPress,
  disabled = false,
  isLoading = false,
  prefixIcon,
  suffixIcon,
  additionalStyles,
}: ButtonProps) {
  const {scale, onPressIn, onPressOut} = usePressSpring(0.95);
  const press = useIntendedPress(useSteady(onPress));
  const {background, label, shadow} = buttonVariants(variant, disabled);
  const {width, flex, flexGrow} = StyleSheet.flatten(additionalStyles) ?? {};
  return (
    <Animated.View
      style={[
        {transform: [{scale}], backgroundColor: background},
        shadow,
        atomicStyles.br13,
        styles.face,
        // It fills a column unless it has a width of its own, and stands in the middle of a row that it shares.
        {alignSelf: width || flex || flexGrow ? 'center' : 'stretch'},
        additionalStyles,
      ]}
    >
      <KvPressable
        turnsOffPressOpactity
        role="button"
        aria-busy={isLoading}
        aria-label={isLoading ? wordsOf(children) : undefined}
        testID={testID}
        disabled={disabled || isLoading}
        {...press}
        onPressIn={() => {
          onPressIn();
          if (!quiet.includes(variant)) knock();
        }}
        onPressOut={onPressOut}
        style={[atomicStyles.flexRow, atomicStyles.br13, styles.iconContainer]}
      >
        {prefixIcon && <View style={atomicStyles.mr10}>{prefixIcon}</View>}
        {isLoading ? (
          <ActivityIndicator color={label} />
        ) : (
          <KvSize16Weight520 isParagraph color={label} textAlign="center">
            {typeof children === 'string' ? children.replaceAll('₹ ', '₹\u00a0') : children}
          </KvSize16Weight520>
        )}
        {suffixIcon && <View style={atomicStyles.ml10}>{suffixIcon}</View>}
      </KvPressable>
    </Animated.View>
  );
}

/** What the button says, for the time in which a wheel stands in its place. */
const wordsOf = (label: ReactNode) =>
  Children.toArray(label)
    .filter(part => typeof part !== 'object')
    .join('');

const quiet: ButtonVariants[] = ['tertiary', 'tertiaryWhite', 'secondaryWhite'];

const styles = StyleSheet.create({
  face: {flexDirection: 'row', justifyContent: 'center', alignItems: 'center', minHeight: 44},
  iconContainer: {
    minHeight: 44,
    width: '100%',
    paddingVertical: 4,
    paddingHorizontal: 8,
    gap: 10,
    justifyContent: 'center',
    alignItems: 'center',
  },
});
