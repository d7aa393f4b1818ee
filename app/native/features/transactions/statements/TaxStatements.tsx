import {dispatch, useAppSelector} from '#/state/store';
import {fetchTaxStatementYears} from '../statementsSlice';
import {getFinancialYearsOptions} from './choices';
import {useStatementLoad} from './context';
import {NoStatements} from './NoStatements';
import {YearField} from './YearField';

export function TaxStatements() {
  const years = useAppSelector(state => state.statements.taxStatementYears);
  const isWaiting = useStatementLoad(investor_id => dispatch(fetchTaxStatementYears({investor_id})));
  if (isWaiting) return null;
  if (!years.length)
    return (
      <NoStatements
        title="No tax statements available"
        description="Start investing to view your tax statements."
      />
    );
  return <YearField options={getFinancialYearsOptions(years, true)} />;
}
