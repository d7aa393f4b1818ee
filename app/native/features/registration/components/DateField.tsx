import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvDatePicker} from '#/components/primary/vantile/pickers/KvDatePicker';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {formateDateForDatePicker, readDate} from '#/domain/dates';

type Props = {
  label: string;
  placeholder: string;
  testID: string;
  pickerID: string;
  /** As the date picker shows it. */
  date: string;
  onChange: (date: string) => void;
  /** The picker has closed, with or without a new date. */
  onClose?: () => void;
  isDisabled?: boolean;
  /** The line below the field. */
  hint?: ReactNode;
  /** The days on offer; without it, all that are past. */
  range?: {minDate: Date; maxDate: Date};
  /** Above the picker's wheels. */
  heading?: ReactNode;
  startIcon?: ReactNode;
};

/** A day in the past, unless a range is given. */
export function DateField({
  label,
  placeholder,
  testID,
  pickerID,
  date,
  onChange,
  onClose,
  isDisabled,
  hint,
  range,
  heading,
  startIcon,
}: Props) {
  const [isPicking, setPicking] = useState(false);
  return (
    <View style={atomicStyles.mb20}>
      <KvDropdown
        label={label}
        startIcon={startIcon}
        placeholder={placeholder}
        testID={testID}
        selectedValue={date}
        dropdownClick={() => setPicking(true)}
        isDisabled={isDisabled}
      />
      {hint}
      <KvDatePicker
        show={isPicking}
        testID={pickerID}
        date={date ? readDate(date).toDate() : new Date()}
        minDate={range?.minDate}
        maxDate={range?.maxDate ?? new Date()}
        label={heading}
        onValueChange={picked => onChange(formateDateForDatePicker(picked))}
        onDismiss={() => {
          setPicking(false);
          onClose?.();
        }}
      />
    </View>
  );
}
