import dayjs from 'dayjs';
import {useSyncExternalStore} from 'react';
import {isSameData} from '#/domain/utilities';
import {KovaStore} from '#/services/kovaStore';
import {getState} from '#/state/store';
import {splitTransferFunds, type TransferFundRow, transferRowId} from './funds';

/** The current transfer. It is only stored on the device, because the service doesn't report any progress. */
export type MoveToKovantraData = {
  checkedFunds?: TransferFundRow[];
  totalAmount?: number;
  numberOfFunds?: number;
  hasInitiatedMoveToKovantra?: boolean;
  hasConfirmedFundsToMove?: boolean;
  memberId?: string;
  insertedAt?: string;
  hasUploadedFiles?: boolean;
  /** The names under which the service has stored the documents, joined by commas. */
  uploadedFilesUrls?: string;
};

/** Reads the stored transfer. The store is loaded at the start of the app, so the callback runs at once. */
export function getMoveToKovantraData() {
  let record: MoveToKovantraData | undefined;
  KovaStore.get((_error, text) => {
    record = JSON.parse(text || '{}')?.moveToKovantraData ?? undefined;
  });
  return record;
}

const listeners = new Set<() => void>();

/** Replaces the whole transfer. An empty object ends it. */
export function setMoveToKovantraData(moveToKovantraData: MoveToKovantraData) {
  KovaStore.update({moveToKovantraData}).catch(() => {});
  for (const tell of listeners) tell();
}

/** Ends a transfer once none of its funds is held outside any more, so that the next one can begin. */
export function endFinishedTransfer() {
  const {memberId, checkedFunds = []} = getMoveToKovantraData() ?? {};
  const holdings =
    getState().uds.detailedInvestmentResponse?.financial?.investments?.instrument_account_holdings;
  if (!memberId || !holdings) return;
  const outside = new Set(splitTransferFunds(holdings, memberId, []).movable.map(transferRowId));
  if (!checkedFunds.some(row => outside.has(transferRowId(row)))) setMoveToKovantraData({});
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

let lastRead: MoveToKovantraData = {};

function read() {
  const record = getMoveToKovantraData() ?? {};
  if (!isSameData(record, lastRead)) lastRead = record;
  return lastRead;
}

/** The current transfer, updated on changes; empty if there is none. */
export const useMoveToKovantraData = () => useSyncExternalStore(subscribe, read);

/** How many of the three steps are done. The last one is done by the fund houses, and the app doesn't learn when. */
export function countDoneSteps(record: MoveToKovantraData) {
  if (!record.hasInitiatedMoveToKovantra || !record.hasConfirmedFundsToMove) return 0;
  return record.hasUploadedFiles ? 2 : 1;
}

/** How long the fund houses take after they have received the documents. */
export const TRANSFER_WORKING_DAYS = 10;

const SUNDAY = 0;
const SATURDAY = 6;

/** For example "7 March 2025". Public holidays are counted as working days. */
export function calculateWorkingDaysFromToday(count: number) {
  let day = dayjs();
  for (let counted = 0; counted < count; ) {
    day = day.add(1, 'day');
    if (day.day() !== SATURDAY && day.day() !== SUNDAY) counted += 1;
  }
  return day.format('D MMMM YYYY');
}
