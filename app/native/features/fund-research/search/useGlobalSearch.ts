/*
 * Runs a search from typed text: features are requested at once, funds only after a delay. The
 * features and the status of the search are kept in the hook, while the funds themselves, their
 * total and the next page's index are in the searchFund slice. An answer must pass the guard's
 * check before it changes the hook's state.
 */
import {useState} from 'react';
import type {Feature} from '#/features/funds/records';
import {quietly} from '#/services/quietly';
import type {IsCurrent} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {constructSearchFilterPayload} from '../catalogue/conditions';
import {LEAST_LETTERS, SEARCH_DELAY} from '../components/FundSearchField';
import {useDelay} from '../hooks/useDelay';
import {getSearchFunds, searchFundActions} from '../searchFundSlice';
import {findFeatures} from './features';

/** `text` is what the results are for. The field may contain something else by now. */
type Search = {text: string; funds: 'awaited' | 'found' | 'failed'};

/**
 * Serves first and further pages alike. The thunk works out the page from the slice's searchCount,
 * so callers set that first.
 */
function askForFunds(searchValue: string) {
  const filtersPayload = constructSearchFilterPayload(getState().diyReducer.fundFilters, '');
  return quietly(() => dispatch(getSearchFunds({searchValue, filtersPayload})));
}

/** Finds funds and features for the typed text. While `search` is undefined, the start view is shown. */
export function useGlobalSearch() {
  const [search, setSearch] = useState<Search>();
  const [features, setFeatures] = useState<Feature[]>([]);
  const delay = useDelay(SEARCH_DELAY);
  const guard = useGuard({inBackground: true});

  useOnMount(() => () => void dispatch(searchFundActions.invalidate()));

  function clear() {
    delay.cancel();
    guard.cancel();
    dispatch(searchFundActions.invalidate());
    setSearch(undefined);
    setFeatures([]);
  }

  async function findFunds(text: string, isCurrent: IsCurrent) {
    setSearch({text, funds: 'awaited'});
    // Has to come before the request. With a count above 0 the thunk would send the next page's
    // index of the previous text.
    dispatch(searchFundActions.setSearchCount({searchCount: 0}));
    const answer = await askForFunds(text);
    if (isCurrent()) setSearch({text, funds: getSearchFunds.fulfilled.match(answer) ? 'found' : 'failed'});
  }

  function type(typed: string) {
    if (!typed) return clear();
    dispatch(searchFundActions.setSearchValue({searchValue: typed}));
    if (typed.length < LEAST_LETTERS) return;

    const isCurrent = guard.begin();
    // Set before the delay starts, so that loadMore does nothing while the new text waits for its
    // turn.
    setSearch({text: typed, funds: 'awaited'});
    findFeatures(typed).then(found => found && isCurrent() && setFeatures(found));
    delay.run(() => findFunds(typed, isCurrent));
  }

  function loadMore() {
    const {searchFundData, totalSearchCount, nextPageIndex, isLoadingMore} = getState().searchFund;
    // Without a next index the thunk would send no page, and the answer to that would be appended
    // to the list.
    if (search?.funds !== 'found' || isLoadingMore || !nextPageIndex) return;
    if (searchFundData.length < totalSearchCount) askForFunds(search.text);
  }

  // Repeats the text of the failed search, not what the field contains now, and skips the delay.
  const retry = () => search && findFunds(search.text, guard.begin());

  return {search, features, type, clear, loadMore, retry};
}
