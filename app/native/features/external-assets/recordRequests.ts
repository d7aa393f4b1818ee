import type {ActionReducerMapBuilder, Draft} from '@reduxjs/toolkit';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {setterOf} from '#/state/setterOf';
import {getState} from '#/state/store';

/** What the screens of a kind of record watch: a sheet after an add or update, a toast after a delete. */
export type RecordFlags = {
  isLoading: boolean;
  isAdded: boolean;
  isUpdated: boolean;
  isDeleted: boolean;
  isAddFailed: boolean;
  isDeleteFailed: boolean;
};

export const initialRecordFlags: RecordFlags = {
  isLoading: false,
  isAdded: false,
  isUpdated: false,
  isDeleted: false,
  isAddFailed: false,
  isDeleteFailed: false,
};

const setFlag = setterOf<RecordFlags>();

export const recordFlagReducers = {
  setIsAdded: setFlag('isAdded'),
  setIsUpdated: setFlag('isUpdated'),
  setIsDeleted: setFlag('isDeleted'),
  setIsAddfailed: setFlag('isAddFailed'),
  setIsDeletefailed: setFlag('isDeleteFailed'),
};

/** For every write of a record: its screen tells of a failure, because the error page would take the form away. */
export const toldByCaller = {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL};

/** The query by which the service knows whose records are meant. */
export const customerQuery = (): {customer_id: string} => ({customer_id: getState().user.leadID});

type Request = {typePrefix: string};

type Options = {
  /** Otherwise only a delete raises `isLoading`, and the form shows its own progress. */
  loadsWhileSaving?: boolean;
  /** A failed update raises no flag. */
  hidesFailedUpdate?: boolean;
};

/** Lets the flags of a slice follow its three requests. */
export function followRecordRequests<State extends RecordFlags>(
  builder: ActionReducerMapBuilder<State>,
  {add, update, remove}: Record<'add' | 'update' | 'remove', Request>,
  {loadsWhileSaving, hidesFailedUpdate}: Options = {},
) {
  const on = (request: Request, stage: 'pending' | 'fulfilled' | 'rejected', flags: Partial<RecordFlags>) =>
    builder.addCase(`${request.typePrefix}/${stage}`, (state: Draft<State>) => {
      Object.assign(state, flags);
    });

  for (const [request, done] of [
    [add, 'isAdded'],
    [update, 'isUpdated'],
  ] as const) {
    const isHidden = request === update && hidesFailedUpdate;
    if (loadsWhileSaving) on(request, 'pending', {isLoading: true});
    // The failure of an earlier try would hold back the sheet of this one, which the form raises if it is still there.
    on(request, 'fulfilled', {isLoading: false, isAddFailed: false});
    on(request, 'rejected', {isLoading: false, ...(!isHidden && {isAddFailed: true, [done]: false})});
  }
  on(remove, 'pending', {isLoading: true});
  on(remove, 'fulfilled', {isLoading: false, isDeleted: true});
  on(remove, 'rejected', {isLoading: false, isDeleteFailed: true});
}
