import type {FundsSplitAnswer, InstructionAnswer} from '#/domain/instructionForm';
import {generateFundSplitForPPG, isPPG} from '#/features/offerings/principalProtection';
import {at, type Body, call, cannedIn} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {pause} from '#/services/poll';
import type {FundsSplitRequest} from './fundsSplitRequest';

const canned = cannedIn(() => import('#/mocks/invest'));

/** Ids too: an order names its funds by number. */
const numbers = /(^|_)id$|amount|multiples/;

type NewInstructionQuery = {
  investor_id?: string | null;
  offering?: string;
  offering_template_code?: string;
};

export const transactionNewJsonApi = (query: NewInstructionQuery) =>
  call.get<Body<InstructionAnswer>>(ApiEndpoints.newJson, {
    query,
    numbers,
    canned: canned('transactionNewJsonMock'),
  });

const SPLIT_TIMEOUT = 20_000;
const FIXED_SPLIT_DELAY = 400;

/** Principal protection has a fixed split, which the app works out itself. */
export async function getRecommendedFunds(
  body: FundsSplitRequest,
): Promise<{data: FundsSplitAnswer; status: number}> {
  const [{offering, amount}] = body.funds_splits;
  if (!isPPG(offering))
    return call.post(ApiEndpoints.fundsSplit, {
      body,
      numbers,
      timeout: SPLIT_TIMEOUT,
      // The error page would replace the wizard, and the amount and the selection would be lost.
      handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
      canned: canned('fundsSplitMock'),
    });
  await pause(FIXED_SPLIT_DELAY);
  return {data: generateFundSplitForPPG(Number(amount)), status: 200};
}

export const getEditTransactionDetails = ({
  transactionId,
  investorId,
}: {
  transactionId: string;
  investorId: string;
}) =>
  call.get<Body<InstructionAnswer>>(at(ApiEndpoints.editTransaction, transactionId), {
    query: {investor_id: investorId, transaction_id: transactionId},
    numbers,
    canned: canned('editTransactionMock'),
  });
