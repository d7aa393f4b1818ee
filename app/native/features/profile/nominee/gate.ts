import {INVEST, NOMINEE} from '#/domain/accountConstants';
import {getApprovedNominees} from '#/features/offerings/gates';
import type {Member} from '#/features/portfolio/user/userRecords';
import {userActions} from '#/features/portfolio/user/userSlice';
import {callPickList} from '#/features/registration/slice';
import {dispatch, getState} from '#/state/store';
import {getActiveEmail} from '../changeRequests/account';

// For the orders that are stopped until the account's nominees are complete

/** Called as the sheet opens. */
export function prepareNomineeForm(member?: Member | null) {
  dispatch(callPickList());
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
