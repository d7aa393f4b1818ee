import {useState} from 'react';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {addDaysToDate, DAYS_IN_100_YEARS} from '#/domain/dates';

type Props = {
  /** In the date picker's format, or empty. */
  maturity: string;
  onChange: (maturity: string) => void;
  testID: string;
  pickerTestID: string;
  showContainerBorder?: boolean;
};

export function LoanEndField({maturity, onChange, ...field}: Props) {
  const [range] = useState(() => ({
    minDate: new Date(),
    maxDate: addDaysToDate(new Date(), DAYS_IN_100_YEARS),
  }));
  return (
    <DateField
      {...field}
      {...range}
      placeholder="EMI end date"
      hasIcon
      isHeldAsShown
      style={null}
      value={maturity}
      onChange={onChange}
    />
  );
}
