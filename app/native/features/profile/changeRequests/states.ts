import {NFT_STATES} from '../constants';
import type {NftDetails, NftType} from './records';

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
