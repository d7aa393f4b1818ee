import {schemeIdOf} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {KovaStore} from '#/services/kovaStore';

export type WatchlistEntry = {
  /** The scheme's id; earlier versions stored some as numbers. */
  fund_id: string | number;
  added_date: string;
  name: string;
  /** As it was when the fund was added. */
  nav: number;
  amc_icon: string;
  amc_logo: string;
  amc_image?: string;
  fund_slug: string;
  /** The three years' return when the fund was added. */
  amount: number;
};

type SchemeId = string | number | undefined;

export const isEntryOf = (id: SchemeId) => (entry: Pick<WatchlistEntry, 'fund_id'>) =>
  String(entry.fund_id) === String(id);

/** A single entry counts as a list of one; what names no fund is dropped. */
const entriesIn = (record: string | null): WatchlistEntry[] =>
  [JSON.parse(record || '{}')?.watchlistedFund].flat().filter(entry => entry?.fund_id);

const listeners = new Set<(entries: WatchlistEntry[]) => void>();

export const getWatchlistedFund = () =>
  KovaStore.get((_failure, record) => entriesIn(record)) as Promise<WatchlistEntry[]>;

function setWatchlistedFund(watchlistedFund: WatchlistEntry[]) {
  KovaStore.update({watchlistedFund}).catch(() => {});
  for (const tell of listeners) tell(watchlistedFund);
}

/** Reads and writes in one turn, so that two quick changes both hold. */
const change = (next: (entries: WatchlistEntry[]) => WatchlistEntry[]) =>
  KovaStore.get((failure, record) => {
    if (!failure) setWatchlistedFund(next(entriesIn(record)));
  });

/** Stores what earlier versions left in other forms as a plain list. */
export const tidyWatchlist = () => change(entries => entries);

export const addToWatchlist = (fund: FundRecord) =>
  change(entries => (entries.some(isEntryOf(schemeIdOf(fund))) ? entries : [...entries, entryFor(fund)]));

export const removeFromWatchlist = (id: SchemeId) =>
  change(entries => entries.filter(entry => !isEntryOf(id)(entry)));

/** Tells the list as it is, and again after each change. */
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

/** How far each entry's price has moved; null for a fund that isn't among the records, or is without a price there. */
const getNavDifferenceData = (entries: readonly WatchlistEntry[], funds: readonly FundRecord[]) =>
  entries.map(entry => {
    const today = funds.find(fund => isEntryOf(schemeIdOf(fund))(entry));
    return {fund_id: entry.fund_id, nav_difference: today?.nav ? today.nav - (entry.nav ?? 0) || 0 : null};
  });

/** In percent; 0 without today's price, or without the price at which it was added. */
export function changeSinceAdded(entry: WatchlistEntry, funds: readonly FundRecord[]) {
  const difference = getNavDifferenceData([entry], funds)[0]?.nav_difference ?? 0;
  return entry.nav > 0 ? (difference / entry.nav) * 100 : 0;
}
