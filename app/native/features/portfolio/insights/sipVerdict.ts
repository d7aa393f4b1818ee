import {INVESTMENT} from '#/domain/accountConstants';
import {EVERY_MONTH} from '#/domain/investConstants';
import type {TransactionRecord} from '../transactionRecords';

/** A monthly SIP that the service doesn't call healthy. Without a verdict it is one to look into, too. */
export const isUnhealthySip = ({
  in_progress,
  transaction_type,
  instruction_type,
  instruction,
}: TransactionRecord) =>
  !in_progress &&
  transaction_type === INVESTMENT &&
  (instruction?.instruction_type ?? instruction_type) === EVERY_MONTH &&
  !instruction?.sip_health?.health;
