import {useState} from 'react';
import {View} from 'react-native';
import {KvDatePicker} from '#/components/primary/vantile/pickers/KvDatePicker';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {DD_MMMM_YYYY, formatDate} from '#/domain/dates';

type Props = {
  /** Ends the test ids of the field and of its picker. */
  name: string;
  label?: string;
  placeholder: string;
  isDisabled?: boolean;
  date?: Date;
  minDate?: Date;
  /** Today without it. */
  maxDate?: Date;
  onPick: (date: Date) => void;
};

/** A field for a day that has passed, or today. */
export function DateField({name, date, minDate, maxDate, onPick, ...field}: Props) {
  const [isOpen, setOpen] = useState(false);
  const [today] = useState(() => new Date());
  return (
    <View>
      <KvDropdown
        {...field}
        testID={`dropdown-${name}`}
        selectedValue={formatDate(date, DD_MMMM_YYYY)}
        dropdownClick={() => setOpen(true)}
      />
      <KvDatePicker
        testID={`date-picker-${name}`}
        show={isOpen}
        date={date ?? today}
        minDate={minDate}
        maxDate={maxDate ?? today}
        onValueChange={text => onPick(new Date(text))}
        onDismiss={() => setOpen(false)}
      />
    </View>
  );
}
