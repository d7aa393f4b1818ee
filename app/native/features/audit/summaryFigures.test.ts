/*
 * Checks the figures on the summary cards and the rule for when a split can be ordered, using
 * records that hold just the fields these functions read. The exits are worth 50,000 with loads of
 * 100 and 20, which is where the 49,880 in several expectations comes from.
 */
import {fullAmount} from '#/domain/amounts';
import {hasSplit} from './account';
import {exitLoadKey} from './figures';
import type {RebalanceInfo} from './records';
import {
  formattedDetailsForExitingSummaryCard,
  formattedDetailsForReinvestingSummaryCard,
  formattedDetailsForSwitchingSummaryCard,
  type SummaryCardDetail,
} from './summaryFigures';

const exit = (fundCode: string, folioNumber: string, exitAmount: number) => ({
  fundCode,
  folioNumber,
  exitAmount,
  isSelected: true,
});

/**
 * Builds a record for one side only, because the presence of `external` decides which rows a card
 * has. Fund c has no entry among the loads, so it must count as 0 and not spoil the sum.
 */
function account(
  side: 'offerings' | 'external',
  purchases: unknown[] = [],
  isReinvestFundsFetched = 'FETCHED',
) {
  const plan = {
    exitFunds: [exit('a', '1', 30_000), exit('b', '1', 15_000), exit('c', '2', 5000)],
    reinvestFunds: purchases.map(amount => ({recommendedReinvestAmount: amount})),
  };
  return {
    [side]: side === 'external' ? plan : {core: plan},
    totalAmountForReview: 50_000,
    isReinvestFundsFetched,
    exitLoad: {[exitLoadKey('1', 'a')]: {exitLoadAmount: 100}, [exitLoadKey('1', 'b')]: {exitLoadAmount: 20}},
    taxOnWithdraw: {longTermGains: 8000, shortTermGains: 2000, longTermGainsTax: 800, shortTermGainsTax: 600},
  } as unknown as RebalanceInfo;
}

/**
 * The white space after the currency sign is replaced by a plain one, so the expected texts can be
 * typed normally. A row with an error reads as a question mark, whatever its figure.
 */
const read = (rows: Record<string, SummaryCardDetail>) =>
  Object.values(rows).map(
    ({title, figure, error}) => `${title} ${error ? '?' : fullAmount(figure).replace(/\s/, ' ')}`,
  );

test.each([
  ['offerings', false, ['Net of exit load ₹ 49,880', 'Gains ₹ 10,000', 'Tax ₹ 1,400']],
  ['offerings', true, ['Net of exit load ?', 'Gains ?', 'Tax ?']],
  ['external', false, ['Exit amount ₹ 49,880']],
  ['external', true, ['Exit amount ?']],
] as const)('the figures for exits of %s, if loading has failed: %s', (side, error, rows) => {
  expect(read(formattedDetailsForExitingSummaryCard(account(side), error))).toEqual(rows);
});

test('a switch without a known exit load shows no figure', () => {
  expect(read(formattedDetailsForSwitchingSummaryCard(account('external'), true, false))).toEqual([
    'Switch amount ₹ 49,880',
  ]);
  expect(read(formattedDetailsForSwitchingSummaryCard(account('external'), false, true))).toEqual([
    'Switch amount ?',
  ]);
});

test('stamp duty is subtracted from the reinvestment', () => {
  // The duty is 7.5, shown as 8, and the 149,992.5 left are shown as 1,49,993. The rounded figures
  // therefore don't add up to 150,000. One purchase is a text, to check that it is added and not
  // appended.
  const card = formattedDetailsForReinvestingSummaryCard(account('offerings', [100_000, '50000']));
  expect(card.totalReinvestAmount).toBe(150_000);
  expect(read(card.reinvestCardDetails)).toEqual(['Stamp Duty ₹ 8', 'Total Reinvest Amount ₹ 1,49,993']);
});

// The exits are worth 50,000. A split may be 100 above that but not 200, and one that failed or
// was never loaded is refused whatever its amount.
test.each([
  [50_000, 'FETCHED', true],
  [50_100, 'FETCHED', true],
  [50_200, 'FETCHED', false],
  [40_000, 'ERROR', false],
  [40_000, 'NOT_FETCHED', false],
])('a split of %d that is %s can be ordered: %s', (amount, state, canBeOrdered) => {
  expect(hasSplit(account('offerings', [amount], state))).toBe(canBeOrdered);
});
