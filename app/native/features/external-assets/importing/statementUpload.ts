import {UPLOAD_PENDING_STATUS_TIMEOUT, UPLOAD_RETRY_COUNT_LIMIT} from '#/domain/numbers';
import {UPLOAD_FAILED} from '#/features/registration/proofs';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {guardPerson, type IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {
  externalInvestmentActions as actions,
  getAccountRequest,
  getAccountStatement,
  getPresignUrl,
  putCASFile,
  refreshAccountRequest,
} from '../externalInvestmentSlice';
import {expectNewVersion, reloadHoldings, showMember} from './afterImport';
import {ECAS_PENDING, ECAS_PROCESSED} from './constants';
import type {CasType, StatementFile} from './records';

type StatementUpload = {
  file: StatementFile;
  /** Whose screen announces the holdings. */
  memberId: string;
  password: string;
  type: CasType;
  /** The polls that the screen has used up, and where it keeps that number. */
  retryCount: number;
  setRetryCount: (count: number) => void;
  /** Holds while the screen is in front: only then is anybody led away or shown an error page. */
  isCurrent: IsCurrent;
  /** Holds while the screen is there: only then is the form its own. */
  isOpen: IsCurrent;
};

/** Stores a statement and has it imported. Settles when that has ended, well or badly. */
export async function importStatement(upload: StatementUpload) {
  const {type, memberId, isCurrent, isOpen} = upload;
  const isSamePerson = guardPerson();
  const request = await requestImport(upload, isSamePerson);
  if (!isSamePerson()) return;
  // Still pending, it is left to the service.
  if (request?.status !== ECAS_PROCESSED && request?.status !== ECAS_PENDING) {
    if (isOpen()) dispatch(actions.setUploadedFileError(request?.failure_reason || UPLOAD_FAILED));
    return;
  }
  if (isOpen()) dispatch(actions.clearUploadedFileData());
  expectNewVersion();
  if (request.status === ECAS_PENDING) return;
  const notice = {memberId, isDue: true};
  dispatch(type === 'cams' ? actions.setIsMFAdded(notice) : actions.setIsStocksAdded(notice));
  if (isCurrent()) showMember(memberId);
  // The list tells the member's screen whether the funds are in.
  if (type === 'cams') quietly(() => dispatch(getAccountStatement()));
  reloadHoldings();
}

/** How the import stands in the end; nothing when a request has failed, or somebody else is logged in. */
async function requestImport(
  {file, password, type, retryCount, setRetryCount, isCurrent}: StatementUpload,
  isSamePerson: IsCurrent,
) {
  const send: typeof quietly = work => (isCurrent() ? work() : quietly(work));
  const address = await send(() => dispatch(getPresignUrl({file_name: file.fileName})));
  if (!isSamePerson() || !getPresignUrl.fulfilled.match(address)) return undefined;
  const {file_name = '', upload_url: presignedUrl = ''} = address.payload.presign_url ?? {};
  const stored = await send(() => dispatch(putCASFile({presignedUrl, fileData: file})));
  if (!isSamePerson() || !putCASFile.fulfilled.match(stored)) return undefined;
  const {status} = stored.payload.respInfo;
  if (status < 200 || status > 299) return undefined;

  const customer_id = getState().user.leadID;
  const account_statement_request = {cas_type: type, customer_id, file_name, password};
  const asked = await send(() => dispatch(getAccountRequest({account_statement_request})));
  if (!getAccountRequest.fulfilled.match(asked)) return undefined;
  const request = asked.payload.account_statement_request;
  if (request?.status !== ECAS_PENDING) return request;

  const polled = await poll(
    async attempt => {
      const answer = await send(() => dispatch(refreshAccountRequest(request.id)));
      if (!refreshAccountRequest.fulfilled.match(answer)) return {request: undefined};
      const {account_statement_request: newest} = answer.payload;
      if (newest?.status !== ECAS_PENDING) return {request: newest};
      setRetryCount(retryCount + attempt);
      return undefined;
    },
    {
      every: UPLOAD_PENDING_STATUS_TIMEOUT,
      times: UPLOAD_RETRY_COUNT_LIMIT - retryCount,
      isCurrent: isSamePerson,
    },
  );
  return polled.end === 'settled' ? polled.answer.request : request;
}
