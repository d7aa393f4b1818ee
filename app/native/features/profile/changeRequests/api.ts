import {ADDRESS, BANK_ACCOUNT, NOMINEE} from '#/domain/accountConstants';
import {TIMEOUT} from '#/features/registration/constants';
import {at, type Body, call, cannedIn} from '#/services/call';
import {HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {quietly} from '#/services/quietly';
import {holdsLists, type RequestFailure} from '#/services/requestThunk';
import {NFT_STATES} from '../constants';
import type {NftCreateRequest, NftRecord} from './records';
import {isSameRequest, newestOf, shouldExpireNft} from './states';

const {BAD_REQUEST, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;

const canned = cannedIn(() => import('#/mocks/changeRequests'));

const oneRecord = {timeout: TIMEOUT, holds: ({data}: Body<NftRecord>) => data.id};

type Step = {nft_id: string; data?: object};
type Confirmation = {nft_id: string; data: {api_version: '1.0'; context: string; data: {otp: string}}};

/**
 * What another press must not repeat: the ids of requests that were created and not submitted, and what got no answer (by the
 * member and the type, as long as the id isn't known). The next press goes on with it, or ends it.
 */
const leftOver = new Set<string>();

const kindOf = ({member_id, nft_type}: NftCreateRequest['data']) => `${member_id} ${nft_type}`;

async function orLeftOver<Answer>(what: string, answer: Promise<Answer>) {
  return answer.catch((failure: RequestFailure) => {
    if (!failure.status) leftOver.add(what);
    throw failure;
  });
}

/** When the service sent the code that it waits for, by the request's id. It sends the next one once it has taken that. */
const codeSentAt = new Map<string, string>();

function noteCode<Answer extends {data: Body<NftRecord>}>(answer: Answer) {
  const {id, otp} = answer.data.data;
  codeSentAt.set(id, otp?.sent_at ?? '');
  return answer;
}

const GOES_ON: readonly string[] = [
  NFT_STATES.PREPARED,
  NFT_STATES.VERIFIED,
  NFT_STATES.PENDING,
  NFT_STATES.APPROVED,
];

/**
 * The same request, if the service has it. Another one that still waits for a code expires, so that there are never two. If that
 * can't be done, the form stays: the service refuses a second request and says why.
 */
async function findLeftOver(wanted: NftCreateRequest['data']) {
  if (!leftOver.size) return undefined;
  const {data, status} = await quietly(() => getNftList({member_id: wanted.member_id}));
  const requests = data.data.items.filter(({nft_type}) => nft_type === wanted.nft_type);
  const names = [kindOf(wanted), ...requests.map(({id}) => id)];
  if (!names.some(name => leftOver.has(name))) return undefined;
  const newest = newestOf(requests);
  const isWanted = isSameRequest([newest?.item, newest?.folios], [wanted.item, wanted.folios]);
  const found = newest && isWanted && GOES_ON.includes(newest.nft_state) ? newest : undefined;
  if (!found && newest && shouldExpireNft(newest))
    await quietly(() => expireNft({nft_id: newest.id, data: {}}));
  for (const name of names) leftOver.delete(name);
  return found && {data: {data: found}, status};
}

export async function createNft(body: NftCreateRequest) {
  const {nft_type} = body.data;
  const answer =
    (await findLeftOver(body.data).catch(() => undefined)) ??
    (await orLeftOver(
      kindOf(body.data),
      call.post<Body<NftRecord>>(ApiEndpoints.createNft, {
        ...oneRecord,
        body,
        refusals: [UNPROCESSABLE_ENTITY],
        canned: canned(nft_type === NOMINEE ? 'createNomineeNftMock' : 'createNftMock'),
      }),
    ));
  const {id, nft_state} = answer.data.data;
  // The other two go by papers, and aren't submitted.
  if (nft_state === NFT_STATES.PREPARED && nft_type !== ADDRESS && nft_type !== BANK_ACCOUNT)
    leftOver.add(id);
  return answer;
}

/** The service sends the first one-time password. */
export async function submitNft({nft_id, data}: Step) {
  const answer = await orLeftOver(
    nft_id,
    call.post<Body<NftRecord>>(at(ApiEndpoints.submitNft, nft_id), {
      ...oneRecord,
      body: data,
      refusals: [BAD_REQUEST],
      canned: canned('submitNftMock'),
    }),
  );
  leftOver.delete(nft_id);
  return noteCode(answer);
}

/** Gives the request's state without sending the code if an earlier one was taken, though no answer said so. */
export async function verifyNftOtp({nft_id, data}: Confirmation) {
  if (leftOver.has(nft_id)) {
    const known = await refreshNftStatus({nft_id, data: {}});
    leftOver.delete(nft_id);
    const {nft_state, otp} = known.data.data;
    const before = codeSentAt.get(nft_id);
    const isTaken = otp && (!otp.required || (before && otp.sent_at && otp.sent_at !== before));
    if (isTaken && nft_state !== NFT_STATES.EXPIRED) return noteCode(known);
  }
  return noteCode(
    await orLeftOver(
      nft_id,
      call.post<Body<NftRecord>>(at(ApiEndpoints.verifyNftOtp, nft_id), {
        ...oneRecord,
        body: data,
        refusals: [BAD_REQUEST],
        canned: canned('verifyNftOtpMock'),
      }),
    ),
  );
}

export const expireNft = ({nft_id, data}: Step) =>
  call.post<Body<NftRecord>>(at(ApiEndpoints.expireNft, nft_id), {
    timeout: TIMEOUT,
    body: data,
    canned: canned('expireNftMock'),
  });

export const refreshNftStatus = ({nft_id, data}: Step) =>
  call.post<Body<NftRecord>>(at(ApiEndpoints.refreshNftStatus, nft_id), {
    timeout: TIMEOUT,
    body: data,
    canned: canned('refreshStatusMock'),
  });

export const getNftList = ({member_id}: {member_id: string}) =>
  call.get<Body<{items: NftRecord[]}>>(at(ApiEndpoints.nftList, member_id), {
    timeout: TIMEOUT,
    holds: holdsLists('items'),
    canned: canned('nftListMock'),
  });
