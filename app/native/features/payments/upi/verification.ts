import {poll} from '#/services/poll';
import type {IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {MAX_VPA_CHECKS} from './constants';
import {callCreateVpaApi, checkVpa, upiPaymentActions} from './slice';

/** Registers an address and asks after it until it is settled. True if a request can be sent to it. */
export async function verifyUpiId(investor_id: string, payer_address: string, isCurrent: IsCurrent) {
  dispatch(upiPaymentActions.updatePayerAddress(payer_address));
  const created = await dispatch(callCreateVpaApi({investor_id, payer_address}));
  if (!callCreateVpaApi.fulfilled.match(created)) return false;

  async function check(link: string) {
    if (!checkVpa.fulfilled.match(await dispatch(checkVpa(link)))) return false;
    const {isVpaValidated, isVpaValid} = getState().upiPayment.newUPI;
    return isVpaValidated ? isVpaValid : undefined;
  }
  const result = await poll(() => check(created.payload.data.status_link), {
    every: 0,
    times: MAX_VPA_CHECKS,
    isCurrent,
  });
  return result.end === 'settled' && result.answer;
}
