import {formatInIndia} from '#/domain/indianTime';
import {findHolding, sumOf} from './cart';
import type {FolioTaxSplit, WithdrawFundLine, WithdrawHolding} from './records';

type ExitLoadSummary = {
  totalExitLoadAmount: number;
  fundSplitData: {scheme_name?: string; exit_load_amount: number}[];
};

export const getExitLoadAmountFundSplit = (
  folioSplits: readonly FolioTaxSplit[],
  holdings: readonly WithdrawHolding[],
): ExitLoadSummary => ({
  totalExitLoadAmount: sumOf(folioSplits.map(split => split.exit_load_amount)),
  fundSplitData: folioSplits.map(({folio_number, fund_scheme_code, exit_load_amount}) => ({
    scheme_name: findHolding(holdings, folio_number, fund_scheme_code)?.scheme_name,
    exit_load_amount,
  })),
});

type DatedLines = readonly Pick<WithdrawFundLine, 'expected_withdrawal_date'>[] | null | undefined;

/** The day by which all of the money has arrived. */
export function getCreditedWithdrawalDays(lines: DatedLines) {
  const dates = (lines ?? []).flatMap(line => line.expected_withdrawal_date || []);
  return {maxWithdrawDate: dates.sort((a, b) => Date.parse(a) - Date.parse(b)).at(-1)};
}

/** That day as it is shown. */
export const creditDayOf = (lines: DatedLines) =>
  formatInIndia(getCreditedWithdrawalDays(lines).maxWithdrawDate, 'D MMMM, YYYY');
