import {TIMEOUT} from '#/features/registration/constants';
import {at, type Body, call, cannedIn} from '#/services/call';
import {HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {NftCreateRequest, NftRecord} from './records';

const {BAD_REQUEST, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;

const canned = cannedIn(() => import('#/mocks/changeRequests'));

const oneRecord = {timeout: TIMEOUT, holds: ({data}: Body<NftRecord>) => data.id};

type Step = {nft_id: string; data?: object};
type Confirmation = {nft_id: string; data: {api_version: '1.0'; context: string; data: {otp: string}}};

export const createNft = (body: NftCreateRequest) =>
  call.post<Body<NftRecord>>(ApiEndpoints.createNft, {
    ...oneRecord,
    body,
    refusals: [UNPROCESSABLE_ENTITY],
    canned: canned(body.data.nft_type === 'nominee' ? 'createNomineeNftMock' : 'createNftMock'),
  });

/** The service sends the first one-time password. */
export const submitNft = ({nft_id, data}: Step) =>
  call.post<Body<NftRecord>>(at(ApiEndpoints.submitNft, nft_id), {
    ...oneRecord,
    body: data,
    refusals: [BAD_REQUEST],
    canned: canned('submitNftMock'),
  });

export const verifyNftOtp = ({nft_id, data}: Confirmation) =>
  call.post<Body<NftRecord>>(at(ApiEndpoints.verifyNftOtp, nft_id), {
    ...oneRecord,
    body: data,
    refusals: [BAD_REQUEST],
    canned: canned('verifyNftOtpMock'),
  });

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
