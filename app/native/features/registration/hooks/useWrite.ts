import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {HTTPStatusCodes} from '#/services/client';
import {reasonOf} from '#/services/requestThunk';
import {dispatch} from '#/state/store';
import type {RegistrationUpdateRequest} from '../records';
import {callUpdateRegistrationDetails} from '../slice';

const REFUSALS: (number | undefined)[] = [HTTPStatusCodes.BAD_REQUEST, HTTPStatusCodes.UNPROCESSABLE_ENTITY];

/** Writes to the registration, and tells whether it was taken. The investor hears why it wasn't; other failures have a screen of their own. */
export function useWrite() {
  const showToast = useToast();
  return async (request: RegistrationUpdateRequest) => {
    const answer = await dispatch(callUpdateRegistrationDetails(request));
    if (callUpdateRegistrationDetails.fulfilled.match(answer)) return true;
    if (REFUSALS.includes(answer.payload?.status)) showToast({message: reasonOf(answer.payload)});
    return false;
  };
}
