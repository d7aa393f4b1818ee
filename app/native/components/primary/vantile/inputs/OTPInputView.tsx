import {memo, type Ref, useImperativeHandle, useRef, useState} from 'react';
import {
  type GestureResponderEvent,
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {useSteady} from '../useSteady';
import {TextField, type TextFieldProps} from './TextField';

export const OTP_INPUT_ID = 'numinput-otp';

const codeToArray = (code?: string) => [...(code ?? '')];

export type OtpHandle = {focusField: (index: number) => void};

type Props = {
  ref?: Ref<OtpHandle>;
  pinCount?: number;
  autoFocusOnLoad?: boolean;
  secureTextEntry?: boolean;
  editable?: boolean;
  keyboardType?: KeyboardTypeOptions;
  /** Shows every cell empty, and begins at the first one on a press. */
  clearInputs?: boolean;
  placeholderCharacter?: string;
  placeholderTextColor?: string;
  selectionColor?: string;
  style?: StyleProp<ViewStyle>;
  codeInputFieldStyle?: TextStyle;
  codeInputHighlightStyle?: TextStyle;
  code?: string;
  onCodeChanged?: (code: string) => void;
  onCodeFilled?: (code: string) => void;
  /** Lets Android offer the code of a message that comes in. */
  shouldReadOtpFromSms?: boolean;
  /** The code that stands here is wrong: what is typed after its last digit begins another one. */
  isRefused?: boolean;
};

export function OTPInputView({
  ref,
  pinCount = 6,
  autoFocusOnLoad = false,
  secureTextEntry = false,
  editable = true,
  keyboardType = 'number-pad',
  clearInputs = false,
  placeholderCharacter = '',
  placeholderTextColor,
  selectionColor = '#000',
  style,
  codeInputFieldStyle,
  codeInputHighlightStyle,
  code,
  onCodeChanged,
  onCodeFilled,
  shouldReadOtpFromSms = false,
  isRefused = false,
}: Props) {
  const fields = useRef<(TextInput | null)[]>([]);
  const [given, setGiven] = useState(code);
  const [cells, setCells] = useState(() => codeToArray(code));
  const first = Math.max(cells.length - 1, 0);
  const [focusedAtFirst] = useState(autoFocusOnLoad && first < pinCount ? first : -1);
  const [selected, setSelected] = useState(focusedAtFirst);
  if (code !== given) {
    setGiven(code);
    setCells(codeToArray(code));
  }

  function focusField(index: number) {
    if (!fields.current[index]) return;
    fields.current[index].focus();
    setSelected(index);
  }
  useImperativeHandle(ref, () => ({focusField}));

  function blurAll() {
    for (const field of fields.current) field?.blur();
    setSelected(-1);
  }

  function change(index: number, text: string) {
    const old = cells[index] ?? '';
    const next = [...cells];
    let cursor = index;
    if (text.length === pinCount || text.length - old.length === pinCount) {
      next.splice(0, next.length, ...added(text, old));
    } else if (text === '' && cells.length > 0) {
      next.pop();
    } else if (cells.length >= pinCount) {
      // A full row has no room: the new digit takes the place of its cell's, and those behind it go.
      const isLast = index === pinCount - 1;
      if (isLast && !isRefused) return;
      const start = isLast ? 0 : index;
      const written = added(text, old).slice(0, pinCount - start);
      next.splice(start, pinCount, ...written);
      cursor = start + written.length - 1;
    } else {
      const written = codeToArray(text).slice(0, pinCount - index);
      next.splice(index, written.length, ...written);
      cursor = index + written.length - 1;
    }
    const joined = next.join('');
    setCells(next);
    onCodeChanged?.(joined);
    if (joined.length >= pinCount && onCodeFilled) {
      onCodeFilled(joined);
      blurAll();
    } else if (text !== '' && cursor < pinCount - 1) {
      focusField(cursor + 1);
    }
  }

  /** What is typed, pasted or filled in may stand before or after the digit that the cell already had, or in its place. */
  function added(text: string, old: string) {
    if (text.length === pinCount || text.length <= old.length) return codeToArray(text);
    return codeToArray(text.startsWith(old) ? text.slice(old.length) : text.slice(0, -old.length));
  }

  function press({target}: GestureResponderEvent) {
    // In the browser a touch of the first cell comes by here as well.
    if (target === fields.current[0]) return;
    if (!clearInputs) return focusField(Math.min(cells.length, pinCount - 1));
    if (code === '') setCells([]);
    focusField(0);
  }

  // Steady handlers: a typed digit then redraws its own cell and none of the others.
  const onText = useSteady(change);
  const onBackspace = useSteady((index: number) => {
    if (index === 0 || cells[index]) return;
    change(index - 1, '');
    focusField(index - 1);
  });
  function keep(index: number, field: TextInput | null) {
    fields.current[index] = field;
  }

  return (
    <View testID="OTPInputView" style={style}>
      {/* A finger may land anywhere in the row; a screen reader goes from cell to cell. */}
      <KvPressable accessible={false} tabIndex={-1} onPress={press} style={styles.row}>
        {Array.from({length: pinCount}, (_, index) => (
          <Cell
            key={index}
            index={index}
            keep={keep}
            aria-label={`Digit ${index + 1} of ${pinCount}`}
            value={clearInputs ? '' : (cells[index] ?? '')}
            onText={onText}
            onBackspace={onBackspace}
            autoFocus={index === focusedAtFirst}
            autoComplete={shouldReadOtpFromSms ? 'one-time-code' : 'off'}
            keyboardType={keyboardType}
            secureTextEntry={secureTextEntry}
            editable={editable}
            placeholder={placeholderCharacter}
            placeholderTextColor={placeholderTextColor ?? codeInputFieldStyle?.color ?? baseColors.white}
            selectionColor={selectionColor}
            fieldStyle={codeInputFieldStyle}
            highlight={index === selected ? codeInputHighlightStyle : undefined}
          />
        ))}
      </KvPressable>
    </View>
  );
}

type CellProps = TextFieldProps & {
  index: number;
  keep: (index: number, field: TextInput | null) => void;
  onText: (index: number, text: string) => void;
  onBackspace: (index: number) => void;
  fieldStyle?: TextStyle;
  highlight?: TextStyle;
};

// Memoised by hand, as the compiler keeps a list only as a whole.
const Cell = memo(function Cell({
  index,
  keep,
  onText,
  onBackspace,
  fieldStyle,
  highlight,
  ...field
}: CellProps) {
  const style = StyleSheet.flatten([styles.cell, fieldStyle, highlight]);
  return (
    <View testID="inputSlotView" style={{pointerEvents: index === 0 ? 'auto' : 'none'}}>
      <TextField
        {...field}
        ref={input => keep(index, input)}
        testID={OTP_INPUT_ID}
        textContentType="oneTimeCode"
        onChangeText={text => onText(index, text)}
        onKeyPress={({nativeEvent}) => nativeEvent.key === 'Backspace' && onBackspace(index)}
        placeStyle={{width: style.width, height: style.height}}
        style={style}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  cell: {
    width: 45,
    height: 45,
    borderWidth: 1,
    borderRadius: 3,
    textAlign: 'center',
    color: baseColors.white,
    fontFamily: undefined,
  },
});
