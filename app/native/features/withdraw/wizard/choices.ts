import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {shortAmount, unbroken} from '#/domain/amounts';
import {PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {NUMBER_5000} from '#/domain/numbers';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {FEATURE_NAMES} from '#/services/featureFlags';
import type {RootState} from '#/state/store';
import {getWithdrawalAmountByOffering, getWithdrawalAmountByProductAccount} from '../amounts';
import type {WithdrawIntent} from '../constants';
import type {WithdrawFormResponse} from '../records';
import {getWhitelistedPlans} from '../switchRules';
import {WIZARD_TITLES} from './titles';

const {WITHDRAW} = WITHDRAW_INTENT_TYPE;

export function getOfferingSubTitle(intent: WithdrawIntent, amount: number) {
  return `${intent === WITHDRAW ? 'Withdrawable' : 'Available'} ${unbroken(shortAmount(amount))}`;
}

/** The family's mutual-fund accounts. To move money into other funds, the investor must be allowed to invest too. */
export function getInvestorChoices(state: RootState, intent: WithdrawIntent) {
  const amounts = state.withdrawMf.withdrawalAmountConsolidated;
  if (!amounts) return [];
  const isWithdrawal = intent === WITHDRAW;
  const features = isWithdrawal
    ? [FEATURE_NAMES.WITHDRAWAL]
    : [FEATURE_NAMES.WITHDRAWAL, FEATURE_NAMES.INVEST];
  return getAllMembersSelector(state).flatMap(member =>
    getProductAccounts(PRODUCTS.MF, [member]).map(account => {
      const flags = features.flatMap(feature => {
        const flag = state.featureFlags.flags[feature];
        return [flag?.members[member.id], flag?.productAccounts[account.id]];
      });
      const amount = getWithdrawalAmountByProductAccount(member.id, amounts);
      const reason = flags.find(flag => flag?.reason)?.reason;
      return {
        key: account.id,
        account,
        member,
        amount,
        reason,
        isDivider: !!(isWithdrawal ? flags[1]?.reason : reason),
        disabled: !amount || flags.some(flag => !flag?.isEnabled) || (!isWithdrawal && state.user.isAdvisory),
      };
    }),
  );
}

export function getPlanChoices(state: RootState, plans: readonly OfferingDetails[], intent: WithdrawIntent) {
  const amounts = state.withdrawMf.withdrawalAmountConsolidated;
  const investorId = state.withdrawMf.chosenAccount?.member_id;
  if (!amounts || !investorId) return [];
  return plans.map(plan => {
    const isAllowed = intent === WITHDRAW || getWhitelistedPlans(plan.template_code, intent);
    const availableWithdrawalAmount = getWithdrawalAmountByOffering(investorId, amounts, plan.code);
    return {
      key: plan.code,
      plan,
      availableWithdrawalAmount,
      reason: isAllowed ? undefined : `${WIZARD_TITLES[intent]} is not allowed`,
      isDivider: !isAllowed,
      disabled: !availableWithdrawalAmount || !isAllowed,
    };
  });
}

export type InvestorChoice = ReturnType<typeof getInvestorChoices>[number];
export type PlanChoice = ReturnType<typeof getPlanChoices>[number];

const getMinWithdrawAmounts = ({investments}: WithdrawFormResponse) =>
  Math.min(...investments.map(holding => Number(holding.fund_scheme?.min_withdrawal_amount) || 0));

/** The service recommends nothing beside a running withdrawal, nor for a remainder below every fund's minimum. */
export const isOwnChoiceForced = (form: WithdrawFormResponse, available: number) =>
  form.withdrawal_scheduled_or_in_progress ||
  (available !== 0 && available < NUMBER_5000 && getMinWithdrawAmounts(form) > available);
