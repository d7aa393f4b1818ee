import type {FundEntry, InstructionRecord, InvestmentInstructionForm} from '#/domain/instructionForm';
import {createInvestmentInstructionForm} from './instructionForm';

// For this feature's tests

export const fund = (id: number, amount: number, more?: Partial<FundEntry>): FundEntry => ({
  id,
  code: String(id),
  name: `Fund ${id}`,
  amount,
  first_investment_amount: 1000,
  additional_investment_amount: 500,
  min_sip_amount: 500,
  investment_in_multiples_of: 100,
  ...more,
});

/** A SIP of 10,000 that is prepared on 20 March 2027; the bank can debit from the 23rd. */
export const formWith = (
  changes?: Partial<InvestmentInstructionForm>,
  record?: InstructionRecord,
): InvestmentInstructionForm => ({
  ...createInvestmentInstructionForm({
    fund_type: 'ala_carte',
    amount: 10_000,
    min_recurring_amount: 1000,
    min_one_time_amount: 2000,
    min_multiples_of_amount: 100,
    default_recurring_months: 180,
    annualIncrementRate: 0.1,
    immediate_investment_date: '2027-03-19T18:30:00Z',
    min_recurring_date: '2027-03-22T18:30:00Z',
    min_one_time_date: '2027-03-22T18:30:00Z',
    first_sip_installment_via_pg_defaults: {minimum_next_investment_date: '2027-04-18T18:30:00Z'},
    ...record,
  }),
  ...changes,
});
