import {useEffect, useRef} from 'react';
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

  // A button stops all wheels at once: each goes on from what the one before it has changed.
  const turned = useRef(date);
  useEffect(() => {
    turned.current = date;
  });

  function turn(to: {year?: number; month?: number; day?: number}) {
    const next = new Date(turned.current);
    const toYear = to.year ?? next.getFullYear();
    const toMonth = to.month ?? next.getMonth();
    const last = new Date(toYear, toMonth + 1, 0).getDate();
    next.setFullYear(toYear, toMonth, Math.min(to.day ?? next.getDate(), last));
    turned.current = next;
    onChange(withinRange(next, minDate, maxDate));
  }

  const wheels = [
    {
      label: 'Day',
      entries: range(1, new Date(year, month + 1, 0).getDate()),
      selected: day - 1,
      onSelect: (index: number) => turn({day: index + 1}),
    },
    {label: 'Month', entries: MONTHS, selected: month, onSelect: (index: number) => turn({month: index})},
    {
      label: 'Year',
      entries: range(firstYear, maxDate.getFullYear()),
      selected: year - firstYear,
      onSelect: (index: number) => turn({year: firstYear + index}),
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
