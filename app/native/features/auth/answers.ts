import type {AuthAnswer} from '#/services/authenticator';
import {SOMETHING_WENT_WRONG} from '#/services/loginSession';
import {reasonOf} from '#/services/requestThunk';

/** What to tell the user about an answer without data. */
export const failureText = (answer: AuthAnswer<unknown>) => reasonOf({data: answer}, SOMETHING_WENT_WRONG);

/** The service itself failed: that says nothing about what the user gave. */
export const isServerFailure = ({error}: AuthAnswer<unknown>) => error?.code === 500 || error?.code === 502;

/** The service looked at the request and said no; one that is down, or too busy, hasn't. */
export function isRefusal({error}: AuthAnswer<unknown>) {
  const code = error?.code ?? error?.status ?? 0;
  return !!error && !(code >= 500 || code === 408 || code === 429);
}

/** One of several accounts that share a mobile number. */
export type Account = {attributes: {id: string; fullname?: string; email?: string; photo?: string}};
