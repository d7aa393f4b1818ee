import {IMMEDIATE, ONETIME, RECURRING} from '#/domain/investConstants';
import type {TransactionRecord} from '#/features/transactions/records';

/** What the investor has chosen, as the payment screens need it. */
export type PaymentForm = {
  /** Rupees. */
  amount: number;
  /** "IMMEDIATE" or "automatic". */
  paymentType: string;
  /** "recurring" or "onetime". */
  instructionType: string;
};

/** Pays now for a transaction that was to be paid later, or failed. */
export const createInstructionForm = ({amount, instruction_type}: TransactionRecord): PaymentForm => ({
  amount: Number(amount),
  paymentType: IMMEDIATE,
  instructionType: instruction_type === 'One Time' ? ONETIME : RECURRING,
});
