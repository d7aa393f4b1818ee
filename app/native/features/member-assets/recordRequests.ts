import type {ActionReducerMapBuilder, Draft} from '@reduxjs/toolkit';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {setterOf} from '#/state/setterOf';
import {getState} from '#/state/store';

/** Flags that a record's screens react to: a sheet after adding or updating it, a toast after deleting it. */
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

/** For every write of a record: its screen shows a failure itself, because the error page would replace the form. */
export const toldByCaller = {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL};

/** The query that tells the service whose records are meant. */
export const customerQuery = (): {customer_id: string} => ({customer_id: getState().user.leadID});

type Request = {typePrefix: string};

type Options = {
  /** Without this only a delete sets `isLoading`, and the form shows its own progress. */
  loadsWhileSaving?: boolean;
  /** A failed update sets no flag. */
  hidesFailedUpdate?: boolean;
};

/** Updates a slice's flags by the progress of its three requests. */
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
    // Clear an earlier failure, or it would hide the confirmation. `isAdded` and `isUpdated` are set by the
    // form, if it is still open.
    on(request, 'fulfilled', {isLoading: false, isAddFailed: false});
    on(request, 'rejected', {isLoading: false, ...(!isHidden && {isAddFailed: true, [done]: false})});
  }
  on(remove, 'pending', {isLoading: true});
  on(remove, 'fulfilled', {isLoading: false, isDeleted: true});
  on(remove, 'rejected', {isLoading: false, isDeleteFailed: true});
}
