/*
 * Turns an account record into the rows of the summary cards for exits, switches and
 * reinvestments. Exits and switches share `netOfLoad`, which subtracts the loads of the selected
 * funds. Nothing is loaded here: the caller says whether loading failed, and the rows pass that on
 * beside a figure that is computed anyway.
 */
import {computeStampduty} from '#/domain/finance';
import {reinvestmentOf} from './account';
import {exitFundsOf, exitLoadOf, plansOf, sumOf} from './figures';
import type {RebalanceInfo} from './records';

type Part = {name: string; amount: number; error?: boolean};

/** A row of a summary card. With `error` its figure couldn't be loaded. */
export type SummaryCardDetail = {
  key: string;
  title: string;
  figure: number;
  /** What the row shows when it is opened. */
  body: Part[];
  isExpandable?: boolean;
  error?: boolean;
};

/**
 * A record belongs to one side, and only those for outside funds have an `external` plan.
 */
const isInternalRebalanceInfo = ({external}: RebalanceInfo) => !external;

export function formattedDetailsForReinvestingSummaryCard(account: RebalanceInfo) {
  const total = sumOf(plansOf(account), reinvestmentOf);
  const duty = Number(computeStampduty(total));
  const stampDuty: SummaryCardDetail = {
    key: 'stamp-duty',
    title: 'Stamp Duty',
    figure: duty,
    body: [],
    isExpandable: false,
  };
  const totalReinvestAmount: SummaryCardDetail = {
    key: 'total-reinvest-amount',
    title: 'Total Reinvest Amount',
    figure: total - duty,
    body: [
      {name: 'Reinvestment Amount', amount: total},
      {name: 'Stamp Duty', amount: duty},
    ],
  };
  // The total returned beside the rows is before stamp duty, while the row of the same name is
  // after it. Purchases of 150,000 with a duty of 7.5 give 150,000 and 149,992.5.
  return {totalReinvestAmount: total, reinvestCardDetails: {stampDuty, totalReinvestAmount}};
}

/**
 * Funds that the investor keeps and funds without a known load count as 0. Loads of 100 and 20 and
 * a third fund without one make 120.
 */
export const totalExitLoadOf = (account: RebalanceInfo) =>
  sumOf(exitFundsOf(account), fund => (fund.isSelected && exitLoadOf(account, fund)?.exitLoadAmount) || 0);

function netOfLoad(account: RebalanceInfo, error: boolean) {
  const load = totalExitLoadOf(account);
  // If loading failed, the loads count as 0 and the figure equals the full exit amount, so it must
  // not be shown without looking at `error`. The exit amount itself doesn't depend on the loads
  // and carries no error.
  return {
    figure: account.totalAmountForReview - load,
    body: [
      {name: 'Exit Amount', amount: account.totalAmountForReview},
      {name: 'Exit Load', amount: load, error},
    ],
    error,
  };
}

/** Gains and tax are known only for funds held through Kovantra. */
export function formattedDetailsForExitingSummaryCard(
  account: RebalanceInfo,
  error: boolean,
): {exitAmount: SummaryCardDetail; gains?: SummaryCardDetail; tax?: SummaryCardDetail} {
  const net = {key: 'net-exit-amount', ...netOfLoad(account, error)};
  if (!isInternalRebalanceInfo(account))
    return {exitAmount: {...net, title: 'Exit amount', isExpandable: false}};

  // The figure is the sum of its parts, so the two can't disagree: gains of 8000 and 2000 give
  // 10,000. Parts that aren't known yet count as 0.
  const row = (key: string, title: string, parts: Record<string, number | undefined>) => {
    const body = Object.entries(parts).map(([name, amount = 0]) => ({name, amount, error}));
    return {key, title, figure: sumOf(body, ({amount}) => amount), body, error};
  };
  const taxed = account.taxOnWithdraw;
  return {
    exitAmount: {...net, title: 'Net of exit load'},
    gains: row('gains', 'Gains', {LTCG: taxed?.longTermGains, STCG: taxed?.shortTermGains}),
    tax: row('tax', 'Tax', {'From LTCG': taxed?.longTermGainsTax, 'From STCG': taxed?.shortTermGainsTax}),
  };
}

/**
 * Until the data is ready the figure is 0 with nothing to open, because a switch amount without
 * its loads would be too high.
 */
export const formattedDetailsForSwitchingSummaryCard = (
  account: RebalanceInfo,
  dataReady: boolean,
  error: boolean,
): {switchAmount: SummaryCardDetail} => ({
  switchAmount: {
    key: 'net-Switch-amount',
    title: 'Switch amount',
    isExpandable: false,
    ...(dataReady ? netOfLoad(account, error) : {figure: 0, body: [], error}),
  },
});
