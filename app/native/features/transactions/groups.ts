import {IN_PROGRESS, SCHEDULED} from '#/domain/investConstants';
import {isUnhealthySip} from '#/features/portfolio/insights/sipVerdict';
import {
  type InvestmentHistoryRecord,
  isSIPViaPG,
  type TransactionRecord,
} from '#/features/portfolio/transactionRecords';
import {once, onceFor} from '#/features/portfolio/wealth/once';
import type {RootState} from '#/state/store';
import type {PendingTransactions} from './api';
import {
  EXECUTED,
  EXTEND_SIP_INFO,
  PAY_NOW_PENDING_PAYMENT_INFO,
  PROCESSING,
  SIP_HEALTH_STATUS,
  STATUS_ERROR,
  STATUS_SUCCESS,
  SUCCESSFUL_PARTIALLY,
} from './constants';
import {isSip, isSipHealthly} from './view';

/** One card of the list. */
export type TransactionListItem = {
  id: string;
  investorId?: string;
  offering: string;
  transactionType: string;
  amount: number;
  completionDate?: string | null;
  totalFunds: number;
  /** The note at its foot, or nothing. */
  status: string;
  inProgress?: boolean;
  /** The heading above its section. */
  category: string;
  /** Set only for what is under way and can be retried. */
  displayStatus?: string | null;
};

export type TransactionGroup = {
  data: TransactionListItem[];
  category: typeof PROCESSING | typeof SCHEDULED | typeof EXECUTED;
};

/** With fewer instalments left, a SIP is running out. */
const FEW_INSTALMENTS = 3;

function transactionStatus(record: TransactionRecord) {
  if (isSIPViaPG(record)) return PAY_NOW_PENDING_PAYMENT_INFO;
  const left = record.remaining_transactions_count ?? FEW_INSTALMENTS;
  if (isSip(record) && left < FEW_INSTALMENTS) return EXTEND_SIP_INFO;
  return isSipHealthly(record) ? SIP_HEALTH_STATUS : '';
}

function getDisplayMessage({status_code, display_status}: InvestmentHistoryRecord) {
  if (status_code === STATUS_ERROR) return 'Transaction Failed';
  return (status_code === SUCCESSFUL_PARTIALLY && display_status) || '';
}

const itemOf = (record: InvestmentHistoryRecord) => ({
  id: record.id,
  investorId: record.investor_id ?? undefined,
  offering: record.offering ?? '',
  transactionType: record.transaction_type ?? '',
  completionDate: record.on,
});

const pendingItem = (record: TransactionRecord) => ({
  ...itemOf(record),
  amount: Number(record.total_amount),
  totalFunds: record.instruction?.user_orders?.length ?? 0,
});

const scheduledItem = (record: TransactionRecord): TransactionListItem => ({
  ...pendingItem(record),
  status: transactionStatus(record),
  category: SCHEDULED,
});

const processingItem = (record: TransactionRecord): TransactionListItem => ({
  ...pendingItem(record),
  status: record.transaction_steps?.findLast(({status}) => status === STATUS_SUCCESS)?.state ?? '',
  inProgress: true,
  category: IN_PROGRESS,
  ...(record.can_have_retry_all_button && {displayStatus: record.display_status}),
});

const executedItem = (record: InvestmentHistoryRecord): TransactionListItem => ({
  ...itemOf(record),
  amount: Number(record.amount),
  totalFunds: record.orders?.length ?? 0,
  status: getDisplayMessage(record),
  inProgress: false,
  category: 'Completed',
});

/** Returns the same item from page to page, so that a new page draws none of the earlier cards again. */
const keptItem = (record: InvestmentHistoryRecord) => once(record, 'card', () => executedItem(record));

export const groupScheduledTransactions = (records: TransactionRecord[]) =>
  records.filter(({in_progress}) => !in_progress);

export function groupTransactionsBasedOnStatus(
  {transactions}: PendingTransactions,
  history: InvestmentHistoryRecord[],
  sipHealthAdvisory = false,
): TransactionGroup[] {
  const scheduled = groupScheduledTransactions(transactions);
  if (sipHealthAdvisory)
    return [{category: SCHEDULED, data: scheduled.filter(isUnhealthySip).map(scheduledItem)}];
  return [
    {category: PROCESSING, data: transactions.filter(({in_progress}) => in_progress).map(processingItem)},
    {category: SCHEDULED, data: scheduled.map(scheduledItem)},
    {category: EXECUTED, data: history.map(keptItem)},
  ];
}

/** The list's sections. Undefined until both lists are there; then the same until one of them, or the family, changes. */
export function selectGroups({transactions, user}: RootState, sipHealthAdvisory: boolean) {
  const {allTransactions: pending, investmentHistory: history} = transactions;
  if (!pending || !history) return undefined;
  return onceFor([pending, history, user], ['groups', sipHealthAdvisory], () =>
    groupTransactionsBasedOnStatus(pending, history, sipHealthAdvisory),
  );
}
