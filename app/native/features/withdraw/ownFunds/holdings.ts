import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {getWithdrawByValue, holdingNamed, type NamedHolding, withdrawByAssetClass} from '../cart';
import {WITHDRAW_BY_KEYS} from '../constants';
import {shouldTriggerEventsHelper} from '../events';
import type {FinalisedWithdrawLine, SwitchOutLeg, WithdrawCartEntry, WithdrawHolding} from '../records';
import type {WithdrawState} from '../slice';
import {isFundAlreadyAddedToCart} from '../switchCart';
import {getSelectedFundDetails, isFundEligibleForSWPOrSTP} from '../switchRules';

const {WITHDRAW, SWP, SWITCH, STP} = WITHDRAW_INTENT_TYPE;

export const keyOf = (fund: {fund_scheme_id: number; folio_number: string}) =>
  `${fund.fund_scheme_id}-${fund.folio_number}`;

/** A holding as the cart takes it, before an amount is chosen. */
export const cartEntryOf = (holding: WithdrawHolding): WithdrawCartEntry => ({
  fund_scheme_code: holding.fund_scheme.code,
  name: holding.fund_scheme.name,
  logo: holding.fund_scheme.logo_url,
  folio_number: holding.folio_number,
  fund_scheme_id: holding.fund_scheme_id,
  fund_id: holding.fund_scheme.fund_id,
  amount: 0,
  minAmount: holding.min_withdrawal_amount,
  withdraw_by: '',
  expected_withdrawal_date: holding.expected_withdrawal_date,
  netCurrentValue: holding.net_current_value,
  netLongTermValue: holding.net_longterm_value,
  assetClassCode: holding.asset_class_code,
  netLongtermUnitsHeld: holding.net_longterm_units_held,
});

export const switchLegOf = (holding: WithdrawHolding): SwitchOutLeg => ({
  ...cartEntryOf(holding),
  amount: Number(holding.net_current_value) || 0,
  withdraw_by: WITHDRAW_BY_KEYS.ALL,
  amc_code: holding.fund_scheme.amc_code,
  switchAmount: 0,
});

/** What the order sells: a line for each entry of the cart that has anything to give. */
export const linesOf = (cart: readonly WithdrawCartEntry[]): FinalisedWithdrawLine[] =>
  cart
    .map(entry => ({
      folio_number: entry.folio_number,
      fund_scheme_code: entry.fund_scheme_code,
      withdraw_by: withdrawByAssetClass(entry.withdraw_by, entry.assetClassCode),
      expected_withdrawal_date: entry.expected_withdrawal_date,
      value: getWithdrawByValue(entry),
      fund_scheme_id: entry.fund_scheme_id,
      name: entry.name,
      logo: entry.logo,
    }))
    .filter(({value}) => value !== 0);

/** Why this holding can't be chosen for what the investor wants to do; empty when it can. */
export const disabledReasonOf = (wizard: WithdrawState, holding: WithdrawHolding) =>
  isFundEligibleForSWPOrSTP({
    ...wizard.switchDetails,
    selectedFund: getSelectedFundDetails(wizard.fundDetails, holding.fund_scheme.fund_id),
    instructionType: wizard.intent,
    availableWithdrawAmount: holding.net_current_value,
    isFundAlreadyAdded: isFundAlreadyAddedToCart(
      wizard.customiseWithdrawFundSplitForSwitchOrStp,
      holding.fund_scheme.fund_id,
      holding.folio_number,
    ),
  }).disabledReason;

/**
 * Whether the wizard was opened for one fund and nothing is chosen yet: the list and the fund's page then lead on by
 * themselves.
 */
export const isPassingThrough = (wizard: WithdrawState, isFromFundDetailsPage: boolean) =>
  !shouldTriggerEventsHelper({
    isFromFundDetailsPage,
    isWithdrawInstruction: wizard.intent === WITHDRAW,
    isSWPInstruction: wizard.intent === SWP,
    isSwitchInstruction: wizard.intent === SWITCH,
    isSTPInstruction: wizard.intent === STP,
    customiseWithdrawFundSplit: wizard.customiseWithdrawFundSplit,
    customiseWithdrawFundSplitForSwitchOrStp: wizard.customiseWithdrawFundSplitForSwitchOrStp,
  });

type Opening = NamedHolding & {isFromFundDetailsPage: boolean; offering?: string};

/** The holding for which the wizard was opened, once it is known to be a possible choice. */
export function holdingAskedFor(wizard: WithdrawState, {isFromFundDetailsPage, offering, ...named}: Opening) {
  if (!isPassingThrough(wizard, isFromFundDetailsPage) || wizard.selectedOffering?.code !== offering) return;
  if (!named.fund_id || !getSelectedFundDetails(wizard.fundDetails, named.fund_id)) return;
  const holding = holdingNamed(wizard.withdrawFundsList, named);
  if (!holding) return;
  const isPossible = wizard.intent === WITHDRAW ? holding.withdrawable : !disabledReasonOf(wizard, holding);
  return isPossible ? holding : undefined;
}

export const searchByFund = (holdings: readonly WithdrawHolding[], text: string) =>
  holdings.filter(({scheme_name}) => scheme_name.toLowerCase().includes(text.toLowerCase()));
