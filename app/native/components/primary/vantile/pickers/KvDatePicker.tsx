import type {ReactNode} from 'react';
import {SheetLayer} from '#/components/overlay/SheetLayer';
import {screen} from '#/components/screen';

export type DatePickerProps = {
  date: Date;
  minDate?: Date;
  maxDate?: Date;
  /** Gets the date as text, to be read with `new Date()`. */
  onValueChange: (date: string) => void;
  /** Called whenever the picker closes, after the date. */
  onDismiss: () => void;
  testID?: string;
  is24Hour?: boolean;
  isDisabled?: boolean;
  /** Stands above the wheels. */
  label?: ReactNode;
};

const EARLIEST = new Date('1900-01-01');
const LATEST = new Date();

const DatePanel = screen(() => import('./DatePanel').then(module => module.DatePanel));

export const KvDatePicker = ({
  show = false,
  minDate = EARLIEST,
  maxDate = LATEST,
  ...picker
}: DatePickerProps & {show?: boolean}) => (
  <SheetLayer isShown={show} onBack={picker.onDismiss}>
    <DatePanel {...picker} minDate={minDate} maxDate={maxDate} />
  </SheetLayer>
);
