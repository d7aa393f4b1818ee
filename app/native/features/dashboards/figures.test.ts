/*
 * Checks two calculations: the percentages of the asset classes, which are read from the store,
 * and the summary rows of transactions, which are passed in directly. The store must therefore be
 * filled before the percentages are asked for.
 */
import {usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import {store} from '#/shell/store';
import {getAssetClassPercentages} from './assetClassShares';
import {transactionDistributionHelper} from './transactionDistribution';

// Real estate is left out of the total: 750 of 1000 is 75. Hybrid counts towards the total but
// gets no share. Each share is rounded by itself, so 75.5 and 24.5 become 76 and 25, which add up
// to 101.
test.each([
  ['real estate aside', {EQUITY: '750', DEBT: 200, PRECIOUS_METALS: 50, REAL_ESTATE: 4000}, [75, 20, 5]],
  ['classes without a share of their own', {EQUITY: 500, HYBRID: 500}, [50, 0, 0]],
  ['halves up', {EQUITY: 755, DEBT: 245}, [76, 25, 0]],
  ['only real estate', {REAL_ESTATE: 900}, [0, 0, 0]],
  ['nothing that is a number', {EQUITY: 'unknown', DEBT: null}, [0, 0, 0]],
  ['no rows', undefined, [0, 0, 0]],
])('shares of equity, debt and gold: %s', (_, classes, shares) => {
  // Without classes the field itself stays undefined, which differs from an empty list.
  const asset_class =
    classes && Object.entries(classes).map(([name, current_value]) => ({asset_class: name, current_value}));
  store.dispatch(
    usableDataServiceActions.setInvestmentSummaryResponse({
      version: 1,
      lead_id: 'lead',
      financial: {investments: {asset_class}},
    }),
  );
  const {equityPercent, equityDebt, equityGold} = getAssetClassPercentages();
  expect([equityPercent, equityDebt, equityGold]).toEqual(shares);
});

test('transactions are counted and added up by type and status, and the number is shown from two on', () => {
  const of = (transaction_type: string, display_status: string, ...amounts: (number | string)[]) =>
    amounts.map(total_amount => ({transaction_type, display_status, total_amount}));
  // The last two rows must not be counted: one has another status, the other a type in lower case.
  const rows = transactionDistributionHelper([
    ...of('Investment', 'Scheduled', 5000),
    ...of('Withdrawal', 'In Progress', '1000.50', 2000),
    ...of('Switch', 'Scheduled', 10, 20),
    ...of('Switch', 'In Progress', 7),
    ...of('Investment', 'Successful', 99),
    ...of('investment', 'Scheduled', 99),
  ]);
  // Investments and withdrawals keep their rows at 0. A single switch is named in the singular, a
  // single investment isn't.
  expect(rows).toEqual([
    {title: 'Scheduled Investments', amount: 5000},
    {title: 'Scheduled Withdrawals', amount: 0},
    {title: 'In Progress Investments', amount: 0},
    {title: 'In Progress Withdrawals (2)', amount: 3000.5},
    {title: 'Scheduled Switches (2)', amount: 30},
    {title: 'In Progress Switch', amount: 7},
  ]);
});
