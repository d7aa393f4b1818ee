import DateTimePicker from '@react-native-community/datetimepicker';
import {useState} from 'react';
import {deviceOS} from '#/platform/os';
import type {DateSpinnerProps} from './pickerData';

/** Android shows its wheels in a dialog of its own. */
export const isDialog = deviceOS() === 'android';

export function DateSpinner(props: DateSpinnerProps) {
  // An open dialog would open again at every changed property, so it keeps the first ones.
  const [first] = useState(props);
  const {date, minDate, maxDate, onChange, onCancel, isDisabled, ...picker} = isDialog ? first : props;
  return (
    <DateTimePicker
      {...picker}
      mode="date"
      display="spinner"
      value={date}
      minimumDate={minDate}
      maximumDate={maxDate}
      disabled={isDisabled}
      onValueChange={(_, next) => onChange(next)}
      onDismiss={onCancel}
    />
  );
}
