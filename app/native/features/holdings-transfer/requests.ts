import {ARN_TRANSFER_FORM} from '#/domain/accountConstants';
import {isSameData} from '#/domain/utilities';
import {transferARN} from '#/features/portfolio/wealth/wealthSlice';
import {KIND} from '#/features/registration/constants';
import {getFileExtension} from '#/features/registration/requests';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import {HTTPStatusCodes} from '#/services/client';
import {createArnFreshdeskTicket, ticketRequest} from '#/services/helpDesk';
import {quietly} from '#/services/quietly';
import {getPresignedUrlFromMW, type PickedFile, uploadFileToPresignedURL} from '#/services/uploads';
import {guardPerson, type IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {arnTransferEvents} from './events';
import {type TransferFundRow, totalOf} from './funds';
import {getMoveToKovantraData, type MoveToKovantraData, setMoveToKovantraData} from './progress';
import type {TransferDocument} from './texts';

// Whatever the service accepts is stored on the device, even if the investor has left the screen.

/** Resolves with the time when the request was accepted; undefined if it wasn't, or if somebody else has logged in. */
async function requestForms(memberId: string, funds: readonly TransferFundRow[]) {
  const isSamePerson = guardPerson();
  const outcome = await dispatch(
    transferARN({
      customer_id: getState().user.leadID,
      investor_id: memberId,
      selectedFunds: funds.map(({folioNumber, fundId}) => ({
        folio_number: folioNumber,
        fund_id: fundId || 0,
      })),
    }),
  );
  if (!transferARN.fulfilled.match(outcome) || !isSamePerson()) return undefined;
  return outcome.payload?.transfer_request?.inserted_at ?? new Date().toISOString();
}

/** Starts a transfer, which replaces any earlier one. */
export async function submitTransferInvestment(memberId: string, checkedFunds: TransferFundRow[]) {
  const insertedAt = await requestForms(memberId, checkedFunds);
  if (!insertedAt) return false;
  const totalAmount = totalOf(checkedFunds);
  setMoveToKovantraData({
    checkedFunds,
    totalAmount,
    numberOfFunds: checkedFunds.length,
    hasInitiatedMoveToKovantra: true,
    hasConfirmedFundsToMove: true,
    memberId,
    insertedAt,
  });
  arnTransferEvents.onClick.confirmFundsClick({folio_transfer_amount: Math.round(totalAmount)});
  return true;
}

/** Changes the stored transfer, but only if it is still the one that the request was sent for. */
function amend(sentFor: MoveToKovantraData, changes: MoveToKovantraData) {
  const record = getMoveToKovantraData();
  if (record?.memberId === sentFor.memberId && isSameData(record?.checkedFunds, sentFor.checkedFunds))
    setMoveToKovantraData({...record, ...changes});
}

// The following requests are sent from a screen with chosen documents. It shows failures itself, because the
// error page would discard the documents.

export async function resendForms() {
  const record = getMoveToKovantraData();
  const {memberId, checkedFunds = []} = record ?? {};
  if (!record || !memberId) return false;
  const insertedAt = await quietly(() => requestForms(memberId, checkedFunds));
  if (insertedAt) amend(record, {insertedAt});
  return !!insertedAt;
}

export const INVALID_FILE = 'Invalid file uploaded';
const UPLOAD_FAILED = 'Error in File upload.';

/** The name under which the service has stored the document, or the reason why it hasn't. */
type Stored = {storedName?: string; message?: string};

/** Uploads a file and records it for the member. If another file was chosen meanwhile, it isn't recorded. */
export async function storeDocument(
  id: TransferDocument['id'],
  memberId: string,
  file: PickedFile,
  isCurrent: IsCurrent,
): Promise<Stored> {
  const extension = getFileExtension(file.fileName);
  if (!extension || (id === ARN_TRANSFER_FORM && extension !== 'zip')) return {message: INVALID_FILE};
  try {
    const answer = await quietly(() => getPresignedUrlFromMW({document_type: id, extension}, memberId));
    if (answer.status !== HTTPStatusCodes.SUCCESS) return {message: UPLOAD_FAILED};
    const {url, file_name} = answer.data.data;
    await uploadFileToPresignedURL({presignedUrl: url, fileData: file});
    if (!isCurrent()) return {};
    const item = {document_side: 'front', document_type: id, file_name, purpose: 'arn_transfer'};
    const request = {
      api_version: '1.0',
      context: 'ARN Transfer',
      data: [
        {kind: KIND.MEMBER, id: memberId},
        {kind: KIND.DOCUMENT, items: [item]},
      ],
    };
    const outcome = await quietly(() => dispatch(callUpdateRegistrationDetails(request)));
    return callUpdateRegistrationDetails.fulfilled.match(outcome)
      ? {storedName: file_name}
      : {message: UPLOAD_FAILED};
  } catch {
    return {message: INVALID_FILE};
  }
}

/** Tells the help desk which files were uploaded. */
export async function submitDocuments(storedNames: readonly string[]) {
  const record = getMoveToKovantraData();
  if (!record?.memberId) return false;
  const isSamePerson = guardPerson();
  const uploadedFilesUrls = storedNames.join(',');
  const description = `${uploadedFilesUrls}, investorid: ${record.memberId}`;
  const answer = await createArnFreshdeskTicket(
    ticketRequest({investor_id: record.memberId, description}),
  ).catch(() => undefined);
  if (answer?.status !== HTTPStatusCodes.SUCCESS || !isSamePerson()) return false;
  amend(record, {hasUploadedFiles: true, uploadedFilesUrls});
  arnTransferEvents.onClick.submitArnDocs();
  return true;
}
