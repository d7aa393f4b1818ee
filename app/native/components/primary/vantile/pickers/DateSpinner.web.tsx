import {StyleSheet, View} from 'react-native';
import {type DateSpinnerProps, withinRange} from './pickerData';
import {Wheel} from './Wheel';

export const isDialog = false;

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

/** Three wheels: day, month and year. */
export function DateSpinner({date, minDate, maxDate, onChange, isDisabled, testID}: DateSpinnerProps) {
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()];
  const firstYear = minDate.getFullYear();

  function turn(nextYear: number, nextMonth: number, nextDay: number) {
    const last = new Date(nextYear, nextMonth + 1, 0).getDate();
    const next = new Date(date);
    next.setFullYear(nextYear, nextMonth, Math.min(nextDay, last));
    onChange(withinRange(next, minDate, maxDate));
  }

  const wheels = [
    {
      label: 'Day',
      entries: range(1, new Date(year, month + 1, 0).getDate()),
      selected: day - 1,
      onSelect: (index: number) => turn(year, month, index + 1),
    },
    {label: 'Month', entries: MONTHS, selected: month, onSelect: (index: number) => turn(year, index, day)},
    {
      label: 'Year',
      entries: range(firstYear, maxDate.getFullYear()),
      selected: year - firstYear,
      onSelect: (index: number) => turn(firstYear + index, month, day),
    },
  ];

  return (
    <View testID={testID} style={styles.wheels}>
      {wheels.map(wheel => (
        <View key={wheel.label} style={styles.wheel}>
          <Wheel {...wheel} isDisabled={isDisabled} />
        </View>
      ))}
    </View>
  );
}

const range = (first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, step) => String(first + step));

const styles = StyleSheet.create({
  wheels: {flexDirection: 'row', paddingHorizontal: 12},
  wheel: {flex: 1},
});
