import {KovaStore, knownUserData} from '#/services/kovaStore';
import {getState} from '#/state/store';

/** The service may hear of a payment minutes after the investor was told that it is made. */
const HEARD_WITHIN = 15 * 60_000;

/** A phone's clock may be set back meanwhile: that mustn't keep an order from being paid for long. */
const isRecent = ({at}: {at: number}) => Math.abs(Date.now() - at) < HEARD_WITHIN;

/** The payment of a transaction that the bank, the checkout or the UPI app has reported, if the service may not know of it yet. */
export function reportedPaymentOf(transactionId: string) {
  const report = knownUserData().reportedPayments?.[transactionId];
  return report && isRecent(report) ? {...report, endsIn: report.at + HEARD_WITHIN - Date.now()} : undefined;
}

/** Kept on the device: whoever opens the app again after paying mustn't be asked to pay once more. */
export function keepReportedPayment(transactionId: string, isPaid: boolean) {
  const {transaction, allTransactions} = getState().transactions;
  const hadFailed = [transaction, ...(allTransactions?.transactions ?? [])].some(
    one => one?.id === transactionId && one.can_retry_pg_now,
  );
  const others = Object.entries(knownUserData().reportedPayments ?? {}).filter(
    ([id, report]) => id !== transactionId && isRecent(report),
  );
  KovaStore.update({
    reportedPayments: {
      ...Object.fromEntries(others),
      ...(isPaid && {[transactionId]: {at: Date.now(), hadFailed}}),
    },
  }).catch(() => {});
}
