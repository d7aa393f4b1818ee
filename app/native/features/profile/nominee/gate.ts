import {INVEST, NOMINEE} from '#/domain/accountConstants';
import type {Maybe} from '#/domain/maybe';
import {getMemberDetailById} from '#/domain/members';
import {getApprovedNominees, getIfNomineeWithNewFieldsDiscrepancy} from '#/features/offerings/gates';
import {callInvestmentAccountDetails} from '#/features/portfolio/user/userActions';
import type {Member} from '#/features/portfolio/user/userRecords';
import {userActions} from '#/features/portfolio/user/userSlice';
import {callPickList} from '#/features/registration/slice';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {foliosOfAccount, getActiveEmail} from '../changeRequests/account';
import {getNftList} from '../changeRequests/api';
import type {NftRecord} from '../changeRequests/records';
import {isNftInProgress} from '../changeRequests/states';

// For the orders that are stopped until the account's nominees are complete

/**
 * Whether an order must wait until its account's nominees are named. They may have been named elsewhere, so the service is asked
 * first. A request that its code has confirmed counts as well: the fund houses take days to answer, and until then no other is
 * taken. Rejects if the service can't be asked.
 */
export async function lacksNominees(memberId: Maybe<string>, accountId: Maybe<string>) {
  const isIncomplete = () => getIfNomineeWithNewFieldsDiscrepancy(accountId);
  const member = getMemberDetailById(getState(), memberId);
  if (!isIncomplete() || !member || !accountId) return isIncomplete();
  const [{data}] = await quietly(() =>
    Promise.all([
      getNftList({member_id: member.id}),
      dispatch(callInvestmentAccountDetails(accountId)).unwrap(),
    ]),
  );
  const own = foliosOfAccount(member, accountId, getState().uds.investmentList);
  const isForAccount = ({folios = []}: NftRecord) =>
    folios.every(({folio_number}) => own.some(folio => folio.folio_number === folio_number));
  return isIncomplete() && !isNftInProgress(NOMINEE, data.data.items.filter(isForAccount));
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
