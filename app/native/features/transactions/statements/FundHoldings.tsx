import {use, useState} from 'react';
import {formatDate} from '#/domain/dates';
import {dispatch, useAppSelector} from '#/state/store';
import {fetchFundHoldings} from '../statementsSlice';
import {StatementContext, useStatementLoad} from './context';
import {DateField} from './DateField';
import {NoStatements} from './NoStatements';

const include = 'portfolio.holdings,portfolio.fund_returns';

export function FundHoldings() {
  const {setPayloadForEmail} = use(StatementContext);
  const isPresent = useAppSelector(state => state.statements.fundHoldingsPresent);
  const [date, setDate] = useState<Date>();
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
      name="holdings-date"
      label="Holdings as of date"
      placeholder="Select a date"
      date={date}
      onPick={picked => {
        setDate(picked);
        setPayloadForEmail({as_on_date: formatDate(picked, 'YYYY-MM-DD')});
      }}
    />
  );
}
