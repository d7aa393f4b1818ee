/*
 * Moves a member to direct funds in three requests that must run in this order: clone the account,
 * upload the signature, record both. The later two use the id that the clone returned. Failures
 * come back as a list of `CloneError` instead of being thrown. An outcome can hold `directId` and
 * `errors` together: the account then exists but a later step failed, and a caller can pass that
 * id in again to continue after the clone.
 */
import {FEE_MODE_ADVISORY} from '#/domain/accountConstants';
import type {MemberClone} from '#/features/portfolio/api';
import {callCloneMemberV2} from '#/features/portfolio/user/userActions';
import {KIND} from '#/features/registration/constants';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import type {SavedSignature} from '#/platform/signatureTypes';
import {reasonOf} from '#/services/requestThunk';
import {UNCONFIRMED} from '#/services/unconfirmed';
import {getPresignedUrlFromMW, uploadFileToPresignedURL} from '#/services/uploads';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {CloneErrorReference, SOMETHING_WENT_WRONG} from './constants';
import {getSubscriptionType} from './plans';
import type {CloneError} from './records';

/**
 * Marks a message as an OTP error if it contains "invalid otp" in any letter case, so "Invalid OTP
 * entered" gets `OTP`. Other messages, and an error without one, get `CLONE_FAILED`.
 */
export const sanitizeErrorMessage = (errors: {message?: string}[]): CloneError[] =>
  errors.map(({message = ''}) => ({
    message,
    reference: /invalid otp/i.test(message) ? CloneErrorReference.OTP : CloneErrorReference.CLONE_FAILED,
  }));

/**
 * An OTP error that comes with a second error doesn't count, nor does an empty list.
 */
export const isInvalidOptError = (errors: CloneError[]) =>
  errors.length === 1 && errors[0]?.reference === CloneErrorReference.OTP;

/**
 * Gives a failure the same list form as the clone's own errors. Its reference is `OTHERS`, so
 * `isInvalidOptError` is false for it.
 */
const errorsOf = (failure?: unknown, otherwise = SOMETHING_WENT_WRONG): CloneError[] => [
  {message: reasonOf(failure, otherwise), reference: CloneErrorReference.OTHERS},
];

/** `directId` is the id of the member's new account in direct funds, if it was created. */
type Outcome = {directId?: string; errors?: CloneError[]};

type Move = {
  memberId: string;
  /** The account created by an earlier try, so that it isn't created twice. */
  directId?: string;
  signature: SavedSignature;
  planType: string;
  sip_migration_otp?: MemberClone['sip_migration_otp'];
};

/**
 * The id is looked for first, then the listed errors. A rejected request, an empty error list or
 * an answer with neither id nor errors ends in the `UNCONFIRMED` text as the fallback.
 */
async function cloneMember({memberId, sip_migration_otp}: Move): Promise<Outcome> {
  const result = await dispatch(
    callCloneMemberV2({id: memberId, fee_mode: FEE_MODE_ADVISORY, sip_migration_otp}),
  );
  const answer = callCloneMemberV2.fulfilled.match(result) ? result.payload : undefined;
  if (answer && 'data' in answer && answer.data?.id) return {directId: answer.data.id};
  const refusals = answer && 'errors' in answer ? answer.errors : undefined;
  return {errors: refusals?.length ? sanitizeErrorMessage(refusals) : errorsOf(result.payload, UNCONFIRMED)};
}

/**
 * Asks for an upload address for the new account, sends the picture there and returns the stored
 * file's name, which `record` needs to refer to it.
 */
async function upload({pathName}: SavedSignature, memberId: string) {
  const {data} = await getPresignedUrlFromMW({document_type: KIND.SIGNATURE, extension: 'png'}, memberId);
  // The storage expects this type for every document, even for a picture.
  await uploadFileToPresignedURL({
    presignedUrl: data.data.url,
    fileData: {file: pathName, type: 'application/pdf'},
  });
  return data.data.file_name;
}

/**
 * The subscription is added only while the stored fee mode is that of regular funds. A missing fee
 * mode counts as direct, so then just the document and the member are sent. `unwrap` turns a
 * rejected request into a throw, which `moveToDirect` catches.
 */
function record(file_name: string, memberId: string, planType: string) {
  const feeMode = getState().user.userDetailsResponse?.subscription?.fee_mode;
  const subscription = {fee_mode: FEE_MODE_ADVISORY, subscription_code: planType.toLowerCase()};
  const document = {document_side: 'front', document_type: KIND.SIGNATURE, purpose: 'activation', file_name};
  const data = [
    {kind: KIND.DOCUMENT, items: [document]},
    {kind: KIND.MEMBER, id: memberId},
    ...(getSubscriptionType(feeMode) === 'direct' ? [] : [{kind: KIND.USER, subscription}]),
  ];
  return dispatch(
    callUpdateRegistrationDetails({api_version: '1.0', context: 'Upload signature', data}),
  ).unwrap();
}

/** Creates the member's direct account, saves their signature and records the plan. Never rejects. */
export async function moveToDirect(move: Move): Promise<Outcome> {
  const isSamePerson = guardPerson();
  const {directId, errors} = move.directId ? {directId: move.directId} : await cloneMember(move);
  if (!directId) return {errors};
  try {
    // If the person changed during the clone, nothing is uploaded and `fileName` is false. The
    // check is repeated after the upload, since the change can also happen then, and `record`
    // reads the current person's state.
    const fileName = isSamePerson() && (await upload(move.signature, directId));
    if (!fileName || !isSamePerson()) return {directId, errors: errorsOf()};
    await record(fileName, directId, move.planType);
    return {directId};
  } catch (failure) {
    // The id is kept in the outcome, as the account exists by now and a new try must not clone
    // again.
    return {directId, errors: errorsOf(failure)};
  }
}
