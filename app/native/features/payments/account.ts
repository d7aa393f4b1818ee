import {PRODUCTS} from '#/domain/investConstants';
import {accountOf, exchangeOf, getAllMembersSelector, getProductAccounts} from '#/domain/members';
import type {RootState} from '#/state/store';

type Payer = {investorId: string; productAccountId?: string | null};

/** The account that an order or a mandate is for. A to-do names only the member, who then has a single account. */
export function payingAccount(state: RootState, {investorId, productAccountId}: Payer) {
  const [own] = getProductAccounts(PRODUCTS.MF, getAllMembersSelector(state)).filter(
    ({member_id}) => member_id === investorId,
  );
  return accountOf(state, investorId, productAccountId ?? own?.id);
}

/** Who the orders of that account go through. */
export const exchangeFor = (state: RootState, payer: Payer) => exchangeOf(payingAccount(state, payer));
export type Exchange = ReturnType<typeof exchangeOf>;
