import {schemeIdOf} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {KovaStore} from '#/services/kovaStore';

export type WatchlistEntry = {
  /** The scheme's id. Earlier versions of the app stored some as numbers. */
  fund_id: string | number;
  added_date: string;
  name: string;
  /** The price when the fund was added. */
  nav: number;
  amc_icon: string;
  amc_logo: string;
  amc_image?: string;
  fund_slug: string;
  /** The three-year return when the fund was added. */
  amount: number;
};

type SchemeId = string | number | undefined;

export const isEntryOf = (id: SchemeId) => (entry: Pick<WatchlistEntry, 'fund_id'>) =>
  String(entry.fund_id) === String(id);

/** Reads the stored list. A single entry becomes a list of one, and entries without a fund are removed. */
const entriesIn = (record: string | null): WatchlistEntry[] =>
  [JSON.parse(record || '{}')?.watchlistedFund].flat().filter(entry => entry?.fund_id);

const listeners = new Set<(entries: WatchlistEntry[]) => void>();

export const getWatchlistedFund = () =>
  KovaStore.get((_failure, record) => entriesIn(record)) as Promise<WatchlistEntry[]>;

function setWatchlistedFund(watchlistedFund: WatchlistEntry[]) {
  KovaStore.update({watchlistedFund}).catch(() => {});
  for (const tell of listeners) tell(watchlistedFund);
}

/** Reads and writes without a pause, so that two quick changes don't overwrite each other. */
const change = (next: (entries: WatchlistEntry[]) => WatchlistEntry[]) =>
  KovaStore.get((failure, record) => {
    if (!failure) setWatchlistedFund(next(entriesIn(record)));
  });

/** Converts what earlier versions have stored into a plain list. */
export const tidyWatchlist = () => change(entries => entries);

export const addToWatchlist = (fund: FundRecord) =>
  change(entries => (entries.some(isEntryOf(schemeIdOf(fund))) ? entries : [...entries, entryFor(fund)]));

export const removeFromWatchlist = (id: SchemeId) =>
  change(entries => entries.filter(entry => !isEntryOf(id)(entry)));

/** Calls the listener with the present list, and again after each change. */
export function followWatchlist(listener: (entries: WatchlistEntry[]) => void) {
  listeners.add(listener);
  KovaStore.get((_failure, record) => listeners.has(listener) && listener(entriesIn(record)));
  return () => void listeners.delete(listener);
}

const entryFor = (fund: FundRecord): WatchlistEntry => ({
  fund_id: String(schemeIdOf(fund)),
  added_date: new Date().toISOString().slice(0, 10),
  name: fund.name || '',
  nav: fund.nav || 0,
  amc_icon: fund.amc_icon || '',
  amc_logo: fund.amc_logo || '',
  fund_slug: fund.fund_slug || '',
  amount: fund.return_3year || 0,
});

/** The change of each entry's price; null if the fund's current price isn't known. */
const getNavDifferenceData = (entries: readonly WatchlistEntry[], funds: readonly FundRecord[]) =>
  entries.map(entry => {
    const today = funds.find(fund => isEntryOf(schemeIdOf(fund))(entry));
    return {fund_id: entry.fund_id, nav_difference: today?.nav ? today.nav - (entry.nav ?? 0) || 0 : null};
  });

/** In percent; 0 if the current or the original price isn't known. */
export function changeSinceAdded(entry: WatchlistEntry, funds: readonly FundRecord[]) {
  const difference = getNavDifferenceData([entry], funds)[0]?.nav_difference ?? 0;
  return entry.nav > 0 ? (difference / entry.nav) * 100 : 0;
}
