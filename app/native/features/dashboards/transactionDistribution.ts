import {INVESTMENT, SWITCH, WITHDRAWAL} from '#/domain/accountConstants';
import {IN_PROGRESS, SCHEDULED} from '#/domain/investConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';

type Sorted = Pick<TransactionRecord, 'transaction_type' | 'display_status' | 'total_amount'>;

/** Sums of the scheduled and pending transactions, each with its label. */
export function transactionDistributionHelper(transactions: Sorted[]) {
  const bucket = (type: string, status: string, label: string, many = label) => {
    const found = transactions.filter(
      ({transaction_type, display_status}) => transaction_type === type && display_status === status,
    );
    return {
      title: found.length > 1 ? `${many} (${found.length})` : label,
      amount: found.reduce((sum, {total_amount}) => sum + (Number(total_amount) || 0), 0),
    };
  };
  return [
    bucket(INVESTMENT, SCHEDULED, 'Scheduled Investments'),
    bucket(WITHDRAWAL, SCHEDULED, 'Scheduled Withdrawals'),
    bucket(INVESTMENT, IN_PROGRESS, 'In Progress Investments'),
    bucket(WITHDRAWAL, IN_PROGRESS, 'In Progress Withdrawals'),
    bucket(SWITCH, SCHEDULED, 'Scheduled Switch', 'Scheduled Switches'),
    bucket(SWITCH, IN_PROGRESS, 'In Progress Switch', 'In Progress Switches'),
  ];
}
