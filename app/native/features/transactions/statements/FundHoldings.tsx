import {use, useState} from 'react';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {DD_MMMM_YYYY} from '#/domain/dates';
import {dispatch, useAppSelector} from '#/state/store';
import {fetchFundHoldings} from '../statementsSlice';
import {StatementContext, useStatementLoad} from './context';
import {NoStatements} from './NoStatements';

const include = 'portfolio.holdings,portfolio.fund_returns';

export function FundHoldings() {
  const {setPayloadForEmail} = use(StatementContext);
  const isPresent = useAppSelector(state => state.statements.fundHoldingsPresent);
  const [date, setDate] = useState('');
  const isWaiting = useStatementLoad(investor_id => dispatch(fetchFundHoldings({investor_id, include})));
  if (isWaiting) return null;
  if (!isPresent)
    return (
      <NoStatements
        title="No fund holdings available"
        description="Start investing to view your fund holdings statements."
      />
    );
  return (
    <DateField
      testID="dropdown-holdings-date"
      pickerTestID="date-picker-holdings-date"
      format={DD_MMMM_YYYY}
      style={null}
      label="Holdings as of date"
      placeholder="Select a date"
      value={date}
      onChange={picked => {
        setDate(picked);
        setPayloadForEmail({as_on_date: picked});
      }}
    />
  );
}
