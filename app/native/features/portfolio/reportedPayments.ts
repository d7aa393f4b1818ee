import {KovaStore, knownUserData} from '#/services/kovaStore';
import {getState} from '#/state/store';

/** The service may hear of a payment minutes after the investor was told that it is made. */
const HEARD_WITHIN = 15 * 60_000;

/** What the bank, the checkout or the UPI app has just reported as paid, by transaction. */
export function reportedPayments() {
  const all = Object.entries(knownUserData().reportedPayments ?? {});
  // A phone's clock may be set back meanwhile: that mustn't keep an order from being paid for long.
  return Object.fromEntries(all.filter(([, {at}]) => Math.abs(Date.now() - at) < HEARD_WITHIN));
}

/** Kept on the device: whoever opens the app again after paying mustn't be asked to pay once more. */
export function keepReportedPayment(transactionId: string) {
  const {transaction, allTransactions} = getState().transactions;
  const hadFailed = [transaction, ...(allTransactions?.transactions ?? [])].some(
    one => one?.id === transactionId && one.can_retry_pg_now,
  );
  const report = {at: Date.now(), hadFailed};
  KovaStore.update({reportedPayments: {...reportedPayments(), [transactionId]: report}}).catch(() => {});
}
