import {isSameData} from '#/domain/utilities';
import {TIMEOUT} from '#/features/registration/constants';
import {at, type Body, call, cannedIn} from '#/services/call';
import {HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {RequestFailure} from '#/services/requestThunk';
import {NFT_STATES} from '../constants';
import type {NftCreateRequest, NftRecord} from './records';
import {newestOf, shouldExpireNft} from './states';

const {BAD_REQUEST, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;

const canned = cannedIn(() => import('#/mocks/changeRequests'));

const oneRecord = {timeout: TIMEOUT, holds: ({data}: Body<NftRecord>) => data.id};

type Step = {nft_id: string; data?: object};
type Confirmation = {nft_id: string; data: {api_version: '1.0'; context: string; data: {otp: string}}};

/**
 * What got no answer: a request's id, or its member and type while the app knows no id. The service may have it, so the next
 * press asks first.
 */
const lost = new Set<string>();

const kindOf = ({member_id, nft_type}: NftCreateRequest['data']) => `${member_id} ${nft_type}`;

async function orLost<Answer>(what: string, answer: Promise<Answer>) {
  return answer.catch((failure: RequestFailure) => {
    if (!failure.status) lost.add(what);
    throw failure;
  });
}

const GOES_ON: readonly string[] = [
  NFT_STATES.PREPARED,
  NFT_STATES.VERIFIED,
  NFT_STATES.PENDING,
  NFT_STATES.APPROVED,
];

/** The same request, if the service has it. Another one that still waits for a code expires, so that there are never two. */
async function findLost(wanted: NftCreateRequest['data']) {
  if (!lost.size) return undefined;
  const {data, status} = await getNftList({member_id: wanted.member_id});
  const requests = data.data.items.filter(({nft_type}) => nft_type === wanted.nft_type);
  const names = [kindOf(wanted), ...requests.map(({id}) => id)];
  if (!names.some(name => lost.has(name))) return undefined;
  const newest = newestOf(requests);
  const isWanted = isSameData([newest?.item, newest?.folios], [wanted.item, wanted.folios]);
  const found = newest && isWanted && GOES_ON.includes(newest.nft_state) ? newest : undefined;
  if (!found && newest && shouldExpireNft(newest)) await expireNft({nft_id: newest.id, data: {}});
  for (const name of names) lost.delete(name);
  return found && {data: {data: found}, status};
}

export const createNft = async (body: NftCreateRequest) =>
  (await findLost(body.data)) ??
  orLost(
    kindOf(body.data),
    call.post<Body<NftRecord>>(ApiEndpoints.createNft, {
      ...oneRecord,
      body,
      refusals: [UNPROCESSABLE_ENTITY],
      canned: canned(body.data.nft_type === 'nominee' ? 'createNomineeNftMock' : 'createNftMock'),
    }),
  );

/** The service sends the first one-time password. */
export const submitNft = ({nft_id, data}: Step) =>
  orLost(
    nft_id,
    call.post<Body<NftRecord>>(at(ApiEndpoints.submitNft, nft_id), {
      ...oneRecord,
      body: data,
      refusals: [BAD_REQUEST],
      canned: canned('submitNftMock'),
    }),
  );

export async function verifyNftOtp({nft_id, data}: Confirmation) {
  if (lost.has(nft_id)) {
    const known = await refreshNftStatus({nft_id, data: {}});
    lost.delete(nft_id);
    if (known.data.data.otp?.required === false) return known;
  }
  return orLost(
    nft_id,
    call.post<Body<NftRecord>>(at(ApiEndpoints.verifyNftOtp, nft_id), {
      ...oneRecord,
      body: data,
      refusals: [BAD_REQUEST],
      canned: canned('verifyNftOtpMock'),
    }),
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
    holds: ({data}) => Array.isArray(data.items),
    canned: canned('nftListMock'),
  });
