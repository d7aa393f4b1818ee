import {HTTPStatusCodes} from '#/services/client';
import type {RequestFailure} from '#/services/requestThunk';
import {fetchBankDetails} from './api';
import type {BankBranch} from './records';

export const UNKNOWN_IFSC = 'Enter valid IFSC code';

/** The branch of an IFSC, or 'unknown' if there is none. Undefined if the call has failed otherwise, which tells nothing. */
export const findBranch = (ifsc: string) =>
  fetchBankDetails(ifsc.toUpperCase()).then(
    ({data}) => data.data,
    (failure: RequestFailure) => (failure.status === HTTPStatusCodes.NOT_FOUND ? 'unknown' : undefined),
  );

/** Empty unless bank, branch and city are all known. */
export function describeBranch(branch?: BankBranch) {
  const parts = [branch?.bank_name, branch?.branch_name, branch?.branch_city];
  return parts.every(Boolean) ? parts.join(', ') : '';
}
