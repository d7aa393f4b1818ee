import {TIMER_INTERVAL} from '#/domain/numbers';
import {HTTPStatusCodes} from '#/services/client';
import {KovaStore, KovaStoreGetAsync, type UserDataRecord} from '#/services/kovaStore';
import {quietly} from '#/services/quietly';
import type {RequestFailure} from '#/services/requestThunk';
import {getUpiStatusApi} from '../api';
import {isUpiPaid, isUpiUnpaid, SIXTY_SECOND} from './constants';

/** A request for money that the investor answers in their UPI app. */
export type UpiRequest = NonNullable<UserDataRecord['upiRequests']>[string];

export const SECONDS_ALLOWED = 5 * SIXTY_SECOND;

/** Counted by the clock: timers rest while the investor is in their UPI app. */
export const secondsLeftAfter = (requestedAt: number) =>
  Math.max(0, SECONDS_ALLOWED - Math.round((Date.now() - requestedAt) / TIMER_INTERVAL));

const isOver = ({upiRequestedAt}: UpiRequest) => secondsLeftAfter(upiRequestedAt) === 0;

/** In milliseconds. By then the transaction itself tells of the payment, or the bank has returned the money. */
const ASKED_WITHIN = 20 * 60_000;

// A phone's clock may be set back meanwhile: that mustn't keep an order from being paid for long.
const isOutdated = ({upiRequestedAt}: UpiRequest) => Math.abs(Date.now() - upiRequestedAt) > ASKED_WITHIN;

/**
 * Phones end apps while another is in front: only the device then knows where to ask how the request has ended. Without a
 * request, what was kept for the transaction is forgotten.
 */
export async function keepUpiRequest(transactionId: string, request?: UpiRequest) {
  const {upiRequests = {}} = await KovaStoreGetAsync();
  const others = Object.entries(upiRequests).filter(
    ([id, sent]) => id !== transactionId && !isOutdated(sent),
  );
  // On a device that can't write, the request is known until the app ends.
  await KovaStore.update({
    upiRequests: {...Object.fromEntries(others), ...(request && {[transactionId]: request})},
  }).catch(() => {});
}

/**
 * The request that was sent for a transaction, if it is paid or may still be. While the service doesn't say how it stands, it
 * may be. After its time it is asked about once more, as it may have been paid while the app was closed.
 */
export async function findUpiRequest(transactionId: string) {
  const {upiRequests = {}} = await KovaStoreGetAsync();
  const request = upiRequests[transactionId];
  if (!request || isOutdated(request)) return undefined;
  const status = await quietly(() => getUpiStatusApi(request.upiPollUrl)).then(
    ({data}) => data.data?.status,
    (failure: RequestFailure) => (failure.status === HTTPStatusCodes.NOT_FOUND ? 'unknown' : undefined),
  );
  const isPaid = isUpiPaid(status);
  const hasEnded = isUpiUnpaid(status) || (!!status && isOver(request));
  // Another payment may follow. The service may then say nothing about this one any more.
  if (hasEnded) await keepUpiRequest(transactionId);
  return isPaid || !hasEnded ? {request, isPaid} : undefined;
}
