import {act, screen, waitFor} from '@testing-library/react';
import {INVESTMENT} from '#/domain/accountConstants';
import {EVERY_MONTH} from '#/domain/investConstants';
import {dispatch} from '#/state/store';
import {renderScreen} from '#/testing/renderScreen';
import type {TransactionGroup} from '../groups';
import {getTransactions} from '../transactionsSlice';
import {Transactions} from './Transactions';

type Cards = {transactions: TransactionGroup[]};
jest.mock('../components/TransactionsDisplayCards', () => ({
  TransactionsDisplayCards: ({transactions}: Cards) =>
    `Listed: ${transactions.flatMap(({data}) => data.map(({id}) => id))}`,
}));

const sip = (id: string) => ({id, transaction_type: INVESTMENT, instruction_type: EVERY_MONTH});

const mockAnswers: (() => object)[] = [];
jest.mock('../api', () => ({
  ...jest.requireActual<object>('../api'),
  fetchAllTransactions: async () => ({data: {data: {transactions: mockAnswers.shift()?.()}}}),
}));
jest.mock('../statements/api', () => ({
  ...jest.requireActual<object>('../statements/api'),
  getTransactionHistory: async () => ({data: {data: []}}),
}));

async function open(sips: string[], params = {}) {
  mockAnswers.push(() => sips.map(sip));
  return renderScreen('transactions_screen', Transactions, {params});
}

const answerInBackground = (answer: () => object) => {
  mockAnswers.push(answer);
  return act(() => dispatch(getTransactions({isHandledErrorStatusCodes: true, isInBackground: true})));
};

test('the change of the only unhealthy SIP opens with the list, but not if it is the last of several that somebody reads', async () => {
  const {opened} = await open(['a', 'b'], {sipHealthAdvisory: true});
  await screen.findByText('Listed: a,b');
  await answerInBackground(() => [sip('b')]);
  await screen.findByText('Listed: b');
  expect(opened).toEqual([]);

  const alone = await open(['b'], {sipHealthAdvisory: true});
  await waitFor(() => expect(alone.opened).toMatchObject([{name: 'invest_mf'}]));
});

test('whoever has no investments reads that, also after a question in the background has failed', async () => {
  await open([]);
  await screen.findByText('No Investments');
  await answerInBackground(() => {
    throw new Error('offline');
  });
  expect(screen.getByText('No Investments')).toBeTruthy();
});
