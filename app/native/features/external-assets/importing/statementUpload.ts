import {UPLOAD_PENDING_STATUS_TIMEOUT, UPLOAD_RETRY_COUNT_LIMIT} from '#/domain/numbers';
import {UPLOAD_FAILED} from '#/features/registration/proofs';
import {isRefusal} from '#/services/client';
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

const UNCONFIRMED =
  'We couldn’t confirm your upload. Please check your investments before you upload the statement again.';

type StatementUpload = {
  file: StatementFile;
  /** The page of this member announces the imported holdings. */
  memberId: string;
  password: string;
  type: CasType;
  /** How many polls the screen has used up, and how to store that number. */
  retryCount: number;
  setRetryCount: (count: number) => void;
  /** True while the screen is in front. Only then may the app open another screen or an error page. */
  isCurrent: IsCurrent;
  /** True while the screen exists. Only then may its form be changed. */
  isOpen: IsCurrent;
};

/** Uploads a statement and waits for its import, whether that succeeds or fails. */
export async function importStatement(upload: StatementUpload) {
  const {type, memberId, isCurrent, isOpen} = upload;
  const isSamePerson = guardPerson();
  const request = await requestImport(upload, isSamePerson);
  if (!isSamePerson()) return;
  // A pending import isn't a failure: the service goes on with it.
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
  // The member's page reads from this list whether the funds have been imported.
  if (type === 'cams') quietly(() => dispatch(getAccountStatement()));
  reloadHoldings();
}

/** The import's last known status; none if a request failed, or if somebody else has logged in. */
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
  // Without an answer the import may have begun.
  if (!getAccountRequest.fulfilled.match(asked))
    return isRefusal(asked.payload?.status) ? undefined : {status: 'unknown', failure_reason: UNCONFIRMED};
  const request = asked.payload.account_statement_request;
  if (request?.status !== ECAS_PENDING) return request;

  const polled = await poll(
    async attempt => {
      // A poll without an answer says nothing about the import.
      const answer = await quietly(() => dispatch(refreshAccountRequest(request.id)));
      const newest = refreshAccountRequest.fulfilled.match(answer)
        ? answer.payload.account_statement_request
        : request;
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
