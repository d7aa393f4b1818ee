import {LeadHome} from '#/components/LeadHome';
import {useAppSelector} from '#/state/store';
import {FundFilterSort} from '../holdings/FundFilterSort';

/** The sheet as a route. Closed, it would leave an empty page without a way back. */
export function FundFilterSortScreen() {
  const isOpen = useAppSelector(state => state.filterSortReducer.isModalOpen);
  return isOpen ? <FundFilterSort /> : <LeadHome />;
}
