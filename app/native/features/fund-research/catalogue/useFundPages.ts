import {useRef} from 'react';
import {type CatalogueQuery, diyActions, getAllFunds} from '#/features/funds/diySlice';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {LEAST_LETTERS, SEARCH_DELAY} from '../components/FundSearchField';
import {useDelay} from '../hooks/useDelay';
import type {CatalogueParams} from '../params';
import {constructFilterPayloadForCatalogue} from './conditions';
import {lockedHouseOf} from './purpose';

function queryOf(params: CatalogueParams): CatalogueQuery {
  const {fundFilters, searchValue} = getState().diyReducer;
  const amcCode = lockedHouseOf(params);
  const payloadFilter = constructFilterPayloadForCatalogue(
    fundFilters,
    params.offeringCode || params.offeringTemplate,
    params.investorId,
    {shouldHideFundHouseFilter: !!amcCode, amcCode},
  );
  return {searchValue, payloadFilter};
}

/** Loads the catalogue's first page whenever the text or the filters change, and further pages near the end of the list. */
export function useFundPages(params: CatalogueParams) {
  // The query of the list on the screen. Further pages must use it, even if text or filters have changed since.
  const shown = useRef<CatalogueQuery>(undefined);
  const delay = useDelay(SEARCH_DELAY);

  function load(nextPageIndex?: number) {
    delay.cancel();
    const query = queryOf(params);
    shown.current = query;
    dispatch(diyActions.resetPageNumber());
    dispatch(getAllFunds({...query, nextPageIndex}));
  }

  function loadIfFiltersChanged() {
    const [before, now] = [shown.current, queryOf(params)].map(query => JSON.stringify(query?.payloadFilter));
    if (before !== now) load(0);
  }

  function search(nextPageIndex?: number) {
    dispatch(diyActions.setIsSubsequentLoading(true));
    load(nextPageIndex);
  }

  function type(searchValue: string) {
    dispatch(diyActions.setSearchValue({searchValue}));
    if (searchValue && searchValue.length < LEAST_LETTERS) delay.cancel();
    else delay.run(() => search(0));
  }

  function clear() {
    dispatch(diyActions.setSearchValue({searchValue: ''}));
    search();
  }

  function fetchMoreData() {
    const {fundData, totalFund, nextPageIndex, isLoading, isLoadingMore, isSubsequentLoading} =
      getState().diyReducer;
    if (isLoading || isLoadingMore || isSubsequentLoading) return;
    if (!shown.current || !nextPageIndex || fundData.length >= totalFund) return;
    const query = {...shown.current, nextPageIndex};
    dispatch(diyActions.increasePageNumber());
    quietly(() => dispatch(getAllFunds(query)));
  }

  return {load, loadIfFiltersChanged, type, clear, fetchMoreData};
}
