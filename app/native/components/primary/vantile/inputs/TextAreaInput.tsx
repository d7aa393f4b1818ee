import {StyleSheet, View} from 'react-native';
import {deviceOS} from '#/platform/os';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {TEXT_AREA_INPUT_IOS_PADDING} from '../constants';
import {TypographyColors} from '../typography';
import {TextField} from './TextField';

type Props = {
  value?: string;
  onChangeText: (text: string) => void;
  placeholder?: string;
  testID?: string;
  shouldAutoFocus?: boolean;
};

export function TextAreaInput({value, onChangeText, placeholder, testID, shouldAutoFocus = false}: Props) {
  return (
    <View style={styles.box}>
      <TextField
        aria-label={placeholder}
        testID={testID}
        value={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        placeholderTextColor={TypographyColors.low_contrast}
        autoFocus={shouldAutoFocus}
        multiline
        placeStyle={atomicStyles.flexOne}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 100,
    backgroundColor: baseColors.white,
    borderRadius: 13,
    paddingHorizontal: 16,
    paddingBottom: 10,
    paddingTop: deviceOS() === 'ios' ? TEXT_AREA_INPUT_IOS_PADDING : 0,
  },
  field: {textAlignVertical: 'top', paddingTop: 10},
});
