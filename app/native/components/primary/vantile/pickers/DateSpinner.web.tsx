import {type ComponentProps, useEffect, useRef} from 'react';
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

  return (
    <View testID={testID} style={styles.wheels}>
      <Column
        label="Day"
        entries={range(1, new Date(year, month + 1, 0).getDate())}
        selected={day - 1}
        onSelect={index => turn({day: index + 1})}
        isDisabled={isDisabled}
      />
      <Column
        label="Month"
        entries={MONTHS}
        selected={month}
        onSelect={index => turn({month: index})}
        isDisabled={isDisabled}
      />
      <Column
        label="Year"
        entries={range(firstYear, maxDate.getFullYear())}
        selected={year - firstYear}
        onSelect={index => turn({year: firstYear + index})}
        isDisabled={isDisabled}
      />
    </View>
  );
}

const Column = (wheel: ComponentProps<typeof Wheel>) => (
  <View style={styles.wheel}>
    <Wheel {...wheel} />
  </View>
);

const range = (first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, step) => String(first + step));

const styles = StyleSheet.create({
  wheels: {flexDirection: 'row', paddingHorizontal: 12},
  wheel: {flex: 1},
});
