import {currencyFormatter} from '#/domain/amounts';
import {WITHDRAW_AMOUNT_MULTIPLE} from './constants';
import type {WithdrawableAmounts} from './records';

type Amounts = WithdrawableAmounts | null | undefined;

export const rupees = (amount: number | string | null | undefined) => `₹ ${currencyFormatter(amount ?? 0)}`;

const ofInvestor = (investorId: string | undefined, amounts: Amounts) =>
  amounts?.investors.find(({investor_id}) => investor_id === investorId);

export const getWithdrawalAmountByProductAccount = (investorId: string | undefined, amounts: Amounts) =>
  Number(ofInvestor(investorId, amounts)?.investor_withdrawable ?? 0);

export const getWithdrawalAmountByOffering = (
  investorId: string | undefined,
  amounts: Amounts,
  planCode: string,
) =>
  Number(
    ofInvestor(investorId, amounts)?.offerings?.find(
      ({offering, offering_withdrawable}) => offering === planCode && Number(offering_withdrawable),
    )?.offering_withdrawable ?? 0,
  );

/** The message for an amount that was found invalid. */
export function getErrorMsg(amount: number, minAmount: number | string, available: number) {
  if (amount < Number(minAmount)) return `Amount must be greater than ₹ ${minAmount}`;
  if (amount > available) return `Available ₹ ${currencyFormatter(available)}`;
  return amount % WITHDRAW_AMOUNT_MULTIPLE === 0
    ? 'Enter an amount'
    : `Amount must be multiple of ${WITHDRAW_AMOUNT_MULTIPLE}`;
}

const RULER_STEPS = [
  {below: 5_000, step: 200},
  {below: 25_000, step: 500},
  {below: 50_000, step: 1_000},
  {below: 1_00_000, step: 2_500},
  {below: 3_00_000, step: 5_000},
  {below: 6_00_000, step: 10_000},
  {below: 15_00_000, step: 25_000},
  {below: 30_00_000, step: 50_000},
  {below: 60_00_000, step: 1_00_000},
  {below: 1_00_00_000, step: 2_00_000},
];

export const rulerStepValue = (total: number) =>
  RULER_STEPS.find(({below}) => total < below)?.step ?? 5_00_000;
