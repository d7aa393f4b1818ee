import type {OrderPassword} from '#/features/payments/records';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {at, type Body, call} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE, HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {vetAnswer} from '#/services/http';

const LIST_TIMEOUT = 20_000;

const mocks = () => import('#/mocks/transactions');

/** For calls that are answered with 204 once they are done: after any other answer the outcome is unknown. */
const vetDone = (answer: {data: unknown; status: number}) =>
  vetAnswer(answer, () => answer.status === HTTPStatusCodes.NO_CONTENT);

export type PendingTransactions = {transactions: TransactionRecord[]};

type ListLoad = {
  isHandledErrorStatusCodes?: boolean;
  /** Nobody waits for it: no loader covers the list that is there. */
  isInBackground?: boolean;
};

export const fetchAllTransactions = ({isHandledErrorStatusCodes = false}: ListLoad) =>
  call.get<Body<PendingTransactions>>(ApiEndpoints.allTransactions, {
    timeout: LIST_TIMEOUT,
    handledErrorStatusCodes: isHandledErrorStatusCodes ? HTTP_ERROR_STATUS_CODE.ALL : undefined,
    canned: () => mocks().then(answers => answers.transactions),
  });

export const fetchTransactionDetails = (asked: {transactionId: string; investorId?: string}) =>
  call.get<TransactionRecord>(at(ApiEndpoints.transactionDetails, asked.transactionId), {
    query: {investor_id: asked.investorId},
    canned: () => mocks().then(answers => answers.scheduledTransactionDetails),
  });

export type CancelRequest = {
  instructionId: string;
  investorId: string;
  offering: string;
  transactionId: string;
  /** Ends the instruction; without it only this instalment is left out. */
  cancelAll: boolean;
  cancelReason: string | null;
  /** Isn't sent. It tells the app that the audit's report is outdated by the cancellation. */
  isOfAudit?: boolean;
  /** Isn't sent. The caller shows why the service refused. */
  tellsRefusal?: boolean;
};

export async function cancelOrSkipInstruction(request: CancelRequest) {
  const {instructionId, investorId, offering, cancelAll = false, cancelReason, transactionId} = request;
  const answer = await call.put(at(ApiEndpoints.cancelOrSkipInstruction, instructionId), {
    refusals: request.tellsRefusal ? [HTTPStatusCodes.UNPROCESSABLE_ENTITY] : undefined,
    body: {
      id: instructionId,
      investor_id: investorId,
      offering,
      cancel_all: cancelAll,
      cancel_reason: cancelReason,
      transaction_id: transactionId,
    },
  });
  vetDone(answer);
  return {isCancelAll: cancelAll};
}

/** Says that the investor is about to pay for a transaction. */
export const initiatePayNowTransaction = async ({transactionId}: {transactionId: string}) => {
  const refusals = [HTTPStatusCodes.UNPROCESSABLE_ENTITY];
  vetDone(await call.put(at(ApiEndpoints.initiatePayNow, transactionId), {refusals}));
};

export type RetryRequest = {
  investor_id: string;
  retry_all: true;
  order_ids: string[];
  investment_otp: OrderPassword;
};

/** Places failed orders again, as a new transaction. */
export const retryTransaction = (body: RetryRequest) =>
  call.post<Body<{instruction_id: string; transaction_id: string}>>(ApiEndpoints.retry, {
    body,
    refusals: [HTTPStatusCodes.UNPROCESSABLE_ENTITY],
    canned: () => mocks().then(answers => answers.retry),
  });
