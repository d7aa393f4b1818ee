import {WITHDRAW_BY_KEYS, type WithdrawBy} from './constants';
import type {WithdrawCartEntry, WithdrawFundLine, WithdrawHolding} from './records';

type List<Item> = readonly Item[] | null | undefined;

/** A cart entry or a holding. One scheme may lie in several folios, and one folio hold several schemes. */
export type FundInFolio = {folio_number: string; fund_scheme_code?: string; fund_scheme?: {code?: string}};

type Amount = number | string | null | undefined;

/** The service writes some amounts as texts, which "+" would join. */
export const sumOf = (amounts: readonly Amount[]) =>
  amounts.reduce<number>((total, amount) => total + (Number(amount) || 0), 0);

export const getTotalSplitFund = (entries: List<{amount: Amount}>) =>
  sumOf((entries ?? []).map(({amount}) => amount));

export const isSelectedFundExistsInCart = (entry: WithdrawCartEntry, fund: FundInFolio) =>
  entry.fund_scheme_code === (fund.fund_scheme_code || fund.fund_scheme?.code) &&
  entry.folio_number === fund.folio_number;

export const findHolding = (holdings: List<WithdrawHolding>, folioNumber: string, schemeCode?: string) =>
  holdings?.find(
    ({folio_number, scheme_code}) =>
      folio_number === folioNumber && (schemeCode === undefined || scheme_code === schemeCode),
  );

export type NamedHolding = {fund_id?: string; folio_number?: string};

/** The holding for which the wizard was opened; without a folio, the fund's first. */
export const holdingNamed = (holdings: List<WithdrawHolding>, {fund_id, folio_number: folio}: NamedHolding) =>
  holdings?.find(
    ({fund_scheme, folio_number}) => fund_scheme.fund_id === fund_id && (!folio || folio_number === folio),
  );

/** Pass the scheme's code: the schemes of one folio are paid out on different days. */
export const getExpectedWithdrawalDate = (
  holdings: List<WithdrawHolding>,
  folioNumber: string,
  schemeCode?: string,
) => findHolding(holdings, folioNumber, schemeCode)?.expected_withdrawal_date;

function countOf(codes: (string | undefined)[] = []) {
  const counts: Record<string, number> = {};
  for (const code of codes) if (code) counts[code] = (counts[code] ?? 0) + 1;
  return counts;
}

/** How often each scheme occurs: from twice on, its cards name their folios. */
export const getFundSchemeCount = (entries: List<{fund_scheme_code?: string}>) =>
  countOf(entries?.map(entry => entry.fund_scheme_code));

export const transactionAPISchemeCodeCount = (holdings: List<{scheme_code?: string}>) =>
  countOf(holdings?.map(holding => holding.scheme_code));

export function getWithdrawByValue({withdraw_by, units, netLongtermUnitsHeld, amount}: WithdrawCartEntry) {
  if (withdraw_by === WITHDRAW_BY_KEYS.UNITS) return units;
  return withdraw_by === WITHDRAW_BY_KEYS.LONG_TERM ? netLongtermUnitsHeld : amount;
}

/** The younger units of a tax-saving fund are locked, so "all" means its long-term units. */
export const withdrawByAssetClass = (withdrawBy: WithdrawBy | '', assetClassCode?: string) =>
  assetClassCode === 'ELSS' && withdrawBy === WITHDRAW_BY_KEYS.ALL ? WITHDRAW_BY_KEYS.LONG_TERM : withdrawBy;

/** The lines as the service takes them, for the tax and for the order. */
export const createTaxOnWithdrawPayload = (lines: List<WithdrawFundLine>) =>
  lines?.map(
    (line): WithdrawFundLine => ({
      folio_number: line.folio_number,
      fund_scheme_code: line.fund_scheme_code,
      withdraw_by: line.withdraw_by,
      expected_withdrawal_date: line.expected_withdrawal_date,
      value: line.value,
      fund_scheme_id: line.fund_scheme_id,
    }),
  );
