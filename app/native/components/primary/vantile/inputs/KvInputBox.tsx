import {type ReactNode, useRef} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {currencyFormatter, removeCommasFromNumber} from '#/domain/amounts';
import {isNumberOnly} from '#/domain/validators';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {KvSize16Weight460, TypographyColors} from '../typography';
import {FieldHeading} from './FieldHeading';
import {keepCaret} from './keepCaret';
import {TextField, type TextFieldProps} from './TextField';
import {addsPaise, unseenPoint} from './typedPoint';

type OwnProps = {
  value?: string | number;
  onChangeValue?: (text: string) => void;
  label?: string;
  /** A text or an icon before what is typed. */
  prefix?: ReactNode;
  /** The unit after what is typed. */
  suffix?: string;
  /** A text or an icon at the end that can be pressed. */
  suffixIcon?: ReactNode;
  /** What a screen reader calls that icon. */
  suffixLabel?: string;
  suffixClick?: () => void;
  isError?: boolean;
  isDisabled?: boolean;
  showContainerBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  bottomMargin?: StyleProp<ViewStyle>;
  onSubmit?: () => void;
  /** The field has lost the focus, which Enter takes from it too. */
  onEndEdit?: () => void;
  /** A touch begins on the field. */
  onClick?: () => void;
  /** Shows Indian digit grouping, and reports bare digits. */
  formatInputWithCommas?: boolean;
  /** Finds those digits in what was typed; without it, anything else in the text empties the field. */
  readDigits?: (text: string) => string;
  isMultiline?: boolean;
  isScrollEnabled?: boolean;
  /** Leaves half the row to a button beside the text. */
  isButtonInline?: boolean;
  /** Stands under the field: an error, a hint or a suggestion. */
  suggestMsg?: ReactNode;
};

type KvInputBoxProps = OwnProps &
  Omit<
    TextFieldProps,
    keyof OwnProps | 'editable' | 'multiline' | 'scrollEnabled' | 'onChange' | 'onChangeText'
  >;

export function KvInputBox({
  value,
  onChangeValue,
  placeholder = '',
  label,
  prefix,
  suffix,
  suffixIcon,
  suffixLabel = 'Clear',
  suffixClick,
  isError = false,
  isDisabled = false,
  showContainerBorder = false,
  style,
  bottomMargin = atomicStyles.mb20,
  onSubmit,
  onEndEdit,
  onBlur,
  onClick,
  testID,
  formatInputWithCommas = false,
  readDigits = bareDigits,
  isMultiline = false,
  isScrollEnabled = true,
  isButtonInline = false,
  suggestMsg,
  ...field
}: KvInputBoxProps) {
  const behind = !isDisabled && atomicStyles.bgWhite;
  const text = shown(value, formatInputWithCommas);
  const isForEmail = field.keyboardType === 'email-address' || field.inputMode === 'email';
  const pointBehind = useRef('');

  function change(typed: string) {
    // Some keyboards add a blank behind an address that they complete.
    if (!formatInputWithCommas) return onChangeValue?.(isForEmail ? typed.replace(/\s/g, '') : typed);
    if (addsPaise(typed, text, pointBehind.current)) return;
    // Who deletes the 5 of 50,000 begins anew: a screen that takes no 0 would put the 5 back, before the next digit.
    const isEmptied = typed.length < text.length && /^00+(?!\d)/.test(typed.replaceAll(',', ''));
    const digits = isEmptied ? '' : readDigits(typed);
    pointBehind.current = unseenPoint(typed, text, shown(digits, true), pointBehind.current);
    onChangeValue?.(digits);
  }

  return (
    <View style={bottomMargin}>
      {label ? <FieldHeading>{label}</FieldHeading> : null}
      <View
        style={[
          styles.row,
          showContainerBorder && atomicStyles.borderGray200,
          style,
          {paddingRight: roomFor(suffixIcon || suffix)},
        ]}
      >
        {prefix ? (
          <View style={typeof prefix === 'string' ? atomicStyles.pr6 : atomicStyles.pr8}>
            {typeof prefix === 'string' ? (
              <KvSize16Weight460 color={TypographyColors.bold}>{prefix}</KvSize16Weight460>
            ) : (
              prefix
            )}
          </View>
        ) : null}
        <TextField
          aria-label={label || placeholder}
          {...field}
          aria-invalid={isError}
          testID={testID}
          placeholder={placeholder}
          placeholderTextColor={baseColors.gray_500}
          value={text}
          onChange={formatInputWithCommas ? keepCaret : undefined}
          onChangeText={change}
          onSubmitEditing={onSubmit}
          onBlur={event => {
            pointBehind.current = '';
            onBlur?.(event);
            onEndEdit?.();
          }}
          // Asked at each touch; "no" leaves the touch to the field.
          onStartShouldSetResponderCapture={() => {
            onClick?.();
            return false;
          }}
          editable={!isDisabled}
          multiline={isMultiline}
          scrollEnabled={isScrollEnabled}
          placeStyle={[styles.place, isButtonInline ? styles.half : atomicStyles.flexOne]}
          style={[styles.field, isMultiline && styles.multiline, {color: textColor(isError, isDisabled)}]}
        />
        {suffixIcon ? (
          <KvPressable
            role="button"
            aria-label={typeof suffixIcon === 'string' ? suffixIcon : suffixLabel}
            testID={`icon-dismiss-${testID ?? ''}`}
            onPress={suffixClick}
            style={[styles.end, styles.action, behind]}
          >
            {typeof suffixIcon === 'string' ? (
              <KvSize16Weight460 color={TypographyColors.primary} textAlign="center">
                {suffixIcon}
              </KvSize16Weight460>
            ) : (
              suffixIcon
            )}
          </KvPressable>
        ) : null}
        {suffix ? (
          <View style={[styles.end, styles.unit, behind]}>
            <KvSize16Weight460 color={TypographyColors.weak}>{suffix}</KvSize16Weight460>
          </View>
        ) : null}
      </View>
      {suggestMsg}
    </View>
  );
}

/** What is typed ends before the icon or the word at the field's end. */
function roomFor(suffixIcon: ReactNode) {
  if (!suffixIcon) return 16;
  return typeof suffixIcon === 'string' ? 12 + 8 * suffixIcon.length : 32;
}

function textColor(isError: boolean, isDisabled: boolean) {
  if (isError) return baseColors.red_600;
  return isDisabled ? baseColors.gray_500 : baseColors.gray_800;
}

/** The number 0 is no amount yet; a typed "0" is shown. */
function shown(value: string | number | undefined, withCommas: boolean) {
  if (!value) return '';
  return String(withCommas ? currencyFormatter(Number(value)) : value);
}

function bareDigits(text: string) {
  const digits = removeCommasFromNumber(text);
  return isNumberOnly(digits) ? digits : '';
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    borderRadius: 14,
    paddingLeft: 16,
    backgroundColor: baseColors.white,
  },
  place: {alignSelf: 'stretch'},
  field: {paddingRight: 12},
  half: {width: '50%'},
  multiline: {paddingVertical: 12, textAlignVertical: 'top'},
  end: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    paddingRight: 12,
    borderRadius: 14,
    justifyContent: 'center',
  },
  // As wide as the room that the row keeps free, so that a finger finds a small icon.
  action: {minWidth: 44, alignItems: 'flex-end'},
  unit: {paddingRight: 18},
});
