import {committedMonthlyColor} from '#/components/primary/vantile/chartColors';
import {getMemberName} from '#/domain/members';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {getTransactionDataByMember, getTransactionDataByOffering} from '#/features/offerings/plans';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import {groupScheduledTransactions} from '#/features/transactions/groups';
import type {RootState} from '#/state/store';

const amountOf = ({amount}: TransactionRecord) => Number(amount ?? 0);
const sumOf = (rows: readonly TransactionRecord[]) => rows.reduce((sum, row) => sum + amountOf(row), 0);

/** The monthly amount of a member's SIPs in each plan. The plan with the largest order comes first. */
export function commitmentsByPlan(state: RootState, memberId: string) {
  const own = state.transactions.allTransactions?.transactions?.filter(
    ({investor_id}) => investor_id === memberId,
  );
  const entries = groupScheduledTransactions(own ?? [])
    .map(row => ({
      ...row,
      title: getOfferingDetails({offeringCode: row.offering ?? '', withStructuredPlan: true})?.title ?? '',
    }))
    .sort((one, other) => amountOf(other) - amountOf(one));
  return Object.entries(getTransactionDataByOffering(entries)).map(([title, rows]) => {
    const look = OfferingDescription[rows[0]?.instruction?.offering_template_code ?? ''];
    return {title, amount: sumOf(rows), color: look?.color, Icon: look?.icon};
  });
}

/** The monthly amount of each member's scheduled SIPs in a plan. */
export const commitmentsByMember = (
  transactions: readonly TransactionRecord[],
  offering: string,
  members: Parameters<typeof getMemberName>[0],
) =>
  Object.entries(getTransactionDataByMember(transactions, offering)).map(([memberId, rows], place) => ({
    title: getMemberName(members, memberId),
    amount: sumOf(rows),
    color: committedMonthlyColor[place],
  }));
