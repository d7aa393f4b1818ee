import {type ReactNode, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {CalenderIcon} from '#/components/icons/CalenderIcon';
import {formatDate, PICKER_FORMAT, readDate, WIRE_FORMAT} from '#/domain/dates';
import {atomicStyles} from '../atomicStyles';
import {KvDatePicker} from './KvDatePicker';
import {KvDropdown} from './KvDropdown';

type Props = {
  /** Empty until a day is chosen. */
  value: string;
  onChange: (day: string) => void;
  /** `onChange` gets the day as it is shown, and not as "YYYY-MM-DD". */
  isHeldAsShown?: boolean;
  /** The picker has closed, with or without a new day. */
  onClose?: () => void;
  placeholder: string;
  label?: string;
  /** The line below the field. */
  hint?: ReactNode;
  /** Above the picker's wheels. */
  heading?: ReactNode;
  format?: string;
  /** The format for a day that was picked since the field appeared. */
  pickedFormat?: string;
  minDate?: Date;
  /** Today if it isn't given. */
  maxDate?: Date;
  /** The day on which the picker opens while there is no value; today if it isn't given. */
  opensAt?: Date;
  hasIcon?: boolean;
  isDisabled?: boolean;
  showContainerBorder?: boolean;
  /** Replaces the gap below a form's field. */
  style?: StyleProp<ViewStyle>;
  testID: string;
  pickerTestID?: string;
};

/** A day, with the picker behind it. */
export function DateField({
  value,
  onChange,
  isHeldAsShown = false,
  onClose,
  hint,
  heading,
  format = PICKER_FORMAT,
  pickedFormat = format,
  minDate,
  maxDate,
  opensAt,
  hasIcon = false,
  style = atomicStyles.mb20,
  pickerTestID,
  ...dropdown
}: Props) {
  const [first] = useState(value);
  const [openedAt, setOpenedAt] = useState<Date>();
  return (
    <View style={style}>
      <KvDropdown
        {...dropdown}
        startIcon={hasIcon && <CalenderIcon width={20} height={20} />}
        selectedValue={formatDate(value, value === first ? format : pickedFormat)}
        dropdownClick={() => setOpenedAt(new Date())}
      />
      {hint}
      {/* Made only when asked for: it then lies above a sheet that the field stands in. */}
      {openedAt && (
        <KvDatePicker
          testID={pickerTestID}
          show
          label={heading}
          date={value ? readDate(value).toDate() : (opensAt ?? openedAt)}
          minDate={minDate}
          maxDate={maxDate ?? openedAt}
          onValueChange={picked => onChange(formatDate(picked, isHeldAsShown ? format : WIRE_FORMAT) ?? '')}
          onDismiss={() => {
            setOpenedAt(undefined);
            onClose?.();
          }}
        />
      )}
    </View>
  );
}
