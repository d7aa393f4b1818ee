/*
 * Checks how long a reported payment keeps its transaction from being paid again. Each case keeps
 * a report through `keepReportedPayment`, moves the faked clock, and asks `isSIPViaPG` about the
 * transaction as it is known by then.
 */
import {KovaStore} from '#/services/kovaStore';
import {freshStore} from '#/testing/freshStore';
import {keepReportedPayment} from './reportedPayments';
import {isSIPViaPG, type TransactionRecord} from './transactionRecords';

const MINUTE = 60_000;
const UNPAID = {id: 'paid', can_invest_via_pg: true};
const FAILED = {id: 'paid', can_retry_pg_now: true};

beforeAll(() => KovaStore.update({first_launch: false}));
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/** The payment is reported while the app knows the transaction like this. */
function report(known: TransactionRecord) {
  freshStore({transactions: {transaction: known}});
  keepReportedPayment(known.id);
}

// Only the distance in time counts: 14 minutes is under the limit of 15, 15 is not, and -60 is an
// hour away. A new failure lifts the block at once, but one already known when the payment was
// reported doesn't.
test.each([
  ['not while the service may still hear of its payment', UNPAID, UNPAID, 14, false],
  ['after a quarter of an hour', UNPAID, UNPAID, 15, true],
  ['after the phone’s clock was set back', UNPAID, UNPAID, -60, true],
  ['not because the clock was put right', UNPAID, UNPAID, -1, false],
  ['once the payment turns out to have failed', UNPAID, FAILED, 1, true],
  ['not because an earlier payment had failed', FAILED, FAILED, 1, false],
  ['if it is another one', UNPAID, {...UNPAID, id: 'other'}, 1, true],
])('a transaction can be paid %s', (_, before, after, minutes, isPayable) => {
  report(before);
  jest.setSystemTime(Date.now() + minutes * MINUTE);
  expect(isSIPViaPG(after)).toBe(isPayable);
});
