import {useState} from 'react';
import {CalenderIcon} from '#/components/icons/CalenderIcon';
import {formatDate, getFormattedDate, readDate} from '#/domain/dates';
import {KvDatePicker} from './KvDatePicker';
import {KvDropdown} from './KvDropdown';

type Props = {
  /** "YYYY-MM-DD", or empty. */
  value: string;
  onChange: (day: string) => void;
  placeholder: string;
  label?: string;
  format: string;
  /** For a day that was picked since the field appeared. */
  pickedFormat?: string;
  minDate?: Date;
  maxDate?: Date;
  /** Where the picker starts while there is no value; otherwise today. */
  opensAt?: Date;
  hasIcon?: boolean;
  isDisabled?: boolean;
  showContainerBorder?: boolean;
  testID: string;
  pickerTestID?: string;
};

/** A day, with the picker behind it. */
export function DateField({
  value,
  onChange,
  format,
  pickedFormat = format,
  minDate,
  maxDate,
  opensAt,
  hasIcon = true,
  pickerTestID,
  ...dropdown
}: Props) {
  const [first] = useState(value);
  const [openedAt, setOpenedAt] = useState<Date>();
  return (
    <>
      <KvDropdown
        {...dropdown}
        startIcon={hasIcon && <CalenderIcon width={20} height={20} />}
        selectedValue={formatDate(value, value === first ? format : pickedFormat)}
        dropdownClick={() => setOpenedAt(new Date())}
      />
      {/* Made only when asked for: it then lies above a sheet that the field stands in. */}
      {openedAt && (
        <KvDatePicker
          testID={pickerTestID}
          show
          date={value ? readDate(value).toDate() : (opensAt ?? openedAt)}
          minDate={minDate}
          maxDate={maxDate ?? openedAt}
          onValueChange={picked => onChange(getFormattedDate(picked))}
          onDismiss={() => setOpenedAt(undefined)}
        />
      )}
    </>
  );
}
