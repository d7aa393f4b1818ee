import {StyleSheet, View} from 'react-native';
import {NUMBER_5} from '#/domain/numbers';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';

type Props = {numberOfSectionsToBeFilled: number; colorToBeFilled: string; numberOfSections?: number};

export const StrengthMeter = ({
  numberOfSectionsToBeFilled,
  colorToBeFilled,
  numberOfSections = NUMBER_5,
}: Props) => (
  <View
    role="img"
    aria-label={`${numberOfSectionsToBeFilled} of ${numberOfSections}`}
    style={atomicStyles.flexRow}
  >
    {Array.from({length: numberOfSections}, (_, place) => place).map(place => (
      <View
        key={place}
        testID={`strength-meter-section-${place}`}
        style={[
          styles.section,
          {backgroundColor: numberOfSectionsToBeFilled > place ? colorToBeFilled : baseColors.gray_100},
          place === 0 && styles.first,
          place === numberOfSections - 1 && styles.last,
        ]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  section: {flex: 1, height: 4, marginHorizontal: 1},
  first: {borderTopLeftRadius: 12, borderBottomLeftRadius: 12},
  last: {borderTopRightRadius: 12, borderBottomRightRadius: 12},
});
