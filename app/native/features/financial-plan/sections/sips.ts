import {numberIn} from '#/domain/amounts';
import {EVERY_MONTH} from '#/domain/investConstants';
import type {RootState} from '#/state/store';

/** The members with monthly orders, each with their total. */
export function sipsByInvestor({user, transactions}: RootState) {
  const monthly = (transactions.allTransactions?.transactions ?? []).filter(
    ({instruction_type, in_progress}) => instruction_type === EVERY_MONTH && !in_progress,
  );
  return (user.userDetailsResponse?.members ?? []).flatMap(({id, display_name}) => {
    const own = monthly.filter(({investor_id}) => investor_id === id);
    const value = own.reduce((sum, {total_amount}) => sum + numberIn(total_amount), 0);
    return own.length ? [{id, name: display_name, value}] : [];
  });
}
