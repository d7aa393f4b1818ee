import {use, useState} from 'react';
import {ChoiceField} from './ChoiceField';
import type {Option} from './choices';
import {StatementContext} from './context';

/** The financial year that a statement is about. */
export function YearField({options}: {options: Option[]}) {
  const {setPayloadForEmail} = use(StatementContext);
  const [year, setYear] = useState<Option>();
  return (
    <ChoiceField
      testID="financial-year"
      label="Financial Year"
      heading="Financial Year"
      placeholder="Select financial year"
      options={options}
      chosen={year}
      onChoose={option => {
        setYear(option);
        setPayloadForEmail({from_year: option.key, to_year: String(Number(option.key) + 1)});
      }}
    />
  );
}
