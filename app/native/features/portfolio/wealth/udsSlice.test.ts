/*
 * Checks how the store takes in answers about the user's finances, how label lists become lookups,
 * and how an id is written into a query. Finished answers are dispatched straight to the reducer,
 * so no request is made and the checks inside the thunk don't run.
 */
import {setupStore} from '#/shell/store';
import {getVersionQuery} from './graphQueries';
import type {DetailedFinances} from './udsRecords';
import {callInvestmentSummary, structuredProductLabels, usableDataServiceActions} from './udsSlice';

const start = () => {
  const {dispatch, getState} = setupStore();
  return {
    dispatch,
    // Reads the state anew at each call; a kept result would show the state before later
    // dispatches.
    uds: () => getState().uds,
    // Fields in `user` override the default version 1 and lead 'lead'; null stands for an answer
    // without a user.
    answer: (queryType: 'AGGREGATED' | 'DETAILED' | 'VERSION', user: Partial<DetailedFinances> | null) => {
      const response = {data: {user: user && {version: 1, lead_id: 'lead', ...user}}};
      dispatch(callInvestmentSummary.fulfilled({response, queryType}, '', {query: '', queryType}));
    },
  };
};

test('the app waits for the version after the one that it knew when it changed something', () => {
  const {dispatch, uds, answer} = start();
  // Version 0 leaves the counter at 0, so the next answer may still set it, here to 7.
  answer('VERSION', {version: 0});
  answer('VERSION', {version: 7});
  expect(uds()).toMatchObject({version: 7, usableCounter: 7});
  // The reducer adds one to what it is given: 7 becomes 8. The answer with version 8 then catches
  // up without moving the counter.
  dispatch(usableDataServiceActions.setUseableCounter(uds().usableCounter));
  expect(uds()).toMatchObject({version: 7, usableCounter: 8});
  answer('VERSION', {version: 8});
  expect(uds()).toMatchObject({version: 8, usableCounter: 8});
});

test('each kind of answer renews its own part, and a part that is missing in it stays', () => {
  const {uds, answer} = start();
  const holdings = [{instrument_id: 'fund'}];
  const loans = [{record_id: 'loan'}];
  answer('AGGREGATED', {financial: {investments: {}}});
  answer('DETAILED', {
    financial: {
      investments: {instrument_account_holdings: holdings},
      liabilities: {liability_accounts: loans},
    },
  });
  const summary = uds().investmentSummaryResponse;
  expect(summary).not.toBeNull();
  answer('VERSION', {version: 2});
  // Without a user the reducer only ends the loading, so version 2 and both lists survive.
  answer('DETAILED', null);
  expect(uds()).toMatchObject({investmentList: holdings, liabilities: loans, version: 2, leadID: 'lead'});

  // An empty list is an answer and replaces the holdings; null is none, so the loans stay.
  answer('DETAILED', {financial: {investments: {instrument_account_holdings: []}, liabilities: null}});
  expect(uds()).toMatchObject({investmentList: [], liabilities: loans});
  // Compares identity, since results are remembered by the object they came from.
  expect(uds().investmentSummaryResponse).toBe(summary);
});

// The second 'product_group' list replaces the first whole, so PMS is gone; within a list the
// later STOCKS wins.
test('codes get their labels by kind, the last list of a kind being the one that counts', () => {
  const stocks = {code: 'STOCKS', label: 'Stocks'};
  expect(
    structuredProductLabels([
      {kind: 'product_group', items: [{code: 'PMS', label: 'PMS'}]},
      {kind: 'product'},
      {kind: 'product_group', items: [{code: 'STOCKS', label: 'Shares'}, stocks]},
    ]),
  ).toEqual({product_group: {STOCKS: 'Stocks'}, product: {}});
  expect(structuredProductLabels(undefined)).toEqual({});
});

// The quote in the id must arrive escaped, or it would end the text early and the rest would be
// read as query.
test('a lead’s id can’t change what is asked', () => {
  expect(getVersionQuery('a") {name} #')).toContain('lead_id: "a\\") {name} #"');
});
