import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Eye} from '#/components/icons/Eye';
import {EyeOff} from '#/components/icons/EyeOff';
import {deviceOS} from '#/platform/os';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {KvSize15Weight440, KvSize15Weight520, TypographyColors} from '../typography';
import {useAnnouncement} from '../useAnnouncement';
import {InputInfo} from './InputInfo';
import {TextField, type TextFieldProps} from './TextField';

export const MIN_LENGTH_INFO = 'Must contain at least 8 characters';
export const STRONG_INFO = 'Strong enough';
const INPUT_TEST_ID = 'textinput-password';
const SECURE_TOGGLE_BUTTON = 'button-secure-toggle';

const MIN_LENGTH = 8;

type Props = Pick<TextFieldProps, 'autoComplete'> & {
  value?: string;
  onChangeText?: (text: string, isValid: boolean) => void;
  /** Asked for passwords that are long enough. */
  customValidator?: (text: string) => boolean;
  placeholder?: string;
  label?: string;
  errorMsg?: string;
  showPasswordInfo?: boolean;
  testID?: string;
  isAutoFocus?: boolean;
  onSubmit?: () => void;
};

export function PasswordInput({
  value = '',
  onChangeText,
  customValidator = () => true,
  placeholder = 'Enter Password',
  label,
  errorMsg = '',
  showPasswordInfo = false,
  testID = INPUT_TEST_ID,
  isAutoFocus = false,
  onSubmit,
  autoComplete = showPasswordInfo ? 'new-password' : 'current-password',
}: Props) {
  const [given, setGiven] = useState(value);
  const [text, setText] = useState(value);
  const [isMasked, setIsMasked] = useState(true);
  const [isFocused, setIsFocused] = useState(isAutoFocus);
  const [hint, setHint] = useState(MIN_LENGTH_INFO);
  const isHintShown = showPasswordInfo && isFocused;
  const live = useAnnouncement(isHintShown ? hint : '', {cutsIn: true});
  if (value !== given) {
    setGiven(value);
    setText(value);
  }

  function change(next: string) {
    // White space inside a password is a slip of the finger.
    if (/\s/.test(next) && /\S/.test(next)) return;
    const isValid = next.length >= MIN_LENGTH && customValidator(next);
    setText(next);
    setHint(isValid ? STRONG_INFO : MIN_LENGTH_INFO);
    onChangeText?.(next, isValid);
  }

  return (
    <View>
      {label ? (
        <View style={[atomicStyles.px8, atomicStyles.pb8]}>
          <KvSize15Weight520 color={TypographyColors.base}>{label}</KvSize15Weight520>
        </View>
      ) : null}
      <View style={styles.box}>
        <TextField
          aria-label={label || placeholder}
          aria-invalid={errorMsg !== ''}
          testID={testID}
          value={text}
          onChangeText={change}
          placeholder={placeholder}
          secureTextEntry={isMasked}
          autoCapitalize="none"
          autoComplete={autoComplete}
          autoFocus={isAutoFocus}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          onSubmitEditing={onSubmit}
          placeStyle={atomicStyles.flexOne}
          style={styles.field}
        />
        {(text !== '' || isFocused) && (
          <KvPressable
            role="button"
            aria-label={isMasked ? 'Show password' : 'Hide password'}
            testID={SECURE_TOGGLE_BUTTON}
            onPress={() => setIsMasked(!isMasked)}
            style={styles.toggle}
          >
            {isMasked ? <Eye width={16} height={16} /> : <EyeOff width={16} height={16} />}
          </KvPressable>
        )}
      </View>
      {isHintShown && (
        <View {...live} style={[atomicStyles.mt12, atomicStyles.px8]}>
          <KvSize15Weight440 color={TypographyColors.weak}>{hint}</KvSize15Weight440>
        </View>
      )}
      {errorMsg !== '' && <InputInfo message={errorMsg} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'stretch',
    minHeight: 46,
    backgroundColor: baseColors.white,
    borderWidth: 1,
    borderColor: baseColors.white,
    borderRadius: 13,
  },
  field: {
    fontFamily: undefined,
    color: baseColors.gray_800,
    paddingLeft: 16,
    paddingRight: 10,
    paddingVertical: deviceOS() === 'ios' ? 12 : 8,
  },
  toggle: {justifyContent: 'center', minWidth: 44, alignItems: 'flex-end', paddingRight: 16},
});
