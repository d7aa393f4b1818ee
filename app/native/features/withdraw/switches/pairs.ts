import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {NUMBER_100} from '#/domain/numbers';
import {holdingNamed, type NamedHolding} from '../cart';
import {WITHDRAW_BY_KEYS} from '../constants';
import type {FinalisedWithdrawLine, SwitchCartPair, SwitchDetails} from '../records';
import type {WithdrawState} from '../slice';
import {movesAllUnits} from '../switchCart';
import {getSelectedFundDetails, isFundEligibleForSWPOrSTP} from '../switchRules';

/** What is wrong with the amount of each of so many transfers; empty if nothing is. */
export function objectionToAmount(
  amount: number,
  {withdrawal, investment}: SwitchCartPair,
  transfers: number,
) {
  const minimum = Number(investment?.min_initial_investment_amount) || NUMBER_100;
  const available = withdrawal?.amount ?? 0;
  if (amount < minimum) return `Amount must be greater than ₹ ${minimum}`;
  if (amount * transfers > available) return `Available ₹ ${available.toFixed(2)}`;
  return amount % minimum ? `Amount must be multiple of ₹${minimum}.` : '';
}

/** The same for a pair as it stands: its target may have changed since the amount was entered. */
export function objectionToPair(pair: SwitchCartPair, wizard: WithdrawState) {
  const {withdrawal, investment} = pair;
  if (!withdrawal?.switchAmount || !investment || movesAllUnits(withdrawal, wizard.switchAllUnits)) return '';
  return objectionToAmount(withdrawal.switchAmount, pair, transfersOf(wizard));
}

/** A switch moves the amount once, an STP each time. */
export const transfersOf = ({intent, switchDetails}: WithdrawState) =>
  intent === WITHDRAW_INTENT_TYPE.SWITCH ? 1 : switchDetails.installments;

/** What the pairs sell, as the summary and the tax are asked about it. */
export const linesOfPairs = (pairs: readonly SwitchCartPair[] | null, switchAllUnits: boolean) =>
  (pairs ?? []).flatMap(({withdrawal: leg}): FinalisedWithdrawLine | [] =>
    leg?.switchAmount
      ? {
          folio_number: leg.folio_number,
          fund_scheme_code: leg.fund_scheme_code,
          withdraw_by: movesAllUnits(leg, switchAllUnits) ? WITHDRAW_BY_KEYS.ALL : WITHDRAW_BY_KEYS.AMOUNT,
          expected_withdrawal_date: leg.expected_withdrawal_date,
          value: leg.switchAmount,
          fund_scheme_id: leg.fund_scheme_id,
          name: leg.name,
          logo: leg.logo,
        }
      : [],
  );

/** An STP that comes back from choosing a fund has its duration already. */
export const beginsWithDuration = ({intent, switchDetails}: WithdrawState) =>
  intent === WITHDRAW_INTENT_TYPE.SWP ||
  (intent === WITHDRAW_INTENT_TYPE.STP && switchDetails.installments === 1);

/** Whether the one fund for which the wizard was opened allows such a plan. */
export const checkEligibility = (wizard: WithdrawState, named: NamedHolding, duration: SwitchDetails) =>
  isFundEligibleForSWPOrSTP({
    ...duration,
    selectedFund: getSelectedFundDetails(wizard.fundDetails, named.fund_id),
    instructionType: wizard.intent,
    availableWithdrawAmount: holdingNamed(wizard.withdrawFundsList, named)?.net_current_value,
  });
