import {GoHome} from '#/components/GoHome';
import {useAppSelector} from '#/state/store';
import {FundFilterSort} from '../holdings/FundFilterSort';

/** The sheet as a screen of its own. If the sheet is closed, it goes home, or an empty page without a back button would stay. */
export function FundFilterSortScreen() {
  const isOpen = useAppSelector(state => state.filterSortReducer.isModalOpen);
  return isOpen ? <FundFilterSort /> : <GoHome />;
}
