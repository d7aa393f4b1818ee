import {saveFile} from '#/platform/saveFile';
import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import type {CancelRequest} from './api';
import {getTransactionHistoryDownloadData} from './statements/downloads';
import {
  fetchCapitalGains,
  fetchTaxStatementYears,
  sendEmailCapitalGains,
  sendEmailTransactionHistory,
  statementsActions,
} from './statementsSlice';
import {
  cancelOrSkipTransaction,
  getInvestmentHistory,
  getTransactions,
  retry,
  transactionActions,
} from './transactionsSlice';
import {getTransactionDetails} from './view';

jest.mock('#/platform/saveFile', () => ({saveFile: jest.fn()}));

const service = localService();

test('a page that was asked for before the history began anew is dropped', async () => {
  service.logIn('lead-1');
  const late = dispatch(getInvestmentHistory({page: 2, page_size: 5}));
  dispatch(transactionActions.initializeInvestmentHistory());
  const first = await dispatch(getInvestmentHistory({page: 1, page_size: 5})).unwrap();
  await late;
  expect(getState().transactions.investmentHistory).toEqual(first.data);
});

test('if the history can’t be loaded anew, the page after those that are shown comes next', async () => {
  service.logIn('lead-1');
  const load = (page: number) => {
    dispatch(transactionActions.updateCurrentPage({page}));
    return dispatch(getInvestmentHistory({page, page_size: 5}));
  };
  await load(1);
  await load(2);
  for (const page of [1, 3]) {
    await service.setAnswer({path: '/main/oms/v2/exports/investment-history', status: 500});
    await load(page);
    expect(getState().transactions).toMatchObject({currentPage: 2, isNextPageLost: page === 3});
  }
  expect(getState().transactions.investmentHistory).toHaveLength(10);
});

test.each<[string, number, Partial<CancelRequest>]>([
  ['what is under way', 3100, {}],
  ['a skip of a single order', 4500, {cancelAll: false}],
  ['a request that says neither', 4100, {cancelAll: null as never}],
  ['another transaction than the instruction’s', 4100, {transactionId: 'other'}],
])('%s is refused, and nothing is told or changed', async (_, amount, changes) => {
  service.logIn('lead-kinds');
  const list = async () => (await dispatch(getTransactions({})).unwrap()).data.transactions;
  const before = await list();
  const view = getTransactionDetails(before.find(one => one.amount === amount) ?? {id: ''});
  const result = await dispatch(
    cancelOrSkipTransaction({...view, cancelAll: true, cancelReason: null, ...changes}),
  );
  expect(result.payload).toMatchObject({status: 422});
  expect(getState().transactions.toastMessage).toBe('');
  expect(await list()).toEqual(before);
});

test('a retry tells wrong passwords, and the fourth, from other refusals', async () => {
  service.logIn('lead-kinds');
  const refusedWith = async (errors: unknown) => {
    await service.setAnswer({path: '/main/oms/v5.1/orders/retry', status: 422, body: {errors}, times: 1});
    await dispatch(retry({} as never));
    return getState().transactions.errors;
  };
  const wrong = {description: 'Incorrect OTP'};
  for (const errors of [wrong, [wrong], [wrong]])
    expect((await refusedWith(errors)).otpError).toBe('Invalid OTP, please enter correct OTP');
  expect((await refusedWith([wrong])).otpError).toMatch(/^Number of requests exceeded/);
  expect(await refusedWith([])).toMatchObject({isRetryFailure: true, path: '/orders/retry'});
});

test('a statement knows only the years of the account that is shown', async () => {
  service.logIn('lead-1');
  await dispatch(fetchCapitalGains({investor_id: 'member-rohan'}));
  expect(getState().statements.capitalGainsYears).toHaveLength(2);
  const late = dispatch(fetchTaxStatementYears({investor_id: 'member-rohan'}));
  dispatch(statementsActions.resetApiStatus());
  await late;
  expect(getState().statements).toMatchObject({
    capitalGainsYears: [],
    taxStatementYears: [],
    apiStatus: 'REQUEST_INITIATED',
  });
});

test.each([
  [sendEmailTransactionHistory, '/main/oms/v2/exports/investment-history'],
  [sendEmailCapitalGains, '/main/oms/v5/exports/generate-realized-capital-gains-report'],
])('only a refused statement means that there is nothing to send', async (send, path) => {
  service.logIn('lead-1');
  const statusAfter = async (answer: object) => {
    await service.setAnswer({path, ...answer});
    await dispatch(send({investor_id: 'member-rohan'}));
    return getState().statements.emailStatus;
  };
  expect(await statusAfter({status: 422, body: {}})).toBe('FAILED');
  expect(await statusAfter({drop: true, times: 2})).toBe('NOT_INITIATED');
});

test('an investor’s name can’t lead a download to another folder', async () => {
  service.logIn('lead-1');
  await dispatch(
    getTransactionHistoryDownloadData({data: {investor_id: 'member-rohan'}, investor_name: '../R/M'}),
  );
  expect(saveFile).toHaveBeenCalledWith(expect.anything(), '__R_M_transactions_since_inception.xls');
});
