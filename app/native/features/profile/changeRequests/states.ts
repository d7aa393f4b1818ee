import {type RequestFailure, reasonOf} from '#/services/requestThunk';
import {NFT_FAILED, NFT_STATES} from '../constants';
import type {NftDetails, NftRecord, NftState, NftType} from './records';

type Requests = readonly NftDetails[] | null | undefined;

/** Begun and not confirmed: it must expire before another of its type is filed. */
export const shouldExpireNft = (nft?: Pick<NftDetails, 'nft_state'> | null) =>
  nft?.nft_state === NFT_STATES.PREPARED || nft?.nft_state === NFT_STATES.SUBMITTED;

export function getNftDetails(type: NftType, nfts: Requests): NftDetails | null {
  const open = nfts?.find(nft => nft.nft_type === type && shouldExpireNft(nft));
  return open ? {nft_type: open.nft_type, nft_state: open.nft_state, id: open.id} : null;
}

const inProgress = (type: NftType, nfts: Requests) =>
  nfts?.find(
    ({nft_type, nft_state}) =>
      nft_type === type && (nft_state === NFT_STATES.PENDING || nft_state === NFT_STATES.VERIFIED),
  );

export const isNftInProgress = (type: NftType, nfts: Requests) => inProgress(type, nfts) !== undefined;

export const getNftProgressId = (type: NftType, nfts: Requests) => inProgress(type, nfts)?.id ?? '';

const OBJECTIONS: Partial<Record<NftState, string>> = {
  rejected: 'Your last request was rejected. Please check the details and try again, or contact us.',
  partially_approved: 'Your last request was approved for some folios only. Please contact us for the rest.',
};

export const newestOf = (nfts: readonly NftRecord[]) =>
  [...nfts].sort((one, other) => (other.created_at ?? '').localeCompare(one.created_at ?? ''))[0];

/** Whether two requests ask for the same, though the service may leave out what is empty, or write it as null. */
export function isSameRequest(one: unknown, other: unknown): boolean {
  if (!one || !other || typeof one !== 'object' || typeof other !== 'object')
    return String(one || '') === String(other || '');
  const [ours, theirs] = [one, other] as Record<string, unknown>[];
  return Object.keys({...ours, ...theirs}).every(name => isSameRequest(ours?.[name], theirs?.[name]));
}

/** What the investor should know when the fund houses objected to the newest request of a type. Any later one ends it. */
export function getObjection(type: NftType, nfts: readonly NftRecord[]) {
  const newest = newestOf(nfts.filter(({nft_type}) => nft_type === type));
  return newest && OBJECTIONS[newest.nft_state];
}

/** Why a request wasn't taken, in the service's words, and what to do while an earlier one is under way. */
export function refusalOf(failure: unknown) {
  const reason = reasonOf(failure, NFT_FAILED);
  const isSecond = (failure as RequestFailure | undefined)?.data?.error?.errors?.[0]?.reason === 'unique';
  return isSecond ? `${reason.replace(/\.$/, '')}. Please try again once it has been processed.` : reason;
}
