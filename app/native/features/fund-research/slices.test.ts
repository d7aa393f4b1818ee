/*
 * Checks with the app's store and a local service how the slices cope with late, overlapping and
 * invalid answers. The tests dispatch real thunks, delay or replace single answers of the service,
 * and then compare the state.
 */
import {getSearchFundsData} from '#/features/funds/api';
import {diyActions, getAllFunds} from '#/features/funds/diySlice';
import {createAttributePayload, getCatalogueFundPayload, getLookupPayload} from '#/features/funds/payloads';
import type {ListedFund} from '#/features/funds/records';
import {dispatch, getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {factSheetActions, getFactSheetSearchV2} from './factSheetSlice';
import {getSearchFunds, searchFundActions} from './searchFundSlice';

const service = localService();
const path = '/main/instruments/v2/mutual-funds/search';

beforeEach(() => service.logIn('lead-1'));

const names = (funds: ListedFund[]) => funds.map(({_source}) => _source.name);
const page = (searchValue: string, nextPageIndex?: number) =>
  dispatch(getAllFunds({searchValue, payloadFilter: [], nextPageIndex}));
const search = (searchValue: string) => dispatch(getSearchFunds({searchValue, filtersPayload: []}));

function nextPage() {
  dispatch(diyActions.increasePageNumber());
  return page('', getState().diyReducer.nextPageIndex);
}

/** Sends a request that is answered only after later ones. */
async function sendSlowly(send: () => Promise<unknown>) {
  // The number of calls so far shows later when this request has arrived. Without that wait, the
  // next request could take the delay, which is meant for one answer only.
  const before = (await service.calls(path)).length;
  await service.setAnswer({path, delay: 300, times: 1});
  const answered = send();
  await until(async () => (await service.calls(path)).length > before);
  // Returns a function because an async function that returned the promise itself would wait for
  // the slow answer, and nothing could be sent in between.
  return () => answered;
}

test('a page that was requested before the text changed isn’t added to the new list', async () => {
  await page('');
  const latePage = await sendSlowly(nextPage);
  // Stands for a change of text while the next page of the old list is still on its way.
  dispatch(diyActions.resetPageNumber());
  await page('axis gold');
  await latePage();
  expect(names(getState().diyReducer.fundData)).toEqual(['Axis Gold Fund (G)']);
  expect(getState().diyReducer).toMatchObject({totalFund: 1, isLoading: false, isLoadingMore: false});
});

test('overlapping pages list each fund once, and an invalid answer doesn’t change the list', async () => {
  await page('');
  const last = getState().diyReducer.fundData.at(-1)?._source;
  // The first page has 50 funds. This one repeats the last of them and adds one, so the list must
  // grow to 51 and not to 52.
  await service.setAnswer({path, times: 1, body: {data: {items: [last, {fund_id: 'new'}], total_pages: 51}}});
  await nextPage();
  expect(getState().diyReducer.fundData).toHaveLength(51);

  // A body without data is no page, so the request is rejected and the 51 funds stay.
  await service.setAnswer({path, times: 1, body: {}});
  dispatch(diyActions.resetPageNumber());
  expect((await page('gold')).meta.requestStatus).toBe('rejected');
  expect(getState().diyReducer.fundData).toHaveLength(51);
});

test('the search loads further pages, starts each text at its first page, and ignores late answers', async () => {
  await search('fund');
  await search('fund');
  // Two pages of 50 give 100 different names; the first page loaded twice would give only 50.
  expect(new Set(names(getState().searchFund.searchFundData)).size).toBe(100);

  // The count is 2 by now. Without the reset, the next text would start at a further page.
  dispatch(searchFundActions.setSearchCount({searchCount: 0}));
  const lateAnswer = await sendSlowly(() => search('kotak'));
  await search('hdfc gold');
  await lateAnswer();
  expect(names(getState().searchFund.searchFundData)).toEqual(['HDFC Gold Fund (G)']);
});

test('a closed factsheet’s fund isn’t shown when the next one opens', async () => {
  const answered = dispatch(getFactSheetSearchV2(getLookupPayload('ostra_fund_scheme_id', ['4101'])));
  // The fund arrives after this, so neither its data nor the end of its loading may reach the
  // state.
  dispatch(factSheetActions.invalidate());
  await answered;
  expect(getState().factSheet).toMatchObject({fundDataV2: null, isLoading: true});
});

// The cast to never gets an operator past the parameter's type. The API function is called
// directly, and its rejection must carry the status.
test.each([
  createAttributePayload('amc', ['HDFC']),
  createAttributePayload('aum', [500], 'lte' as never),
  createAttributePayload('aum', ['below 500 crores'], 'gt'),
])('the service refuses $name $operator $values', condition =>
  expect(getSearchFundsData(getCatalogueFundPayload('', [condition]))).rejects.toMatchObject({status: 422}),
);
