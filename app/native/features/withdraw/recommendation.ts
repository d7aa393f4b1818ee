import {findHolding, sumOf} from './cart';
import {BOUNDARY_PERCENT_FOR_TAX_OPTIMISED} from './constants';
import type {WithdrawCartEntry, WithdrawHolding, WithdrawSplitLine} from './records';

type Lines = readonly WithdrawSplitLine[] | null | undefined;
type Holdings = readonly WithdrawHolding[] | null | undefined;

export type RecommendedSplitCard = WithdrawCartEntry & {
  netShortTermValue?: number;
  /** The exit load of the whole holding; `expectedExitLoad` is that of the part which is sold. */
  exitLoad?: number;
  expectedExitLoad: number;
  shortTermGains: number;
};

const holdingOf = (line: WithdrawSplitLine, holdings: Holdings) =>
  findHolding(holdings, line.folio_number, line.fund_scheme.code);

/** What a card and a cart entry have in common. */
const fundOf = (line: WithdrawSplitLine, holding?: WithdrawHolding) => ({
  fund_scheme_code: line.fund_scheme.code,
  name: line.fund_scheme.name,
  logo: line.fund_scheme.logo_url,
  folio_number: line.folio_number,
  fund_scheme_id: line.fund_scheme_id,
  withdraw_by: line.withdraw_by,
  expected_withdrawal_date: holding?.expected_withdrawal_date,
  netCurrentValue: holding?.net_current_value,
  netLongTermValue: holding?.net_longterm_value,
});

/** The cards of a recommendation under "asset class/sub-class", in the order in which those first occur. */
export function recommendedWithdrawFundSplitJson(splits: Lines, holdings: Holdings) {
  const groups: Record<string, RecommendedSplitCard[]> = {};
  for (const line of splits ?? []) {
    const {asset_class, sub_asset_class, min_withdrawal_amount} = line.fund_scheme;
    const holding = holdingOf(line, holdings);
    const group = `${asset_class?.name ?? ''}/${sub_asset_class?.name ?? ''}`;
    const card = {
      ...fundOf(line, holding),
      amount: Math.floor(line.withdrawal_amount ?? 0),
      minAmount: holdings ? holding?.min_withdrawal_amount : min_withdrawal_amount,
      netShortTermValue: holding?.net_short_term_value,
      exitLoad: holding?.exit_load_amount,
      expectedExitLoad: line.expected_exit_load_amount,
      shortTermGains: line.short_term_gains,
    };
    groups[group] = [...(groups[group] ?? []), card];
  }
  return groups;
}

/** A recommendation as a cart that the investor can change. */
export const customiseFundSplit = (splits: Lines, holdings: Holdings) =>
  splits?.map((line): WithdrawCartEntry => {
    const holding = holdingOf(line, holdings);
    return {
      ...fundOf(line, holding),
      amount: line.withdrawal_amount,
      units: line.value,
      minAmount: holding?.min_withdrawal_amount,
      assetClassCode: holding?.asset_class_code,
      netUnitsHeld: holding?.net_units_held,
      netLongtermUnitsHeld: holding?.net_longterm_units_held,
    };
  });

export const calculateExpectedExitLoadAmount = (lines: Lines) =>
  sumOf((lines ?? []).map(line => line.expected_exit_load_amount));

export const getBoundaryValue = (longTermValue: number, amount: number) =>
  longTermValue >= (BOUNDARY_PERCENT_FOR_TAX_OPTIMISED / 100) * amount;

/** The note under a recommended fund; empty when selling it costs nothing extra. */
export function getFundCardBottomInfo(shortTermGains: number, expectedExitLoad: number, amount: number) {
  const isTaxed = shortTermGains > 0 && shortTermGains <= amount;
  if (!Number(expectedExitLoad)) return isTaxed ? 'STCG applies' : '';
  return isTaxed ? 'STCG & Exit load applies' : 'Exit load applies';
}
