import {IS_PRODUCTION} from '#/services/config';

/** For developers only: messages hold names and amounts. */
export function log(...facts: unknown[]) {
  if (__DEV__ && !IS_PRODUCTION) console.log(...facts);
}
