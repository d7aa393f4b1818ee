/*
 * Keeps the date picker shown, as `show` is constant and both callbacks do nothing.
 */
import {KvDatePicker} from '#/components/primary/vantile/KvDatePicker';

const nothing = () => {};

export const KvDatePickerDemo = () => (
  <KvDatePicker
    show
    date={new Date()}
    minDate={new Date('2022-11-19')}
    maxDate={new Date('2023-11-19')}
    onValueChange={nothing}
    onDismiss={nothing}
  />
);
