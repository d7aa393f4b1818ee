import type {Ref} from 'react';
import {StyleSheet, TextInput, type TextInputProps} from 'react-native';
import {baseColors} from './baseColors';
import {textStyles} from './typography';

export type TextFieldProps = TextInputProps & {ref?: Ref<TextInput>};

/** Every typed text of the app: the phone's text size leaves its fields alone, and nothing corrects what is typed. */
export function TextField({style, ...props}: TextFieldProps) {
  return (
    <TextInput
      placeholderTextColor={baseColors.gray_500}
      underlineColorAndroid="transparent"
      {...props}
      allowFontScaling={false}
      autoCorrect={false}
      spellCheck={false}
      style={[styles.field, style]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    fontFamily: textStyles.KvSize16Weight460.fontFamily,
    fontSize: 16,
    padding: 0,
    minWidth: 0,
    // The cursor tells where the focus is.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
