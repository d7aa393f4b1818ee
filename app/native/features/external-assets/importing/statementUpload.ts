import {UPLOAD_PENDING_STATUS_TIMEOUT, UPLOAD_RETRY_COUNT_LIMIT} from '#/domain/numbers';
import {UPLOAD_FAILED} from '#/features/registration/proofs';
import {HTTPStatusCodes} from '#/services/client';
import {guardPerson, type IsCurrent} from '#/state/guard';
import {dispatch} from '#/state/store';
import {
  externalInvestmentActions as actions,
  getAccountRequest,
  getAccountStatement,
  getPresignUrl,
  putCASFile,
  refreshAccountRequest,
} from '../externalInvestmentSlice';
import {reloadHoldings} from './afterImport';
import {ECAS_PENDING, ECAS_PROCESSED} from './constants';
import type {CasType, StatementAnswer, StatementFile, UploadAddress} from './records';

type StatementUpload = {
  file: StatementFile;
  customerId: string;
  password: string;
  type: CasType;
  /** The polls that the screen has used up, and where it keeps that number. */
  retryCount: number;
  setRetryCount: (count: number) => void;
  /** Runs once the holdings are in. */
  onProcessed: () => void;
};

type Chain = StatementUpload & {isCurrent: IsCurrent};

/**
 * Stores a statement and has it imported. Settles with the first poll at the latest; later ones go on by themselves, and
 * the outcome is read from the store.
 */
export async function getPresignedUrl(upload: StatementUpload) {
  const chain = {...upload, isCurrent: guardPerson()};
  const answer = await dispatch(getPresignUrl({file_name: upload.file.fileName}));
  if (chain.isCurrent() && getPresignUrl.fulfilled.match(answer))
    await uploadFileToPresignedURL(answer.payload, chain);
}

async function uploadFileToPresignedURL({presign_url}: UploadAddress, chain: Chain) {
  if (!presign_url?.upload_url) return;
  const sent = await dispatch(putCASFile({presignedUrl: presign_url.upload_url, fileData: chain.file}));
  if (!chain.isCurrent()) return;
  if (putCASFile.fulfilled.match(sent) && sent.payload.respInfo.status === HTTPStatusCodes.SUCCESS)
    await getAccountStatusRequest(presign_url.file_name, chain);
  // The storage's failures don't open the error screen.
  else dispatch(actions.setUploadedFileError(UPLOAD_FAILED));
}

async function getAccountStatusRequest(file_name: string, chain: Chain) {
  const {type: cas_type, customerId: customer_id, password} = chain;
  const answer = await dispatch(
    getAccountRequest({account_statement_request: {cas_type, customer_id, file_name, password}}),
  );
  if (!chain.isCurrent() || !getAccountRequest.fulfilled.match(answer)) return;
  const request = answer.payload.account_statement_request;
  if (request?.status === ECAS_PENDING) await refreshAccountStatus(request.id, chain.retryCount, chain);
  else conclude(answer.payload, chain);
}

async function refreshAccountStatus(id: string, count: number, chain: Chain) {
  if (!chain.isCurrent()) return;
  // From here on the import is left to the service.
  if (count >= UPLOAD_RETRY_COUNT_LIMIT) return void dispatch(actions.clearUploadedFileData());
  const answer = await dispatch(refreshAccountRequest(id));
  if (!chain.isCurrent() || !refreshAccountRequest.fulfilled.match(answer)) return;
  if (answer.payload.account_statement_request?.status !== ECAS_PENDING)
    return conclude(answer.payload, chain);
  chain.setRetryCount(count);
  setTimeout(() => refreshAccountStatus(id, count + 1, chain), UPLOAD_PENDING_STATUS_TIMEOUT);
}

function conclude({account_statement_request: request}: StatementAnswer, {type, onProcessed}: Chain) {
  if (request?.status !== ECAS_PROCESSED) {
    dispatch(actions.setUploadedFileError(request?.failure_reason ?? ''));
    return;
  }
  dispatch(type === 'cams' ? actions.setIsMFAdded(true) : actions.setIsStocksAdded(true));
  dispatch(actions.clearUploadedFileData());
  onProcessed();
  // The list tells the member's screen whether the funds are in.
  if (type === 'cams') dispatch(getAccountStatement());
  reloadHoldings();
}
