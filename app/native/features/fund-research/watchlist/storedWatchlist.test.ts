/*
 * Checks the stored watchlist through its public functions: quick changes in a row, odd stored
 * values, and the percentage since a fund was added.
 */
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {SessionStore} from '#/services/sessionStore';
import {
  addToWatchlist,
  changeSinceAdded,
  getWatchlistedFund,
  removeFromWatchlist,
  type WatchlistEntry,
} from './storedWatchlist';

const fund = (id: number, nav = 100) => ({ostra_fund_scheme: {fund_scheme_id: id}, nav});
const ids = async () => (await getWatchlistedFund()).map(({fund_id}) => fund_id);

test('changes made before the list has loaded are all kept, and so is the stored list', async () => {
  await KovaStore.update({app_intro_shown: true, watchlistedFund: [{fund_id: 1}, {fund_id: 2}]});
  SessionStore.clear();
  await Promise.all([
    addToWatchlist(fund(3)),
    addToWatchlist(fund(1)),
    removeFromWatchlist('2'),
    addToWatchlist(fund(3)),
  ]);
  // Fund 1 was there already and keeps its numeric id. Fund 3 is added once, as a string, and '2'
  // removes the entry stored as the number 2.
  expect(await ids()).toEqual([1, '3']);
  expect(await KovaStoreGetAsync()).toMatchObject({app_intro_shown: true});
});

// A lone entry becomes a list, and whatever has no fund_id is dropped, which includes null and
// plain text.
test.each([
  [{fund_id: '7'}, ['7']],
  [[null, {}, {fund_id: 7}], [7]],
  ['text', []],
])('the stored %j is read as %j', async (stored, expected) => {
  await KovaStore.update({watchlistedFund: stored as never});
  expect(await ids()).toEqual(expected);
});

// From 100 to 103.5 is 3.5 percent. An original price of 0 gives 0, as it can't be divided by.
test.each([
  [100, [fund(7, 103.5)], 3.5],
  [100, [fund(7, 98)], -2],
  [100, [fund(8, 98)], 0],
  [100, [{...fund(7), nav: undefined}], 0],
  [0, [fund(7, 98)], 0],
])('a fund added at %d has changed, with the current records %j, by %d percent', (nav, funds, change) => {
  expect(changeSinceAdded({fund_id: '7', nav} as WatchlistEntry, funds)).toBeCloseTo(change);
});
