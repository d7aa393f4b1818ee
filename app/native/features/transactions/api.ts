import {BASE_URL, HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';
import type {TransactionRecord} from './records';

const LIST_TIMEOUT = 20_000;

export type TransactionList = {data: {transactions: TransactionRecord[]}};

export const fetchAllTransactions = ({isHandledErrorStatusCodes = false}) => {
  const {path, service, version} = ApiEndpoints.allTransactions;
  return new Http(BASE_URL.KOVANTRA_API_URL, '', {
    service,
    version,
    timeout: LIST_TIMEOUT,
    handledErrorStatusCodes: isHandledErrorStatusCodes ? HTTP_ERROR_STATUS_CODE.ALL : undefined,
  })
    .enableDevMock(() => import('#/mocks/transactions').then(answers => answers.transactions))
    .httpGet<TransactionList>(path);
};

/** Says that the investor is about to pay for a transaction. */
export const initiatePayNowTransaction = ({transactionId}: {transactionId: string}) => {
  const {path, service, version} = ApiEndpoints.initiatePayNow;
  return new Http(BASE_URL.KOVANTRA_API_URL, '', {service, version}).httpPut(path(transactionId));
};
