import {IS_PRODUCTION} from '#/services/config';

/** Only in development, because messages contain names and amounts. */
export function log(...facts: unknown[]) {
  if (__DEV__ && !IS_PRODUCTION) console.log(...facts);
}
