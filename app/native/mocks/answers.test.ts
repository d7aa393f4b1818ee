/*
 * Checks that the canned answers about transactions, holdings, withdrawals, plans and the audit
 * agree with themselves and with each other. Most tests recompute a figure from its parts and
 * compare it with the stated one, through the shared total helper. The transaction records are
 * gathered while the module loads, before any test has put a profile into the store. One test
 * dispatches to that shared store and leaves it with an empty member list, so a new test that
 * needs a logged-in member has to dispatch its own.
 */
import {callMeJson, callUserDetails} from '#/features/portfolio/user/userActions';
import {store} from '#/shell/store';
import {
  getExitRecommendations,
  getExternalFundsMockExitLoad,
  getInternalFundsMockExitLoad,
  getReinvestMockFunds,
  getTransactionMockResponse,
} from './audit';
import {offeringTransactionsMock} from './offeringTransactions';
import {planTrackMock} from './planTrack';
import {completedTransactionDetails, scheduledTransactionDetails, transactions} from './transactions';
import {investmentSummaryMock, meJsonMock, userDetailsMock} from './user';
import {
  recommendedUserInputWithdraw,
  recommendedWithdrawJsonMock,
  taxOnWithdrawJsonMock,
  transactionWithdrawalJsonMock,
} from './withdraw';

/**
 * Amounts arrive as numbers, numeric strings or null. Number(null) is 0, so a missing amount adds
 * nothing, but a string that is not a number turns the whole sum into NaN and fails the
 * comparison.
 */
const total = (amounts: (number | string | null)[]) =>
  amounts.reduce<number>((sum, next) => sum + Number(next), 0);

/**
 * The name is built from type, date and status, so that a failing case can be told from the others
 * in the test report.
 */
const cannedTransactions = [
  ...transactions.data.transactions,
  scheduledTransactionDetails,
  completedTransactionDetails,
  ...offeringTransactionsMock.data.transactions,
  ...getTransactionMockResponse().data.transactions,
].map(record => ({name: `${record.instruction_type} of ${record.on}, ${record.display_status}`, record}));

test.each(cannedTransactions)('transaction: $name', ({record}) => {
  const {instruction, orders} = record;
  const userOrders = instruction.user_orders;
  // Summed over the outer orders alone. The switch_in part of a switch takes in the same money,
  // and adding it would count the amount twice.
  const amount = total(userOrders.map(order => order.amount));

  // Orders that are not switches contribute an empty list through flatMap, so the loop body never
  // meets a missing order.
  for (const order of [...userOrders, ...userOrders.flatMap(({switch_in}) => switch_in ?? [])]) {
    expect(order.fund_scheme_id).toBe(order.fund_scheme.id);
    expect(order.fund_scheme.sip_allowed_dates.length > 0).toBe(order.fund_scheme.sip_order_allowed);
  }
  // Every placed order must trace back to exactly one user order with the same scheme and folio.
  // Matching against a list of one element also checks the length, so neither a missing nor a
  // doubled counterpart passes.
  for (const order of orders) {
    const pairs = userOrders.filter(
      ({fund_scheme_id, folio_number}) =>
        fund_scheme_id === order.fund_scheme_id && folio_number === order.folio_no_for_record,
    );
    expect(pairs).toMatchObject([{amount: order.amount, fund_scheme: {name: order.fund_scheme_name}}]);
    // Compared as instants, because the two dates may be written in different forms.
    expect(Date.parse(order.scheduled_debit_date)).toBe(Date.parse(record.on));
  }
  expect(record.order_count).toBe(orders.length);
  expect(Number(record.orders_amount)).toBeCloseTo(total(orders.map(order => order.r_amount)));
  // The instruction holds whole rupees, rounded down: a sum of 151148.3 has to appear as 151148.
  expect(instruction.amount).toBe(Math.floor(amount));
  expect(instruction.frequency_factor).toBe(instruction.total_installments);
  if (record.display_status === 'Scheduled') expect(instruction.last_transaction_id).toBe(record.id);
});

// The instants are midnight in India, five and a half hours ahead of UTC: the start is 1 May 2023
// and the end 1 April 2030. Monthly instalments over that span number 84, so 83 remain after the
// first.
test('an SIP ends with its last instalment, and rises a year after its first', () => {
  const [first] = offeringTransactionsMock.data.transactions;
  expect(first?.instruction).toMatchObject({
    start_date: '2023-04-30T18:30:00Z',
    end_date: '2030-03-31T18:30:00Z',
    next_sip_increment_date: '2024-05-01',
  });
  expect(first?.remaining_transactions_count).toBe(83);
});

test('holdings: cost, value and gains of each agree, and what was sold keeps only its gain', () => {
  const holdings = investmentSummaryMock.data.user.financial.investments.instrument_account_holdings;
  expect(holdings).toHaveLength(24);
  // Two identities tie the fields together: net investment plus realised gain is the cost, and
  // cost plus unrealised gain is the current value. A change to one figure of a holding therefore
  // needs a matching change in another.
  for (const holding of holdings) {
    const cost = Number(holding.cost_value);
    const parts = [holding.long_term_holding_amount, holding.short_term_holding_amount];
    expect(total(parts)).toBeCloseTo(cost, 3);
    expect(total([holding.net_investment, holding.realised_gain_loss])).toBeCloseTo(cost, 3);
    expect(cost + Number(holding.unrealised_gain_loss)).toBeCloseTo(Number(holding.current_value), 3);
  }
  const sold = holdings.filter(({units}) => units === '0.000');
  expect(sold.map(({current_value}) => current_value)).toEqual(['0.0000', '0.0000', '0.0000']);
});

test('a withdrawal draws on the folios of its form, and is taxed on what it gains', () => {
  const {investments, ...form} = transactionWithdrawalJsonMock.data;
  const {withdraw_splits, estimated_taxes} = recommendedUserInputWithdraw.data;
  const {folio_splits, tax_on_gains} = taxOnWithdrawJsonMock.data;
  const longTerm = recommendedWithdrawJsonMock.data;

  // Each split must point to one folio of the form, found by folio number and scheme code
  // together.
  for (const split of [...withdraw_splits, ...longTerm.withdraw_splits]) {
    const folios = investments.filter(
      ({folio_number, scheme_code}) =>
        folio_number === split.folio_number && scheme_code === split.fund_scheme.code,
    );
    expect(folios).toHaveLength(1);
    const [folio] = folios;
    // The value counts units, not rupees: ALL takes exactly what the folio holds, and any other
    // kind must leave something behind.
    if (split.withdraw_by === 'ALL') expect(split.value).toBe(folio?.net_units_held);
    else expect(split.value).toBeLessThan(folio?.net_units_held ?? 0);
    expect(split.current_value_long_term + split.current_value_short_term).toBeCloseTo(
      split.withdrawal_amount,
      1,
    );
    expect(total(split.short_term_lots.map(lot => lot.current_value))).toBeCloseTo(
      split.current_value_short_term,
    );
  }
  expect(longTerm.withdraw_splits).toMatchObject([
    {long_term_gains: form.long_term_gain_loss, value: 812.4051},
  ]);

  // Losses are set off against gains before the 30 percent is taken, so a net gain of 1000 would
  // owe 300.
  const netGain = total(withdraw_splits.map(split => split.short_term_gains));
  expect(estimated_taxes.short_term_gains).toBeCloseTo(netGain);
  expect(estimated_taxes.short_term_gains_tax).toBeCloseTo(netGain * 0.3);
  expect(tax_on_gains).toEqual({...estimated_taxes, long_term_gains_tax: 0});
  // A loss and a gain below the exit load cost nothing.
  expect(folio_splits.map(split => split.short_term_gains_tax > 0)).toEqual([true, false, false, true, true]);
});

test('a plan is paid for from one source after the other, to the paisa', () => {
  const {outflows, total_external_portfolio_contribution_amount} = planTrackMock.data;
  // Keyed by date for direct lookup. A date that occurred twice would keep its last entry here,
  // while the total at the end still counts both.
  const months = new Map(outflows.map(({date, ...month}) => [date, month]));
  // Two sources share this month, 52662.45 and 114495.31, which makes 167157.76 with nothing
  // short.
  expect(months.get('2041-02-01')).toMatchObject({
    current_portfolio_contribution_amount: 52662.45,
    kovantra_portfolio_contribution_amount: 114495.31,
    shortfall_amount: 0,
  });
  expect(months.get('2043-09-01')).toMatchObject({
    kovantra_portfolio_contribution_amount: 62665.66,
    shortfall_amount: 121625.77,
  });
  expect(months.get('2048-08-01')?.shortfall_amount).toBe(235207.75);
  expect(total(outflows.map(month => month.current_portfolio_contribution_amount))).toBeCloseTo(
    total_external_portfolio_contribution_amount,
  );
});

test('the store takes profile and plans, and the audit’s answers name its first member', () => {
  // A function rather than a list, since the answers read the store at the moment they are asked.
  // It is called before, between and after the dispatches.
  const investors = () => [
    ...getExitRecommendations().data.exits.map(exit => exit.investor_id),
    ...getTransactionMockResponse().data.transactions.map(({investor_id}) => investor_id),
    ...getExternalFundsMockExitLoad().data.portfolio.investments.map(found => found.product_account_id),
  ];
  // Has to be read before the first dispatch, while the store still holds no member; afterwards it
  // would yield the real one.
  const [nobody] = investors();
  expect(nobody).toBeTruthy();

  // Dispatching the fulfilled action hands the payload to the reducers without a request being
  // made.
  store.dispatch(callUserDetails.fulfilled(userDetailsMock, ''));
  store.dispatch(callMeJson.fulfilled(meJsonMock, ''));
  const {members} = userDetailsMock.data;
  const {user} = store.getState();
  expect(user).toMatchObject({
    phoneNumber: '9000000101',
    activeMember: {id: members[0]?.id},
    isDistribution: true,
    isAssistedServiceChannel: false,
  });
  expect(user.offerings).toHaveLength(34);
  expect(new Set(investors())).toEqual(new Set([members[0]?.id]));

  store.dispatch(callUserDetails.fulfilled({data: {...userDetailsMock.data, members: []}}, ''));
  expect(new Set(investors())).toEqual(new Set([nobody]));
});

// 10,001 over two funds gives 5000.5 each, which shows that nothing is rounded, and 0 still lists
// both funds. Calls without an argument must return empty lists.
test('the audit’s answers follow what was asked for', () => {
  const asked = [
    {amount: 10_001, offering: 'ala_carte'},
    {amount: 0, offering: 'debt'},
  ];
  const shares = getReinvestMockFunds(asked).data.map(({offering, funds_splits}) => [
    offering,
    ...funds_splits.flatMap(({funds_split}) => funds_split.map(({fund_split}) => fund_split.onetime)),
  ]);
  expect(shares).toEqual([
    ['ala_carte', 5000.5, 5000.5],
    ['debt', 0, 0],
  ]);
  const chosen = [{folio_number: '1', fund_scheme_code: 'A'}];
  expect(getInternalFundsMockExitLoad(chosen).data.folio_splits).toMatchObject([
    {...chosen[0], exit_load_amount: 100},
  ]);
  expect([getReinvestMockFunds().data, getInternalFundsMockExitLoad().data.folio_splits]).toEqual([[], []]);
});
