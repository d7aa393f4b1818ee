import {TypographyColors} from '#/components/primary/vantile/typography';
import {fullAmount, shortAmount} from '#/domain/amounts';
import type {WealthAggregate} from '#/features/portfolio/wealth/aggregateWealth';

export type SplitLine = {key: string; title: string; value?: string; color?: string};
export type SplitSection = SplitLine & {testID: string; isExpandable: boolean; rows: SplitLine[]};
export type AssetClassReturn = {title?: string; xirr?: number | string | null};

type Figure = number | null;

const NONE = '-';
const {gain, loss, weak} = TypographyColors;

const colorOf = (figure: Figure) => (figure === null ? weak : figure < 0 ? loss : gain);
const withShare = (format: typeof shortAmount, amount: Figure, percent: Figure) =>
  amount === null || percent === null ? NONE : `${format(amount)} (${percent}%)`;

/** What was paid in, withdrawn and earned. Missing figures are shown as a dash. */
export function splitSections(
  wealth: WealthAggregate,
  assetClasses: readonly AssetClassReturn[],
): SplitSection[] {
  const {total_cost_value: putIn, realised_total_value: takenOut, xirr} = wealth;
  const {unrealised_gain_loss: unrealised, absolute_returns: unrealisedShare} = wealth;
  const {realised_gain_loss: realised, realised_absolute_returns: realisedShare} = wealth;
  const netInvested = (putIn ?? 0) - (takenOut ?? 0);
  const congratulations = {
    key: 'net-invested-info',
    title: 'Congratulations! You have withdrawn more money (including profits) than you invested.',
  };
  return [
    {
      key: 'total-absolute-interest',
      testID: 'total-abs-details',
      title: 'Total Returns',
      value: withShare(shortAmount, wealth.total_gain_loss, wealth.total_absolute_returns),
      color: colorOf(wealth.total_gain_loss),
      rows: [
        {
          key: 'current-absolute-interest',
          title: 'Unrealised Returns',
          value: withShare(fullAmount, unrealised, unrealisedShare),
          color: colorOf(unrealised),
        },
        {
          key: 'withdrawn-absolute-interest',
          title: 'Realised Returns',
          value: withShare(fullAmount, realised, realisedShare),
          color: colorOf(
            realised === null || realisedShare === null ? null : Math.max(realised, realisedShare),
          ),
        },
      ],
    },
    {
      key: 'net-invested',
      testID: 'net-invested-details',
      title: 'Net Invested',
      value: shortAmount(netInvested),
      rows: [
        ...(netInvested < 0 ? [congratulations] : []),
        {key: 'money-put-in', title: 'Total Invested', value: putIn === null ? NONE : fullAmount(putIn)},
        {
          key: 'total-withdrawn',
          title: 'Total Withdrawn',
          value: takenOut === null ? NONE : `- ${fullAmount(takenOut)}`,
        },
      ],
    },
    {
      key: 'current-value',
      testID: 'current-value-details',
      title: 'Current Value',
      value: shortAmount(wealth.current_value),
      rows: [
        {key: 'current-invested', title: 'Current Invested', value: fullAmount(wealth.cost_value)},
        {
          key: 'current-returns',
          title: 'Unrealised Returns',
          value: unrealised === null || unrealisedShare === null ? NONE : fullAmount(unrealised),
        },
      ],
    },
    {
      key: 'xirr',
      testID: 'xirr-details',
      title: 'XIRR',
      value: xirr === null ? NONE : `${xirr}%`,
      color: colorOf(xirr),
      rows: assetClasses.map(({title = '', xirr: own = null}, place) => ({
        key: `xirr-asset-${place}`,
        title,
        value: own === null ? NONE : `${Number(own)}%`,
        color: colorOf(xirr === null || own === null ? null : Number(own)),
      })),
    },
  ].map(section => ({...section, isExpandable: section.rows.length > 0}));
}

export const SPLIT_TERMS = {
  'Total Returns': 'The total profit or loss you have made since you started your investment.',
  'Unrealised Returns':
    'This is the amount of gain or lose on your current investments. This is the difference between the current value and the cost you paid for it.',
  'Realised Returns':
    'The money you gained or lost from the investments you have already sold. This is the difference between the sale value and the cost you paid for it.',
  'Net Invested':
    'The net money you have contributed towards investments since you started investing.\nNet Amount Invested = Total Amount Invested - Total Amount Withdrawn.',
  'Total Invested': 'The total amount of money which you have paid for your investments over time.',
  'Total Withdrawn': 'The total amount of money which you have withdrawn from the amount you invested.',
  'Current Value': 'The value of your investment based on the latest NAV/Price.',
  'Current Invested': 'The cost you paid to acquire your investments.',
  XIRR: 'An annualised rate that shows how well your investment is doing. It takes into account the fact that you added money over a period of time and as a result your contribution did not earn for the entire duration.',
};
