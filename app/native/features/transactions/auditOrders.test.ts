import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {findSaleAfter, parkingOf} from './auditOrders';

const LIQUID = 42;

const order = (id: string, day: string, total_amount: number | null, changes = {}): TransactionRecord => ({
  id,
  on: `2026-${day}T18:30:00Z`,
  investor_id: 'asha',
  transaction_type: 'Withdrawal',
  total_amount,
  instruction: {
    uuid: `${id} instruction`,
    intent: 'external_portfolio_withdrawal',
    user_orders: [{fund_scheme_id: LIQUID, folio_number: '7'}],
  },
  ...changes,
});

const move = (id: string, day: string, amount: number) =>
  order(id, day, amount, {
    transaction_type: 'Switch',
    instruction: {
      uuid: `${id} instruction`,
      intent: 'external fund',
      user_orders: [{fund_scheme_id: 1, folio_number: '7', switch_in: {fund_scheme_id: LIQUID}}],
    },
  });

const first = move('first', '03-01', 90_000);
const second = move('second', '03-01', 50_000);
const saleOfFirst = order('sale of first', '03-18', 90_012);
const saleOfSecond = order('sale of second', '03-18', 50_007);

const selling = (fund_scheme_id: unknown, folio_number = '7', intent: string | null = 'portfolio_scan') =>
  order('sale', '03-18', 1, {instruction: {intent, user_orders: [{fund_scheme_id, folio_number}]}});

test.each([
  ['its own', first, [second, saleOfSecond, saleOfFirst], 'sale of first'],
  ['the other one of the same folio', second, [first, saleOfFirst, saleOfSecond], 'sale of second'],
  ['none, if only the other’s is left', first, [second, saleOfSecond], undefined],
  ['one without an amount', first, [order('sale', '03-18', null)], 'sale'],
  ['one with its ids as texts', first, [selling('42')], 'sale'],
  ['none of an ordinary sale', first, [selling(LIQUID, '7', null)], undefined],
  ['none from another folio', first, [selling(LIQUID, '8')], undefined],
  ['none of another investor', first, [order('sale', '03-18', 1, {investor_id: 'ravi'})], undefined],
  ['one that its next business day has brought nearer', first, [order('sale', '03-14', 1)], 'sale'],
  ['none before its money can have arrived', first, [order('sale', '03-13', 1)], undefined],
  ['none if it names no liquid fund', {...first, instruction: {}}, [saleOfFirst], undefined],
])('a switch is followed by %s', (_case, auditSwitch, others, id) =>
  expect(findSaleAfter(parkingOf(auditSwitch), others)?.id).toBe(id),
);

test('a switch known by the day that was asked for isn’t followed by the sale of one ordered days before', () => {
  const {days: _, ...asked} = parkingOf(move('second', '03-04', 50_000));
  expect(findSaleAfter(asked, [saleOfFirst])).toBeUndefined();
  expect(findSaleAfter(asked, [saleOfFirst, order('own', '03-21', 50_000)])?.id).toBe('own');
});
