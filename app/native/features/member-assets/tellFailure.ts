import {isCancel} from 'axios';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {isRefusal} from '#/services/client';
import {type RequestFailure, reasonOf} from '#/services/requestThunk';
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

/** Shows an alert if a record wasn't saved or deleted. The screen stays open below it. */
export function tellFailure(write: keyof typeof TEXTS, failure: unknown) {
  // The HTTP client didn't send the request, and has said why.
  if (isCancel(failure)) return;
  // The record may have been deleted elsewhere, or the change made although no answer says so.
  loadWealth();
  const {refused, unsure, advice} = TEXTS[write];
  const {status} = (failure ?? {}) as RequestFailure;
  if (isRefusal(status)) KvAlert({title: refused, message: reasonOf(failure)});
  else KvAlert({title: unsure, message: advice});
}
