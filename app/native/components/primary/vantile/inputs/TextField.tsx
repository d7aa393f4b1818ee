import type {Ref} from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {baseColors} from '../baseColors';
import {textStyles} from '../typography';

export type TextFieldProps = TextInputProps & {
  ref?: Ref<TextInput>;
  /** The style of a view that the field fills. It spares a browser laying out the page for each letter. */
  placeStyle?: StyleProp<ViewStyle>;
};

/** The field behind every input. It ignores the phone's text size, and nothing corrects what is typed. */
export function TextField({style, placeStyle, ...props}: TextFieldProps) {
  const field = (
    <TextInput
      placeholderTextColor={baseColors.gray_500}
      underlineColorAndroid="transparent"
      {...props}
      allowFontScaling={false}
      autoCorrect={false}
      spellCheck={false}
      style={[styles.field, placeStyle && styles.filling, style]}
    />
  );
  return placeStyle ? <View style={placeStyle}>{field}</View> : field;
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
  // Phones don't know the property.
  filling: {...StyleSheet.absoluteFill, ...({contain: 'strict'} as TextStyle)},
});
