import {use, useState} from 'react';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {choiceProps} from './choiceProps';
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
      placeholder="Select financial year"
      {...choiceProps(options, year)}
      onPick={option => {
        setYear(option);
        setPayloadForEmail({from_year: option.key, to_year: String(Number(option.key) + 1)});
      }}
    />
  );
}
