import {dispatch, useAppSelector} from '#/state/store';
import {fetchCapitalGains} from '../statementsSlice';
import {getFinancialYearsOptions} from './choices';
import {useStatementLoad} from './context';
import {NoStatements} from './NoStatements';
import {YearField} from './YearField';

export function CapitalGains() {
  const years = useAppSelector(state => state.statements.capitalGainsYears);
  const isWaiting = useStatementLoad(investor_id => dispatch(fetchCapitalGains({investor_id})));
  if (isWaiting) return null;
  if (!years.length)
    return (
      <NoStatements
        title="No capital gains available"
        description="Start investing to view your capital gains statements."
      />
    );
  return <YearField options={getFinancialYearsOptions(years)} />;
}
