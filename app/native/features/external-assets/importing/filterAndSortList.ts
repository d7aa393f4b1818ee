import {ECAS_PROCESSED} from './constants';
import type {StatementList} from './records';

/** Sorts the statements that have been read to the top. */
export function filterAndSortList(list: StatementList) {
  const details = list.details ?? [];
  return {
    ...list,
    details: [
      ...details.filter(({status}) => status === ECAS_PROCESSED),
      ...details.filter(({status}) => status !== ECAS_PROCESSED),
    ],
  };
}
