import {PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {useAppSelector} from '#/state/store';

/** A member's first account for mutual funds. */
export const useFundAccount = (memberId: string | undefined) =>
  useAppSelector(state =>
    getProductAccounts(PRODUCTS.MF, getAllMembersSelector(state)).find(
      ({member_id}) => member_id === memberId,
    ),
  );
