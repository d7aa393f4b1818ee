import dayjs from 'dayjs';
import {useSyncExternalStore} from 'react';
import {isSameData} from '#/domain/utilities';
import {KovaStore} from '#/services/kovaStore';
import {getState} from '#/state/store';
import {splitTransferFunds, type TransferFundRow, transferRowId} from './funds';

/** The one transfer under way. The service tells nothing of it: the device alone knows how far it has come. */
export type MoveToKovantraData = {
  checkedFunds?: TransferFundRow[];
  totalAmount?: number;
  numberOfFunds?: number;
  hasInitiatedMoveToKovantra?: boolean;
  hasConfirmedFundsToMove?: boolean;
  memberId?: string;
  insertedAt?: string;
  hasUploadedFiles?: boolean;
  /** The service's names of the documents, joined by commas. */
  uploadedFilesUrls?: string;
};

/** The record is read at the start of the app, and answers within the same turn from then on. */
export function getMoveToKovantraData() {
  let record: MoveToKovantraData | undefined;
  KovaStore.get((_error, text) => {
    record = JSON.parse(text || '{}')?.moveToKovantraData ?? undefined;
  });
  return record;
}

const listeners = new Set<() => void>();

/** Replaces the transfer as a whole; an empty one ends it. */
export function setMoveToKovantraData(moveToKovantraData: MoveToKovantraData) {
  KovaStore.update({moveToKovantraData}).catch(() => {});
  for (const tell of listeners) tell();
}

/** For a transfer whose funds have come in: once none of them is held outside any more, the next can begin. */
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

/** The transfer, as it changes; empty without one. */
export const useMoveToKovantraData = () => useSyncExternalStore(subscribe, read);

/** How many of the three steps are done. The last is the fund houses', and nobody hears of its end. */
export function countDoneSteps(record: MoveToKovantraData) {
  if (!record.hasInitiatedMoveToKovantra || !record.hasConfirmedFundsToMove) return 0;
  return record.hasUploadedFiles ? 2 : 1;
}

/** What the fund houses take once they have the documents. */
export const TRANSFER_WORKING_DAYS = 10;

const SUNDAY = 0;
const SATURDAY = 6;

/** 7 March 2025. Holidays count as working days. */
export function calculateWorkingDaysFromToday(count: number) {
  let day = dayjs();
  for (let counted = 0; counted < count; ) {
    day = day.add(1, 'day');
    if (day.day() !== SATURDAY && day.day() !== SUNDAY) counted += 1;
  }
  return day.format('D MMMM YYYY');
}
