import {StyleSheet, View} from 'react-native';
import {baseColors} from '../baseColors';

const {gray_100, gray_200, gray_300, gray_400, blue_600, white} = baseColors;

/** The ring on a row stands out more than the one on a card. */
const looks = {
  row: {borderWidth: 1.5, idle: gray_400, disabled: {borderColor: gray_400, backgroundColor: gray_200}},
  card: {borderWidth: 1, idle: gray_300, disabled: {borderColor: gray_200, backgroundColor: gray_100}},
};

type Props = {look: keyof typeof looks; isChecked: boolean; isDisabled?: boolean};

/** The ring of a choice, with a dot once it is made. */
export function RadioMark({look, isChecked, isDisabled = false}: Props) {
  const {borderWidth, idle, disabled} = looks[look];
  const colors = isChecked ? {borderColor: blue_600, backgroundColor: blue_600} : {borderColor: idle};
  return (
    <View style={[styles.ring, {borderWidth}, isDisabled ? disabled : colors]}>
      {isChecked && <View style={[styles.dot, {backgroundColor: isDisabled ? gray_400 : white}]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {width: 18, height: 18, borderRadius: 12, alignItems: 'center', justifyContent: 'center'},
  dot: {width: 8, height: 8, borderRadius: 7},
});
