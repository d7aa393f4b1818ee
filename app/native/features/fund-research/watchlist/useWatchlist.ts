import {useIsFocused} from '@react-navigation/native';
import {useEffect, useLayoutEffect, useState} from 'react';
import {getLookupPayload} from '#/features/funds/payloads';
import {quietly} from '#/services/quietly';
import {dispatch, useAppSelector} from '#/state/store';
import {getFactSheetSearchWatchlist} from '../watchlistSlice';
import {followWatchlist, getWatchlistedFund, type WatchlistEntry} from './storedWatchlist';

/** The watchlist that is stored on the device. Follows all changes. */
export function useWatchlist() {
  const [entries, setEntries] = useState<WatchlistEntry[]>([]);
  useLayoutEffect(() => followWatchlist(setEntries), []);
  return entries;
}

export async function fetchWatchlistFunds() {
  const ids = (await getWatchlistedFund()).map(({fund_id}) => fund_id);
  if (ids.length > 0)
    quietly(() => dispatch(getFactSheetSearchWatchlist(getLookupPayload('ostra_fund_scheme_id', ids))));
}

/** The watchlist with its funds' current data, which is reloaded when the list changes or the screen comes back. */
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
