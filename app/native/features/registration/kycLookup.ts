import {getFormattedDate} from '#/domain/dates';
import {HTTPStatusCodes} from '#/services/client';
import {dispatch} from '#/state/store';
import {KIND} from './constants';
import {callKycStatus} from './slice';

const TRIES = 3;

/**
 * What the agencies know of a PAN. If they refuse or tell nothing, they are asked twice more, and then the answer has no
 * status. Undefined after a failure that has a screen of its own, and once nobody waits any more.
 */
export async function lookUpKyc(
  pan: string,
  dateOfBirth: string,
  isWaiting: () => boolean,
): Promise<{status?: string} | undefined> {
  for (let tried = 0; tried < TRIES; tried++) {
    const answer = await dispatch(
      callKycStatus({
        api_version: '1.0',
        context: 'KRA details fetch using PAN and DOB in signup',
        data: {kind: KIND.KYC, pan, date_of_birth: getFormattedDate(dateOfBirth)},
      }),
    );
    if (!isWaiting()) return undefined;
    if (callKycStatus.fulfilled.match(answer)) {
      const status = answer.payload.data?.status;
      if (status) return {status};
    } else if (answer.payload?.status !== HTTPStatusCodes.BAD_REQUEST) return undefined;
  }
  return {};
}
