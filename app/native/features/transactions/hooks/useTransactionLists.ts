import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {quietly} from '#/services/quietly';
import {useOnFocus} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {transactionEvents} from '../events';
import {selectGroups} from '../groups';
import {loadTransactionsAnew} from '../loadAfterOrder';
import type {ListParams} from '../params';
import {FROM_BEGINNING} from '../statements/api';
import {getInvestmentHistory, getTransactions, transactionActions} from '../transactionsSlice';

const PAGE_SIZE = 30;

const loadPending = () => dispatch(getTransactions({isHandledErrorStatusCodes: false}));

function loadHistory(page: number) {
  dispatch(transactionActions.updateCurrentPage({page}));
  dispatch(getInvestmentHistory({offering: 'all', last_months: FROM_BEGINNING, page_size: PAGE_SIZE, page}));
}

/** One page at a time, so that they stay in order. */
export function loadNextPage() {
  const {currentPage, investmentHistory, isWaitingForHistory, isFetchingMoreData} = getState().transactions;
  if (investmentHistory && !isWaitingForHistory && !isFetchingMoreData)
    quietly(() => loadHistory(currentPage + 1));
}

function loadWhatIsDue() {
  const {allTransactions, investmentHistory, shouldRefereshTransactions: isStale} = getState().transactions;
  const load = () => {
    if (isStale) loadTransactionsAnew({isHandledErrorStatusCodes: false});
    else if (!allTransactions) loadPending();
    if (isStale || !investmentHistory) loadHistory(1);
  };
  // With both lists on the screen, this load follows a change that went well: an error page would look as if that had failed.
  if (allTransactions && investmentHistory) quietly(load);
  else load();
}

/** Loads what is pending and the history's pages: when the list opens, and when it comes back to the front outdated. */
export function useTransactionLists({
  doNotInitializeAllTransaction,
  refreshTransaction,
  sipHealthAdvisory,
}: ListParams) {
  const [isOpened, setOpened] = useState(false);
  // Until the list has opened, the store holds the lists of an earlier visit.
  const groups = useAppSelector(state => (isOpened ? selectGroups(state, !!sipHealthAdvisory) : undefined));
  const isLoading = useAppSelector(
    ({transactions}) => transactions.isWaitingForTransactions || transactions.isWaitingForHistory,
  );
  const isStale = useAppSelector(state => state.transactions.shouldRefereshTransactions);
  const hasHistory = useAppSelector(state => !!state.transactions.investmentHistory);
  // Not `useIsFocused`, which is true before the focus has loaded what is due: that would load it twice.
  const isInFront = useRef(false);

  useOnFocus(() => {
    isInFront.current = true;
    if (!isOpened) {
      const {initialize, initializeInvestmentHistory} = transactionActions;
      dispatch(doNotInitializeAllTransaction ? initializeInvestmentHistory() : initialize());
      transactionEvents.transactionsScreen.onLoad('Transactions PV');
      setOpened(true);
    }
    loadWhatIsDue();
    return () => {
      isInFront.current = false;
    };
  });
  // An order that was placed before a link led here ends in the background, and makes the store forget the history. Or a new
  // day has begun while the list was open.
  const replaceOutdated = useEffectEvent(() => {
    if (isOpened && isInFront.current && !getState().transactions.isWaitingForHistory) loadWhatIsDue();
  });
  useEffect(() => {
    if (!hasHistory || isStale) replaceOutdated();
  }, [hasHistory, isStale]);
  useEffect(() => {
    if (refreshTransaction && !getState().transactions.isWaitingForTransactions) loadPending();
  }, [refreshTransaction]);

  return {groups, isLoading, isSettled: !!groups && !isLoading && !isStale};
}
