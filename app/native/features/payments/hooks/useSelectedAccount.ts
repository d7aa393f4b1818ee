import {useEffect} from 'react';
import {getMemberDetailById} from '#/domain/members';
import type {StoredAccountDetails} from '#/features/portfolio/user/userRecords';
import {userActions} from '#/features/portfolio/user/userSlice';
import {type RootState, useAppDispatch, useAppSelector} from '#/state/store';

/** A member's account. Until its details are loaded, what the profile knows of it says who its orders go through. */
function accountOf(
  state: RootState,
  memberId?: string | null,
  accountId?: string | null,
): Partial<StoredAccountDetails> | undefined {
  const listed = getMemberDetailById(state, memberId)?.product_accounts?.find(({id}) => id === accountId);
  return listed && (state.user.productAccountDetailsResponse[listed.id] ?? listed);
}

/** Makes this the account that the app works on, which tells the steps who its orders go through. */
export function useSelectedAccount(memberId?: string | null, accountId?: string | null) {
  const dispatch = useAppDispatch();
  const account = useAppSelector(state => accountOf(state, memberId, accountId));
  useEffect(() => {
    if (account) dispatch(userActions.setSelectedProductAccount(account));
  }, [dispatch, account]);
  return account;
}
