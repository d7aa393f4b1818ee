import {INVESTMENT} from '#/domain/accountConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {ONE_TIME} from './constants';

/** Which part of an investment this is that the service has split at the mandate's limit: "PARENT" or "CHILD". */
export const partOf = ({transaction_type, instruction_type_code, instruction}: TransactionRecord) =>
  transaction_type === INVESTMENT && instruction_type_code === ONE_TIME
    ? instruction?.stagger_info?.type
    : undefined;

const fundsOf = ({instruction}: TransactionRecord) =>
  (instruction?.user_orders ?? []).map(order => String(order.fund_scheme_id));

/** The only transaction that can be the other part. Two orders of one plan are told apart by their funds. */
function onlyOtherPart(one: TransactionRecord, transactions: TransactionRecord[]) {
  const part = partOf(one);
  const fitting = transactions.filter(
    other =>
      part &&
      partOf(other) &&
      partOf(other) !== part &&
      other.investor_id === one.investor_id &&
      other.offering === one.offering,
  );
  const alike = fitting.filter(other => fundsOf(other).some(fund => fundsOf(one).includes(fund)));
  const found = alike.length ? alike : fitting;
  return found.length === 1 ? found[0] : undefined;
}

/** The other part of a split investment, if the list leaves no doubt: each part is cancelled or changed by itself. */
export function findOtherPart(record: TransactionRecord, transactions: TransactionRecord[]) {
  const other = onlyOtherPart(record, transactions);
  return other && onlyOtherPart(other, transactions)?.id === record.id ? other : undefined;
}
