import {isCancel} from 'axios';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {HTTPStatusCodes} from '#/services/client';
import {reasonOf} from '#/services/requestThunk';
import {loadWealth} from './reloadWealth';

const TEXTS = {
  save: {
    refused: 'Your details were not saved',
    unsure: 'We could not confirm the save',
    advice: 'Your details may have been saved. Please check your wealth before you try again.',
  },
  delete: {
    refused: 'Nothing was deleted',
    unsure: 'We could not confirm the deletion',
    advice: 'Please try again if the record is still listed in a moment.',
  },
};

/** The records' services list their reasons at the top of the answer. */
type Failure = {status?: number; data?: {errors?: {message?: unknown}[]}} | undefined;

/** Says that a record wasn't written, over the screen that asked for it. */
export function tellFailure(write: keyof typeof TEXTS, failure: unknown) {
  // The client has said why it didn't send the request.
  if (isCancel(failure)) return;
  const {refused, unsure, advice} = TEXTS[write];
  const {status, data} = (failure as Failure) ?? {};
  if (status && status < HTTPStatusCodes.INTERNAL_SERVER_ERROR) {
    const reason = data?.errors?.[0]?.message;
    return KvAlert({title: refused, message: (typeof reason === 'string' && reason) || reasonOf(failure)});
  }
  // It may have been carried out all the same: only the holdings can tell.
  loadWealth();
  KvAlert({title: unsure, message: advice});
}
