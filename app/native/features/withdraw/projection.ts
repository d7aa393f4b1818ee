import {baseColors} from '#/components/primary/vantile/baseColors';
import {humanizeAmount} from '#/domain/amounts';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {WITHDRAWAL_RATE_OF_RETURN} from './constants';

export type PortfolioProjectionPoint = {
  year: string;
  totalPortfolioAmount: number;
  postWithdrawalPortfolioAmount: number;
};

const yearIn = (years: number) => String(new Date().getFullYear() + years);

export const futurePortfolioValue = (value: number, years: number) =>
  value * (1 + WITHDRAWAL_RATE_OF_RETURN / 100) ** years;

/** What the portfolio will lack is what the amount would have grown to, whatever else it holds. */
export const potentialLossPostWithdrawal = (amount: number | string, years: number) =>
  futurePortfolioValue(Number(amount), years);

export const chartData = (total: number, afterWithdrawal: number, years: number) =>
  Array.from(
    {length: years + 1},
    (_, passed): PortfolioProjectionPoint => ({
      year: yearIn(passed),
      totalPortfolioAmount: futurePortfolioValue(total, passed),
      postWithdrawalPortfolioAmount: futurePortfolioValue(afterWithdrawal, passed),
    }),
  );

export const getBarChartData = (amount: number, years: number) => [
  {year: 'Today', amount, fill: baseColors.gray_300},
  {year: yearIn(years), amount: Math.round(futurePortfolioValue(amount, years)), fill: baseColors.grass_600},
];

export function getHumanizedAmount(amount: number) {
  const {value, unit} = humanizeAmount(amount);
  return `${value}\u2009${unit}`;
}

export const getBarChartLabels = (amount: number, years: number) =>
  getBarChartData(amount, years).map(bar => `₹ ${getHumanizedAmount(bar.amount)}`);

/** The plans whose investors are shown what a withdrawal will cost them in growth. */
export const enableForOffering = (templateCode: string | undefined) =>
  templateCode === FUND_TYPES.ELSS || templateCode === FUND_TYPES.ALA_CARTE;
