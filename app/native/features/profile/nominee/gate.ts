import {INVEST, NOMINEE} from '#/domain/accountConstants';
import type {Maybe} from '#/domain/maybe';
import {getMemberDetailById} from '#/domain/members';
import {getApprovedNominees, getIfNomineeWithNewFieldsDiscrepancy} from '#/features/offerings/gates';
import {callInvestmentAccountDetails} from '#/features/portfolio/user/userActions';
import type {Member} from '#/features/portfolio/user/userRecords';
import {userActions} from '#/features/portfolio/user/userSlice';
import {callPickList} from '#/features/registration/slice';
import {isMinorAccount} from '#/features/registration/status';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {foliosOfAccount, getActiveEmail} from '../changeRequests/account';
import {getNftList, refreshNftStatus} from '../changeRequests/api';
import type {NftRecord} from '../changeRequests/records';
import {getNftProgressId} from '../changeRequests/states';

// For the orders that are stopped until the account's nominees are complete

/**
 * Whether an order must wait until its account's nominees are named. They may have been named elsewhere, so the service is asked
 * first. A request that its code has confirmed counts as well, until the fund houses answer: that takes them days, and no other is
 * taken before. A child's account has none. Rejects if the service can't be asked.
 */
export async function lacksNominees(memberId: Maybe<string>, accountId: Maybe<string>) {
  const isIncomplete = () => getIfNomineeWithNewFieldsDiscrepancy(accountId);
  const member = getMemberDetailById(getState(), memberId);
  if (isMinorAccount(member?.date_of_birth, false)) return false;
  if (!isIncomplete() || !member || !accountId) return isIncomplete();

  const own = foliosOfAccount(member, accountId, getState().uds.investmentList);
  const isForAccount = ({folios}: NftRecord) =>
    (folios ?? []).every(({folio_number}) => own.some(folio => folio.folio_number === folio_number));
  /** Loads the account too, so that `isIncomplete` tells what the service knows. */
  const findRequest = async () => {
    const [{data}] = await quietly(() =>
      Promise.all([
        getNftList({member_id: member.id}),
        dispatch(callInvestmentAccountDetails(accountId)).unwrap(),
      ]),
    );
    return getNftProgressId(NOMINEE, data.data.items.filter(isForAccount));
  };
  const nft_id = await findRequest();
  if (!nft_id) return isIncomplete();
  // The list tells of the fund houses' answer only after that.
  await quietly(() => refreshNftStatus({nft_id, data: {}}));
  const isWaiting = (await findRequest()) !== '';
  return isIncomplete() && !isWaiting;
}

/** Called as the sheet opens. The form itself loads the lists that are still missing. */
export function prepareNomineeForm(member?: Member | null) {
  quietly(() => dispatch(callPickList()));
  if (member) dispatch(userActions.setActiveMember(member));
}

/** For "nft_change"; the caller adds where the form leads afterwards. */
export const nomineeFormParams = (productAccountId: string, memberId: string) =>
  ({
    memberId,
    accountId: productAccountId,
    nftDetails: null,
    contact: getActiveEmail(getState().user.productAccountDetailsResponse[productAccountId]?.contacts),
    nftType: NOMINEE,
    shouldExpire: true,
    isEditView: getApprovedNominees(productAccountId).length > 0,
    flow: INVEST,
  }) as const;
