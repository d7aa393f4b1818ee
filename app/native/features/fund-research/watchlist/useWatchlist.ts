import {useIsFocused} from '@react-navigation/native';
import {useEffect, useLayoutEffect, useState} from 'react';
import {getLookupPayload} from '#/features/funds/payloads';
import {dispatch, useAppSelector} from '#/state/store';
import {getFactSheetSearchWatchlist} from '../watchlistSlice';
import {followWatchlist, getWatchlistedFund, type WatchlistEntry} from './storedWatchlist';

/** The device's watchlist, whoever changes it. */
export function useWatchlist() {
  const [entries, setEntries] = useState<WatchlistEntry[]>([]);
  useLayoutEffect(() => followWatchlist(setEntries), []);
  return entries;
}

export async function fetchWatchlistFunds() {
  const ids = (await getWatchlistedFund()).map(({fund_id}) => fund_id);
  if (ids.length > 0) dispatch(getFactSheetSearchWatchlist(getLookupPayload('ostra_fund_scheme_id', ids)));
}

/** The watchlist with today's records of its funds, asked for again whenever it changes or its screen returns. */
export function useWatchedFunds() {
  const entries = useWatchlist();
  const funds = useAppSelector(state => state.watchlist.allFundData);
  const isFocused = useIsFocused();
  const ids = entries.map(({fund_id}) => fund_id).join();
  useEffect(() => {
    if (isFocused && ids) fetchWatchlistFunds();
  }, [isFocused, ids]);
  return {entries, funds};
}
