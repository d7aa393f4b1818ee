/*
 * Sends requests through the service's api inside the test process and checks that the answers of
 * different endpoints agree with each other. Each scenario calls enter to get its own cookie,
 * token and clock, then works through ask and portfolio; a few rules are also checked by calling
 * checkPlan and replan directly. State lives behind the cookie, so the order of requests within a
 * test matters: a password is requested before it is used, and a payment is initiated before its
 * outcome is reported. Amounts arrive partly as texts and are turned into numbers before they are
 * added.
 */
import {Hono} from 'hono';
import type {SplitLine} from '#/domain/instructionForm';
import {
  getAggregatorQuery,
  getDetailedFinancesQuery,
  getVersionQuery,
} from '#/features/portfolio/wealth/graphQueries';
import {api} from '../api';
import {issue} from '../session';
import {type Visit, visit} from '../visitor';
import {funds} from './funds';
import {replan} from './goals';
import {checkPlan} from './limits';
import type {Household} from './model';
import {isOpen} from './schemes';

/**
 * Hono runs handlers in the order they are registered, so visit has to come before the api routes
 * that work with the visitor.
 */
const app = new Hono<Visit>().use(visit).route('/', api);
/**
 * The keys double as the queryType that is sent along with each query.
 */
const queries = {
  AGGREGATED: getAggregatorQuery,
  DETAILED: getDetailedFinancesQuery,
  VERSION: getVersionQuery,
};

/** One visitor who is logged in to one account, on some day. */
async function enter(lead: string, now?: string) {
  // This request carries no cookie, so that the answer sets one. Only the part before the first
  // semicolon is sent back; the rest are attributes such as the path. The header has to be passed
  // by hand, because app.request keeps no cookies between calls.
  const first = await app.request('/service/calls');
  const Cookie = first.headers.get('Set-Cookie')?.split(';')[0] ?? '';
  const headers = {
    Cookie,
    Authorization: `Bearer ${issue('access_token', lead)}`,
    'Content-Type': 'application/json',
  };
  // Sends one request as this visitor and returns the status with the parsed body. Without a body
  // the option stays undefined, as a GET request may not have one.
  const ask = async (method: string, path: string, body?: object) => {
    const answer = await app.request(path, {method, headers, body: body && JSON.stringify(body)});
    // Read as text first, because parsing an empty answer as JSON would throw. Such an answer
    // gives an undefined body.
    const text = await answer.text();
    return {status: answer.status, body: text ? JSON.parse(text) : undefined};
  };
  // The clock is set before anything else is asked, so all later answers belong to that moment.
  // Without a given time, JSON leaves the field out and an empty object is sent.
  await ask('POST', '/service/clock', {now});
  // Fails on an answer without data, so a broken query ends the test here and not in a later
  // comparison.
  const portfolio = async (queryType: keyof typeof queries) => {
    const question = {query: queries[queryType](lead), queryType};
    return (await ask('POST', '/main/portfolios/users/graph', question)).body.data.user;
  };
  const transactions = async () =>
    (await ask('GET', '/main/advisory/v5/transactions')).body.data.transactions;
  return {ask, portfolio, transactions};
}

type Row = Record<string, string>;

/**
 * The rows hold amounts as texts, and adding those without Number would join them instead of
 * summing them.
 */
const sum = (rows: Row[], field = 'current_value') =>
  rows.reduce((total, row) => total + Number(row[field]), 0);

// The days include a leap day, the end of a month and 1 April, when India's financial year begins.
// At 06:00 UTC it is 11:30 in India, so both have the same date.
test.each(['2026-12-26', '2027-01-31', '2028-02-29', '2027-04-01'])(
  'every grouping, the charts and the withdrawal form come to the same rupees on %s',
  async day => {
    const {ask, portfolio} = await enter('lead-1', `${day}T06:00:00Z`);
    const {investments} = (await portfolio('AGGREGATED')).financial;
    const {instrument_account_holdings: holdings} = (await portfolio('DETAILED')).financial.investments;
    // The reference for the checks that follow: the details, the groupings and the liquidity split
    // must all lead back to it.
    const total = Number(investments.user.current_value);

    // One digit of precision allows a difference of less than 0.05, which leaves room for the
    // rounding of single rows.
    expect(sum(holdings)).toBeCloseTo(total, 1);
    // Taking user out leaves just the groupings, which the loop can then treat alike.
    const {user, ...groupings} = investments;
    // The name is part of the compared pair, so a failure shows which grouping is off.
    for (const [name, rows] of Object.entries<Row[]>(groupings))
      expect([name, sum(rows)]).toEqual([name, expect.closeTo(total, 1)]);
    // The loop would also pass if a grouping were missing, so their number is checked separately.
    // Adding a grouping means changing this number.
    expect(Object.keys(groupings)).toHaveLength(26);
    expect(sum([user.liquidity_v2], 'liquid') + sum([user.liquidity_v2], 'locked_in')).toBeCloseTo(total, 1);

    // Narrows the comparison to one member and one plan, because the chart and the withdrawal form
    // are asked for exactly these.
    const dimension = {managed_by: 'KOVANTRA', offering: 'ala_carte', product_group: 'MUTUAL_FUNDS'};
    const values = await ask('POST', '/main/portfolios/v2/dpv', {dimension, investor_id: 'member-rohan'});
    const form = await ask(
      'GET',
      '/main/oms/v5/transactions/withdraw?investor_id=member-rohan&offering=ala_carte',
    );
    const own = investments.member_offerings.find(
      (row: Row) => row.member_id === 'member-rohan' && row.offering === 'ala_carte',
    );
    // The chart's last entry is the latest one. Slicing keeps it in a list, which sum expects.
    expect(sum(values.body.data.slice(-1))).toBeCloseTo(Number(own.current_value), 1);
    expect(form.body.data.total_current_investments_value).toBeCloseTo(Number(own.current_value), 1);

    const years = (await ask('GET', '/main/portfolios/v1/fy_breakup')).body.data;
    const journey = (await ask('POST', '/main/portfolios/v1/investment_journey')).body.data;
    // The yearly table and the journey are compared with this row alone, so money managed
    // elsewhere must not be in them.
    const ownFunds = investments.managed_by.find((row: Row) => row.managed_by === 'KOVANTRA');
    expect([Number(journey.at(-1).value), years.at(-1).closing_value]).toEqual([
      expect.closeTo(Number(ownFunds.current_value), 1),
      expect.closeTo(Number(ownFunds.current_value), 1),
    ]);
    // Each year has to balance on its own. For example, opening at 100 with 50 invested, 20
    // withdrawn and returns of 10 must close at 140.
    for (const {opening_value, invested_amount, withdrawn_amount, returns, closing_value} of years)
      expect(opening_value + invested_amount - withdrawn_amount + returns).toBeCloseTo(closing_value, 1);
  },
);

test('an investment counts once it is paid, and a withdrawal takes it out again', async () => {
  // In India the new year has just begun.
  const now = '2026-12-31T18:31:00Z';
  // The time is 00:01 on 1 January in India but still 31 December in UTC, so a mix-up of the two
  // dates would show in this test.
  const {ask, portfolio} = await enter('lead-4', now);
  const member = 'member-vikram';
  const worth = async () => Number((await portfolio('AGGREGATED')).financial.investments.user.current_value);
  // Reduces each transaction to its type, amount and status, so that the whole list can be
  // compared at once and an unexpected extra one fails the test.
  const pending = async () =>
    (await ask('GET', '/main/advisory/v5/transactions')).body.data.transactions.map((transaction: Row) => [
      transaction.transaction_type,
      transaction.total_amount,
      transaction.display_status,
    ]);

  // A single purchase of 6000 in one fund. The split repeats the amount, because the lines of a
  // split must add up to its total.
  const order = await ask('POST', '/main/advisory/v5/instructions', {
    investor_id: member,
    offering: 'ala_carte',
    instruction: {
      installments: 1,
      start_date: now,
      payment_type: 'immediate',
      frequency: 'ONE_TIME',
      funds_splits: [{amount: 6000, funds_split: [{fund_scheme: 4101, amount: 6000}]}],
    },
  });
  const id = order.body.data.transaction_id;
  expect(await pending()).toEqual([['Investment', 6000, 'Scheduled']]);
  // Placing the order isn't enough: until it is paid, the portfolio stays at zero.
  expect(await worth()).toBe(0);
  // Read before the payment, so that the later check can tell that the payment raised it.
  const {version} = await portfolio('VERSION');

  await ask('POST', `/main/oms/v5.1/payments/initiate?transaction_id=${id}`, {
    payment_method_type: 'net_banking',
    callback_url: 'http://localhost/invest/payment/app_status',
  });
  // Stands for the bank's answer. It comes after the payment was initiated, for the same
  // transaction.
  await ask('POST', `/invest/payment/outcome/${id}/success`);
  expect(await pending()).toEqual([['Investment', 6000, 'In Progress']]);
  // A precision of -1 accepts a difference of less than 5 rupees. The order already counts while
  // it is still in progress.
  expect(await worth()).toBeCloseTo(6000, -1);
  // The version must rise when the holdings change; it is compared with the number read before
  // paying.
  expect((await portfolio('VERSION')).version).toBeGreaterThan(version);
  const {user_offerings} = (await ask('GET', '/main/advisory/v3/users/offerings')).body;
  expect(user_offerings).toMatchObject([{code: 'ala_carte', status: 'active'}]);

  const form = await ask(
    'GET',
    `/main/oms/v5/transactions/withdraw?investor_id=${member}&offering=ala_carte`,
  );
  // The form names the folio and the units that can be sold, and the withdrawal below uses exactly
  // these.
  const [{folio_number, net_units_held}] = form.body.data.investments;
  // The same scope and number go into the request for the password and into the withdrawal itself,
  // along with the txn_id that the first one returns.
  const password = {otp_scope: 'WITHDRAW_ORDER', value: '9000000004'};
  const {txn_id} = (await ask('POST', '/main/oms/v5/instructions/otp', password)).body;
  const withdraw = (otp: number, value: number) =>
    ask('POST', '/main/oms/v5/transactions/withdraw', {
      investor_id: member,
      offering: 'ala_carte',
      recurring: '0',
      funds_split_withdraw: [{folio_number, fund_scheme_id: 4101, withdraw_by: 'Units', value}],
      ...password,
      otp,
      txn_id,
    });
  // The three attempts share one txn_id. A wrong password and an excessive number of units are
  // both refused, and neither uses up the password, since the third attempt succeeds with it.
  expect(await withdraw(111111, net_units_held)).toMatchObject({
    status: 422,
    body: {errors: [{description: 'Incorrect OTP'}]},
  });
  // Twice the held units, with the correct password, so the refusal can only come from the amount.
  expect((await withdraw(123456, net_units_held * 2)).status).toBe(422);
  expect((await withdraw(123456, net_units_held)).status).toBe(200);
  // With all units sold the portfolio is back at zero straight away.
  expect(await worth()).toBe(0);
});

// The first payment is due at once, while the later instalments begin on sip_start_date. 18:30 UTC
// on 3 February is midnight on 4 February in India.
test('a SIP continues although its first payment failed, and that payment can be made later', async () => {
  const {ask} = await enter('lead-1', '2026-12-26T06:00:00Z');
  const {body} = await ask('POST', '/main/advisory/v5/instructions', {
    investor_id: 'member-rohan',
    offering: 'debt',
    instruction: {
      installments: 24,
      start_date: '2026-12-26T06:00:00Z',
      sip_start_date: '2027-02-03T18:30:00Z',
      payment_type: 'immediate',
      frequency: 'MONTHLY',
      funds_splits: [{amount: 7000, funds_split: [{fund_scheme: 4203, amount: 7000}]}],
    },
  });
  const id = body.data.transaction_id;
  // Initiates a payment, reports the given outcome and reads the transaction again. It can be
  // called repeatedly, because it always uses the id of the same transaction.
  const pay = async (outcome: string) => {
    await ask('POST', `/main/oms/v5.1/payments/initiate?transaction_id=${id}`, {
      payment_method_type: 'net_banking',
      callback_url: 'http://localhost/invest/payment/app_status',
    });
    await ask('POST', `/invest/payment/outcome/${id}/${outcome}`);
    return (await ask('GET', `/main/advisory/v5/transactions/${id}`)).body;
  };
  // The failed payment leaves the transaction open for another attempt and keeps the monthly
  // instruction.
  const failed = await pay('failure');
  expect(failed).toMatchObject({
    display_status: 'Error',
    instruction_type: 'Every Month',
    can_retry_pg_now: true,
  });
  // The failed transaction points to the next instalment, which must already be scheduled for the
  // SIP's start with the full amount.
  const next = (
    await ask('GET', `/main/advisory/v5/transactions/${failed.instruction.scheduled_transaction_id}`)
  ).body;
  expect(next).toMatchObject({display_status: 'Scheduled', on: '2027-02-03T18:30:00Z', total_amount: 7000});
  // The second attempt pays the same transaction, after which no further retry is offered.
  expect(await pay('success')).toMatchObject({display_status: 'In Progress', can_retry_pg_now: false});
});

test('a registration asks for what is missing, refuses a PAN of somebody else and ends activated', async () => {
  const {ask} = await enter('lead-2');
  const id = 'member-kabir';
  // Sends one step of the registration and picks from the answer the records that the checks need.
  // Each of them is undefined if the answer has no record of that kind, so refused steps can be
  // read the same way.
  const save = async (context: string, ...data: object[]) => {
    const {status, body} = await ask('PUT', '/main/user-accounts/v1/registrations', {context, data});
    const find = (kind: string) => body.data?.find((record: Row) => record.kind === kind);
    // The first item lists what the member still has to fill in.
    const missing = find('missing_required_fields')?.items[0].member;
    return {
      status,
      error: body.error,
      missing,
      account: find('product_account'),
      bank: find('bank_account')?.items[0],
    };
  };
  const pan = (account_number: string) =>
    save('Save PAN', {kind: 'pan', account_number}, {kind: 'member', id, date_of_birth: '1990-01-01'});

  // The first PAN must be refused as taken, and the second, in the same form, is accepted and
  // leads on to the next questions.
  expect(await pan('ABCPM1234R')).toMatchObject({status: 422, error: {errors: [{code: 'CM0001'}]}});
  expect((await pan('ABCPN7234K')).missing).toContain('gender');
  await save('Add Kyc details', {
    kind: 'member',
    id,
    citizenship_type: 'indian',
    resident_type: 'resident',
    entity_type: 'individual',
    nationality: 'IN',
    gender: 'male',
    marital_status: 'single',
    fatca_details: {
      father_or_spouse_name: 'Mohan Nair',
      source_of_wealth: 'salary',
      political_status: 'not_applicable',
    },
    professional_details: {occupation: 'doctor', annual_income_bracket: 'five_to_ten'},
  });
  const birth = await save('Add Basic details', {
    kind: 'member',
    id,
    birth_place: {city: 'Kochi', country: 'IN'},
  });
  // Both groups are still named but are empty, which means that nothing in them is missing any
  // more.
  expect(birth.missing).toEqual([{fatca_details: []}, {professional_details: []}]);

  const poll = () => save('Polling for registration status', {kind: 'member', id});
  // Complete personal details alone don't move the registration on: the bank account and the
  // nominee are still to come.
  expect((await poll()).account.registration_status).toBe('initiated');
  const account = {kind: 'bank_account', account_number: '50100123', ifsc_code: 'KNKB0000411'};
  // Null means that the check of the account hasn't finished, as opposed to true. The next poll
  // finds it verified.
  expect((await save('Add bank account details', {kind: 'member', id}, account)).bank.verified).toBeNull();
  expect((await save('Polling for bank verification status', {kind: 'member', id})).bank.verified).toBe(true);
  // A verified bank account still isn't enough, since no nominee has been given.
  expect((await poll()).account.registration_status).toBe('initiated');
  await save('Add Nominee', {kind: 'member', id}, {kind: 'nominee', items: [{full_name: 'Meera Nair'}]});
  // Somebody who left before the last screen finds the registration submitted on coming back.
  const resumed = await save('Get registration details', {kind: 'member', id});
  // Reading the details is enough to show the registration as submitted; no separate request to
  // submit it is sent.
  expect(resumed.account.registration_status).toBe('in_progress');
  expect((await poll()).account.registration_status).toBe('in_progress');
  const {body} = await ask('GET', '/main/user-accounts/v1/users/profile');
  // No further data has been sent since the last poll, so the step from in_progress to activated
  // comes from the service itself.
  expect(body.data.members[0].product_accounts[0].registration_status).toBe('activated');
});

test('an order that the bank refused can be placed again, and counts from then on', async () => {
  // This account starts with a refused order of 8800, which the test relies on being first in the
  // list.
  const {ask, portfolio, transactions} = await enter('lead-6a', '2026-12-26T06:00:00Z');
  const [refused] = await transactions();
  expect(refused).toMatchObject({display_status: 'Funding Error', in_progress: true, total_amount: 8800});
  // The cost is compared rather than the value, because it doesn't move with prices and so allows
  // an exact check.
  const before = Number((await portfolio('AGGREGATED')).financial.investments.user.cost_value);
  const order_ids = refused.orders.map(({id}: Row) => id);
  // Asks for a new password on each call, so the second retry further down can't be refused for an
  // old txn_id.
  const retry = async () => {
    const password = {otp_scope: 'invest_otp_with_nominee', otp_channel: 'phone_number'};
    const sent = await ask('POST', '/main/oms/v5/instructions/otp', {...password, value: '9000000006'});
    const investment_otp = {...password, otp: 123456, txn_id: sent.body.txn_id, contact_detail: '9000000006'};
    return ask('POST', '/main/oms/v5.1/orders/retry', {order_ids, investment_otp});
  };
  // The same orders without any password are refused, and the order must remain open for the
  // proper retry after it.
  expect((await ask('POST', '/main/oms/v5.1/orders/retry', {order_ids})).status).toBe(422);
  const {body} = await retry();
  // The retry creates a new transaction that takes the place of the refused one. The second entry
  // is another order, whose id doesn't matter here.
  expect((await transactions()).map(({id, display_status}: Row) => [id, display_status])).toEqual([
    [body.data.transaction_id, 'In Progress'],
    [expect.anything(), 'Scheduled'],
  ]);
  const after = Number((await portfolio('AGGREGATED')).financial.investments.user.cost_value);
  // The difference is exactly the order's amount. Had the refused order been counted before, the
  // cost would not have risen by all of it.
  expect(after - before).toBe(8800);
  // The orders can be placed again just once; a second time would buy the fund twice.
  expect((await retry()).status).toBe(422);
});

test('a holding moves to another plan with its history, but its SIP doesn’t move', async () => {
  const {ask, portfolio} = await enter('lead-1', '2026-12-26T06:00:00Z');
  const [from, to] = ['ala_carte', 'retirement_dunmere_3f21'];
  // Returns the day on which the chart of a plan begins and its latest value. The early from_date
  // makes sure that the start isn't cut off.
  const valueIn = async (offering: string) => {
    const dimension = {managed_by: 'KOVANTRA', offering, product_group: 'MUTUAL_FUNDS'};
    const asked = {dimension, from_date: '1990-01-31', granularity: 'monthly', investor_id: 'member-rohan'};
    const values = (await ask('POST', '/main/portfolios/v2/dpv', asked)).body.data;
    return [values[0].trade_date, Number(values.at(-1).current_value)];
  };
  const {instrument_account_holdings: holdings} = (await portfolio('DETAILED')).financial.investments;
  const moved = holdings.find((row: Row) => row.offering === from && row.instrument_id === '4101');
  // Both plans are read before the move. The start of the target plan is left out, because it is
  // expected to change.
  const [[begun, own], [, other]] = [await valueIn(from), await valueIn(to)];
  const item = {from, to, folio_number: moved.instrument_account_number, fund_scheme_code: '4101'};
  await ask('POST', '/main/oms/v5/investors/member-rohan/investments/reallocate', {investments: [item]});
  // The old plan loses exactly the value of the moved holding but keeps its first day. Subtraction
  // turns the text into a number by itself.
  expect(await valueIn(from)).toEqual([begun, expect.closeTo(own - moved.current_value, 1)]);
  // The target now begins on the old plan's first day, which shows that the history came along.
  // Number is needed here, because + would join a text to the value.
  expect(await valueIn(to)).toEqual([begun, expect.closeTo(other + Number(moved.current_value), 1)]);
  // Moving the clock forward lets the next instalment of the SIP fall due.
  await ask('POST', '/service/clock', {now: '2027-01-06T06:00:00Z'});
  const later = (await portfolio('DETAILED')).financial.investments.instrument_account_holdings;
  // The member is compared too, because others in the household may hold the same fund in the same
  // plan.
  const bought = later.find(
    (row: Row) => row.offering === from && row.instrument_id === '4101' && row.member_id === moved.member_id,
  );
  // The earlier holding has left this plan, so this cost comes from what was bought after the
  // move. A larger figure would mean that old units had stayed behind.
  expect(Number(bought.cost_value)).toBe(10_700);
});

test('advice that was followed isn’t repeated, but comes back if the sale is cancelled', async () => {
  const {ask, transactions} = await enter('lead-1', '2026-12-26T06:00:00Z');
  // Finds the advice for one investor, or undefined if there is none for him.
  const advised = async () =>
    (await ask('GET', '/main/advisory/v2/portfolio-audit')).body.data.exits.find(
      ({investor_id}: Row) => investor_id === 'member-rohan',
    );
  const [plan] = (await advised()).offerings;
  const [fund] = plan.rebalanceable_investments;
  const password = {otp_scope: 'P_AUDIT_ORDER', value: '9000000001'};
  const {txn_id} = (await ask('POST', '/main/oms/v5/instructions/otp', password)).body;
  // Follows the advice in one order: it sells the advised fund and puts 80,000 into another one at
  // a later date.
  const order = {
    investor_id: 'member-rohan',
    offering: {code: plan.offering},
    instruction: {
      withdraw: {
        funds_split_withdraw: [
          {fund_scheme_code: fund.fund_code, folio_number: fund.folio_number, withdraw_by: 'ALL', value: 1},
        ],
      },
      invest: {start_date: '2027-01-05', funds_split: [{fund_scheme_id: 4102, amount: 80_000}]},
    },
  };
  await ask('POST', '/main/advisory/v5/users/transactions/bulk-submit', {
    rebalance_instructions: [order],
    nominee_compliance_otp: {...password, contact_detail: password.value, otp: 123456, txn_id},
    ...password,
    otp: 123456,
    txn_id,
  });
  // Submitting the order is enough to make the advice disappear, even before the sale is
  // completed.
  expect(await advised()).toBeUndefined();
  // Other transactions of this account are left out, so the result holds just the two that the
  // order created, with the sale first.
  const scans = async () =>
    (await transactions()).filter(
      ({instruction}: {instruction: Row}) => instruction.intent === 'PORTFOLIO_SCAN',
    );
  const [sale, purchase] = await scans();
  // The sale names the purchase that it pays for, and so the two can be shown and cancelled
  // together.
  expect(sale.instruction.portfolio_scan_transactions.reinvestment).toEqual({
    transaction_id: purchase.id,
    status: 'Scheduled',
  });
  await ask('PUT', `/main/advisory/v2/instructions/${sale.instruction.uuid}/cancel`, {
    cancel_all: true,
    transaction_id: sale.id,
    investor_id: sale.investor_id,
  });
  // Only the sale's instruction is named in the request, yet cancel_all removes the linked
  // purchase as well.
  expect(await scans()).toEqual([]);
  // The advice comes back unchanged, compared field by field with the copy taken before the order.
  expect((await advised()).offerings).toEqual([plan]);
});

test('invalid entries are refused, and don’t change the portfolio', async () => {
  const {ask, portfolio} = await enter('lead-4');
  const deposit = {amount_invested: '10000', interest_rate: '7', start_date: '2026-01-01', maturity_date: ''};
  // Each entry is a method, a path and a body. The unknown ids and the text in place of a number
  // must be answered with a status, not with a crash.
  const refused = [
    ['POST', '/main/portfolios/v1/fixed-deposit', {fixed_deposit: deposit}],
    ['PATCH', '/main/portfolios/v1/real-estate/unknown', {real_estate: {purchase_date: '2020-01-01'}}],
    ['POST', '/main/portfolios/v1/liability', {data: {principal: 'much'}}],
    ['POST', '/main/portfolios/v1/government-scheme', {government_scheme: {scheme_id: '99'}}],
    ['PUT', '/main/advisory/v2/instructions/unknown/cancel', {cancel_all: true}],
  ] as const;
  // The path is compared along with the status, so a failure names the entry that was accepted.
  for (const [method, path, body] of refused)
    expect([path, (await ask(method, path, body)).status]).toEqual([path, 422]);
  // A change to the portfolio raises the version, so a number that is still at this account's
  // initial 3 shows that nothing was stored.
  expect((await portfolio('VERSION')).version).toBe(3);
});

test('after changing a mobile number, its owner logs in with the new one', async () => {
  const {ask} = await enter('lead-6a');
  // Gives the ids of the users who log in with a number, or undefined if it belongs to nobody.
  const check = async (mobile_number: string) =>
    (await ask('POST', '/main/auth/v2/user/check', {data: {mobile_number}})).body.data?.map(
      ({id}: Row) => id,
    );
  const contact = {kind: 'contact', contact_type: 'mobile_number', communication_id: '9811111111'};
  const user = {communication_type: 'mobile_number', communication_id: '9811111111'};
  // The password is sent to the new number, which proves that the user can be reached there.
  const sent = await ask('POST', '/main/auth/v1/user/otp/send', {data: {otp: {}, user}});
  const proof = {kind: 'otp', otp: 123456, txn_id: sent.body.data.otp.txn_id};
  // A valid password for one number must not confirm another: the password went to 9811111111, and
  // this request tries to save 9822222222.
  await ask('PUT', '/main/user-accounts/v1/users', {
    data: [{...contact, communication_id: '9822222222'}, proof],
  });
  expect(await check('9822222222')).toBeUndefined();
  // Now the number is the right one but the password is wrong, so it must still belong to nobody.
  await ask('PUT', '/main/user-accounts/v1/users', {data: [contact, {...proof, otp: 1}]});
  expect(await check('9811111111')).toBeUndefined();
  await ask('PUT', '/main/user-accounts/v1/users', {data: [contact, proof]});
  // The correct pair works even after the two refused attempts. The old number now leads only to
  // the other user who shares it.
  expect([await check('9811111111'), await check('9000000006')]).toEqual([
    ['user-lead-6a'],
    ['user-lead-6b'],
  ]);
});

test('a deposit stops growing when it matures, and a loan shrinks until it is paid off', async () => {
  const {ask, portfolio} = await enter('lead-1', '2026-12-26T06:00:00Z');
  const [start_date, end_date] = ['2026-01-26', '2028-01-26'];
  // A loan of 240,000 over 24 months at 9 percent a year. It is added before the clock is moved,
  // so all three days see the same loan.
  const loan = {liability_type: 'CAR_LOAN', name: 'Konkan Bank', principal: 240_000, interest_rate: 9};
  await ask('POST', '/main/portfolios/v1/liability', {
    data: {investor_id: 'member-rohan', ...loan, start_date, end_date},
  });
  // Moves the clock and reads the deposit and the loan on that day. The calls have to run one
  // after the other, because they share one clock.
  const on = async (day: string) => {
    await ask('POST', '/service/clock', {now: `${day}T06:00:00Z`});
    const {investments, liabilities} = (await portfolio('DETAILED')).financial;
    const deposit = investments.instrument_account_holdings.find(
      (row: Row) => row.product === 'BANK_FIXED_DEPOSIT',
    );
    const [sums] = (await portfolio('AGGREGATED')).financial.liabilities.product_group_source;
    // Both answers give the amount as text, so this also checks that they are formatted alike. It
    // works with a single loan, where the sum equals the one account.
    expect(sums.outstanding_amount).toBe(liabilities.liability_accounts[0].outstanding_amount);
    return {
      deposit: Number(deposit.current_value),
      owed: Number(sums.outstanding_amount),
      emi: Number(sums.monthly_emi_amount),
    };
  };
  const now = await on('2026-12-26');
  const {emi} = now;
  // Thirteen instalments are still to be paid, then one, then none.
  expect(now.owed / emi).toBeCloseTo(12.3, 0);
  const later = await on('2027-12-26');
  // The factor 1.0729 is one year at 7.1 percent compounded quarterly, 1.01775^4. With one
  // instalment left, the debt is the EMI less a month's interest, hence the wide tolerance of 500
  // rupees.
  expect(later).toEqual({
    deposit: expect.closeTo(now.deposit * 1.0729, -2),
    owed: expect.closeTo(emi, -3),
    emi,
  });
  const matured = await on('2028-09-01');
  // After maturity the deposit shows its fixed maturity amount, and the loan adds nothing more,
  // neither debt nor EMI.
  expect(matured).toEqual({deposit: 617_487, owed: 0, emi: 0});
  // Another year changes nothing, which shows that the deposit bears no more interest.
  expect(await on('2029-09-01')).toEqual(matured);
});

test('money that is switched counts neither as a new investment nor as a withdrawal', async () => {
  const {ask, portfolio} = await enter('lead-6b', '2026-12-26T06:00:00Z');
  // Reads what was invested in total and what was realised, from the first product group.
  const totals = async () => {
    const [row] = (await portfolio('AGGREGATED')).financial.investments.product_groups;
    return [row.total_cost_value, row.realised_total_value].map(Number);
  };
  const before = await totals();
  const [held] = (await portfolio('DETAILED')).financial.investments.instrument_account_holdings;
  // Looks for another fund of the same house as the one held, because the switch keeps the money
  // in the same folio.
  const target = funds.find(fund => fund.house.code === held.issuer_id && fund.code !== held.instrument_id);
  const line = {
    folio_number: held.instrument_account_number,
    from: Number(held.instrument_id),
    to: target?.id,
  };
  const order = {frequency: 'ONE_TIME', installments: 1, start_date: null};
  const {status} = await ask('POST', '/main/oms/v5/transactions/switch', {
    investor_id: 'member-gopal',
    offering: {code: 'debt'},
    instruction: {...order, switch_funds: [{...line, switch_by: 'AMOUNT', value: 100_000}]},
  });
  expect(status).toBe(201);
  // If a switch were booked as a sale and a purchase, both figures would rise by about 100,000.
  // The tolerance is half a rupee.
  expect(await totals()).toEqual([expect.closeTo(before[0] ?? 0, 0), expect.closeTo(0, 0)]);
});

test('a changed number gets the passwords for withdrawals only once the fund houses know it', async () => {
  const {ask} = await enter('lead-4', '2026-12-26T06:00:00Z');
  const [old, fresh] = ['9000000004', '9811111111'];
  // Shows the number that the service has next to the one that the fund houses have.
  const registered = async () =>
    (await ask('POST', '/main/oms/v5/instructions/communication-details', {investor_id: 'member-vikram'}))
      .body;
  const user = {communication_type: 'mobile_number', communication_id: fresh};
  const sent = await ask('POST', '/main/auth/v1/user/otp/send', {data: {otp: {}, user}});
  const contact = {kind: 'contact', contact_type: 'mobile_number', communication_id: fresh};
  await ask('PUT', '/main/user-accounts/v1/users', {
    data: [contact, {kind: 'otp', otp: 123456, txn_id: sent.body.data.otp.txn_id}],
  });
  // Saving the new number changes only the service's own record. The fund houses keep the old one
  // until the request below has gone through.
  expect(await registered()).toMatchObject({
    kovantra_phone_number: fresh,
    rta_registered_phone_number: old,
    phone_number_discrepant: true,
  });
  const {body} = await ask('POST', '/main/user-accounts/v1/nfts', {
    data: {member_id: 'member-vikram', nft_type: 'phone', mobile: old, folios: [], item: contact},
  });
  // The steps depend on each other and are sent in this order. The password has to be confirmed
  // twice before the status is refreshed.
  for (const step of ['submit', 'verify_otp', 'verify_otp', 'refresh_status'])
    await ask('POST', `/main/user-accounts/v1/nfts/${body.data.id}/${step}`, {data: {otp: 123456}});
  expect(await registered()).toMatchObject({
    rta_registered_phone_number: fresh,
    phone_number_discrepant: false,
  });
});

test('the required monthly amount covers the goals, and locked money pays for none before it is free', async () => {
  const {ask} = await enter('lead-1', '2026-12-26T06:00:00Z');
  // Grows by the same yearly rate as the required investment and earns the same return, so a saved
  // amount can be compared directly with a required one.
  const inflow = (amount: number) => ({
    amount,
    return_rate: 0.098,
    annual_increment_rate: 0.09,
    end_date: '2044-01-01',
  });
  // Returns what must be invested monthly on top of the given inflow. The savings argument adds
  // fields to the present portfolio, such as a lock.
  const need = async (saved: number, savings = {}) => {
    const answer = await ask('POST', '/main/advisory/public/v1/possibility/new', {
      current_portfolio: [{amount: 3_000_000, return_rate: 0.05, ...savings}],
      monthly_inflows: [inflow(saved)],
      goals: [
        {
          title: 'Retirement',
          outflow: {first_date: '2044-01-01', total_years: '40'},
          goal: {amount: 720_000},
        },
        {title: 'College', outflow: {first_date: '2033-01-01'}, goal: {amount: 3_500_000}},
      ],
      annual_investment_increment_rate: 0.09,
      kovantra_portfolio_return_rate: 0.098,
    });
    return answer.body.data.min_monthly_investment.amount;
  };
  const monthly = await need(0);
  expect(monthly).toBeGreaterThan(0);
  // Saving exactly the required amount leaves nothing more to ask for, so the answer covers both
  // goals and isn't too low.
  expect(await need(monthly)).toBe(0);
  // Money locked until 2044 can pay for the retirement but not for the college in 2033, so more
  // has to be saved each month.
  expect(await need(0, {locked_till: '2044-01-01'})).toBeGreaterThan(monthly);
});

test('a goal that is due this year needs no SIP, and one that is over takes none of today’s money', async () => {
  const {ask} = await enter('lead-1', '2026-12-26T06:00:00Z');
  const goal = (first_date: string, amount: number) => ({outflow: {first_date}, goal: {amount}});
  const possibility = async (...goals: object[]) => {
    const held = [{amount: 500_000, return_rate: 0.08}];
    const wish = {goals, current_portfolio: held, investment_start_date: '2026-12-26'};
    return (await ask('POST', '/main/advisory/public/v1/possibility/new', wish)).body.data;
  };
  // The baseline: a goal ten years ahead alone, with the same 500,000 in hand.
  const later = await possibility(goal('2036-01-01', 3_000_000));
  expect(later.min_monthly_investment.amount).toBeGreaterThan(0);
  // A goal of this year takes the money at hand: 900,000 less 500,000 leaves a shortfall of
  // 400,000. A goal from an earlier year is over and reports none.
  for (const [day, amount, shortfall] of [
    ['2026-01-01', 900_000, 400_000],
    ['2021-01-01', 500_000, 0],
  ] as const) {
    const {min_monthly_investment, goals} = await possibility(goal(day, amount));
    expect([min_monthly_investment.amount, goals[0].total_shortfall_amount]).toEqual([0, shortfall]);
  }
  // The past goal costs more than all the savings. If it took any of them, the later goal would
  // need a higher monthly amount than in the baseline.
  const withOldOne = await possibility(goal('2021-01-01', 900_000), goal('2036-01-01', 3_000_000));
  expect(withOldOne.min_monthly_investment).toEqual(later.min_monthly_investment);
});

test('a plan’s projection counts its holdings and future instalments, but not past instalments twice', async () => {
  const {ask} = await enter('lead-1', '2026-12-26T06:00:00Z');
  // Builds the same plan with a different start, instalment and savings, so that two descriptions
  // of one situation can be compared.
  const outlook = async (start: string, sip: number, savings: number) => {
    const [return_rate, annual_increment_rate] = [0.1, 0.1];
    const answer = await ask('POST', '/main/advisory/public/v1/possibility/wealth_projections', {
      goals: [{outflow: {first_date: '2030-12-26'}, goal: {amount: 2_000_000}}],
      current_portfolio: [
        {type: 'All', amount: savings, return_rate},
        {type: 'kovantra_mf', amount: 800_000, return_rate},
      ],
      monthly_inflows: [
        {amount: sip, start_date: start, end_date: '2030-12-26', return_rate, annual_increment_rate},
      ],
      investment_start_date: start,
    });
    return answer.body.data;
  };
  // In the three years since, savings and instalments have grown by a third.
  const old = await outlook('2023-12-26', 10_000, 100_000);
  // Three years at 10 percent multiply by 1.1^3 = 1.331, which turns 10,000 into 13,310 and
  // 100,000 into 133,100. A plan begun in 2023 must therefore look the same as one that starts
  // today with these amounts.
  expect(old).toEqual(await outlook('2026-12-26', 13_310, 133_100));
  // The sum is 800,000 + 133,100. The kovantra_mf holdings are taken at today's value, because
  // they already contain the past instalments; adding those or growing the holdings again would
  // count them twice.
  expect(old[0]).toMatchObject({date: '2026-12-26', wealth_before: 933_100});
});

test('a new goal counts its savings and holdings elsewhere, and replanning replaces the old request', async () => {
  const {ask} = await enter('lead-1', '2026-12-26T06:00:00Z');
  // All returns are zero, so the scores below follow from the amounts alone.
  const request = (amount: number) => ({
    goal_details: {
      goal: {amount},
      outflow: {first_date: '2036-12-26'},
      investment_start_date: '2026-12-26',
      current_portfolio: [
        {type: 'existingSaving', amount: 500_000, return_rate: 0},
        {type: 'STOCKS', amount: 900_000, return_rate: 0},
      ],
      asset_allocation_code: 'growth_v1',
    },
    offering: {template: 'brookling', title: 'Ria’s Brookling'},
    meta: {child_plan_v3: {name: 'Ria'}},
  });
  const {offering} = (await ask('POST', '/main/advisory/v2/plans', request(2_000_000))).body.data;
  // Sends the present value of the stocks, 1,000,000, which takes the place of the 900,000 from
  // the request.
  const track = async () => {
    const current_portfolio = [{type: 'STOCKS', amount: 1_000_000, return_rate: 0}];
    const path = `/main/advisory/v1/offerings/track/${offering}`;
    return (await ask('POST', path, {current_portfolio})).body.data;
  };
  // Savings of 500,000 and stocks of 1,000,000 cover 1,500,000 of 2,000,000, which is 0.75.
  expect(await track()).toMatchObject({on_track_score: 0.75, meta: {child_plan_v3: {name: 'Ria'}}});
  await ask('PUT', `/main/advisory/v2/offerings/replan/${offering}`, request(3_000_000));
  // Against 3,000,000 the same money gives 0.5 and leaves 1,500,000 open. If the old request still
  // counted, its savings would be added a second time.
  expect(await track()).toMatchObject({on_track_score: 0.5, total_shortfall_amount: 1_500_000});
  const strategy = await ask('GET', `/main/advisory/v2/asset-allocations/${offering}`);
  expect(strategy.body.data.code).toBe('growth_v1');
});

describe('investing', () => {
  const now = '2027-01-04T06:00:00Z';
  // Builds a valid monthly order, which the tests then change in single places. The total is the
  // sum of the lines unless one is given. Fields of the request are spread after the defaults, so
  // an explicit undefined removes a field from the JSON.
  const order = (funds: Record<number, number>, {total = 0, terms = {}, ...request} = {}) => ({
    investor_id: 'member-rohan',
    offering: 'ala_carte',
    offering_template_code: 'ala_carte',
    ...request,
    instruction: {
      form_type: 'one_click',
      installments: 180,
      start_date: '2027-01-06T18:30:00Z',
      payment_type: 'automatic',
      frequency: 'MONTHLY',
      funds_splits: [
        {
          amount: total || Object.values(funds).reduce((all, amount) => all + amount, 0),
          funds_split: Object.entries(funds).map(([id, amount]) => ({fund_scheme: Number(id), amount})),
        },
      ],
      ...terms,
    },
  });
  // Picks a fund that takes no new money and isn't a direct one, so that the order can't be
  // refused for being an advisory fund instead.
  const shut = funds.find(fund => !isOpen(fund) && !fund.direct)?.id ?? 0;

  // Each row holds a part of the expected message, the amounts by fund and any changes to the
  // order. The notice row asks for 6 January, Indian time, which is too soon on the 4th, while the
  // default, the 7th, is accepted. Plan codes are compared with their case.
  test.each<[string, Record<number, number>, object?]>([
    ['takes at least ₹1000', {4101: 1}],
    ['Invest at least', {4103: 500}],
    ['steps of ₹100', {4101: 1050.55}],
    ['more than', {4101: 1e15}],
    ['don’t add up', {4101: 2000, 4102: 2000}, {total: 5000}],
    ['no new money', {[shut]: 2000}],
    ['advisory plan', {9101: 2000}],
    ['more notice', {4101: 2000}, {terms: {start_date: '2027-01-05T18:30:00Z'}}],
    ['No such plan', {4101: 2000}, {offering: 'ALA_CARTE'}],
    ['No such plan', {4101: 2000}, {offering: undefined}],
  ])('an order is refused: %s', async (...[reason, amounts, changes]) => {
    const {ask, transactions} = await enter('lead-1', now);
    const before = await transactions();
    const {status, body} = await ask('POST', '/main/advisory/v5/instructions', order(amounts, changes));
    // The message is checked as well as the status, because an order refused for a different
    // reason would also give 422.
    expect([status, JSON.stringify(body)]).toEqual([422, expect.stringContaining(reason)]);
    expect(await transactions()).toEqual(before);
  });

  test('a closed goal accepts no money and no other plan, but a closed portfolio can be started again', async () => {
    // A household with nothing but its plans is enough, since both calls must throw on the closed
    // goal before they need anything else.
    const household = {plans: [{code: 'child_mira', status: 'closed'}]} as Household;
    expect(() => checkPlan(household, 'child_mira')).toThrow('closed');
    expect(() => replan(household, 'child_mira', {goal_details: {}})).toThrow('closed');

    const {ask} = await enter('lead-1', now);
    const debt = async () =>
      (await ask('GET', '/main/advisory/v3/users/offerings')).body.user_offerings.find(
        ({code}: Row) => code === 'debt',
      );
    // The id is read before closing, because the old address for closing a plan takes the id and
    // not the code.
    const {plan_id} = await debt();
    await ask('PUT', `/legacy/api/plans/${plan_id}/close`);
    expect((await debt()).status).toBe('closed');
    // The cast is needed because the parameter's type follows from its defaults, which don't
    // mention offering.
    const {status} = await ask(
      'POST',
      '/main/advisory/v5/instructions',
      order({4203: 2000}, {offering: 'debt'} as object),
    );
    // An accepted order makes the closed portfolio active again, without a separate request to
    // reopen it.
    expect([status, (await debt()).status]).toEqual([200, 'active']);
  });

  test('a SIP can only be changed by its own investor', async () => {
    const {ask, transactions} = await enter('lead-1', now);
    const sip = (await transactions()).find((row: Row) => row.investor_id === 'member-anita');
    // Both requests are the same except for the investor they name, so the refusal depends on that
    // alone.
    const change = (investor_id: string) =>
      ask(
        'PUT',
        `/main/advisory/v2/instructions/${sip.instruction.uuid}`,
        order({4102: 2000}, {investor_id} as object),
      );
    expect((await change('member-rohan')).status).toBe(422);
    expect((await change('member-anita')).status).toBe(200);
  });

  // The amounts include the smallest order, values just around 5000 and one that isn't a multiple
  // of 100.
  test.each([1000, 1500, 2000, 5000, 5100, 5200, 7300, 12_345, 50_000])(
    'the suggested split of %i would be accepted as an order',
    async amount => {
      const {ask} = await enter('lead-1', now);
      const question = {investor_id: 'member-rohan', offering: 'ala_carte', recurring: true, amount};
      const {body} = await ask('POST', '/main/advisory/v3/investment-plans/funds-split', {
        funds_splits: [question],
      });
      const lines: SplitLine[] = body.data[0].funds_splits[0].funds_split;
      // Turns the suggested lines into amounts by fund, the form that order expects. A line
      // without a monthly part counts as zero.
      const amounts = Object.fromEntries(
        lines.map(line => [line.fund_scheme.id, line.fund_split.recurring ?? 0]),
      );
      // Orders go in steps of ₹100, so 12,345 is expected to be split as 12,300. Passing the total
      // explicitly makes the service refuse a split that adds up to something else.
      const total = amount - (amount % 100);
      expect((await ask('POST', '/main/advisory/v5/instructions', order(amounts, {total}))).status).toBe(200);
    },
  );

  test('an investor’s own percentages must add up to a hundred', async () => {
    const {ask} = await enter('lead-1', now);
    const save = async (equity: number, debt: number) => {
      const custom_allocation = Object.entries({equity, debt}).map(([asset_class_code, allocation]) => ({
        asset_class_code,
        allocation,
      }));
      const choice = {code: 'custom', investor_uuid: 'member-rohan', asset_allocation: {custom_allocation}};
      return (await ask('PUT', '/main/advisory/v2/asset-allocations/ala_carte', choice)).status;
    };
    // 90 and 80 make 170 and are refused. 120 and -20 do make 100, so that refusal shows that
    // single percentages have to be valid too. 60 and 40 are accepted.
    expect([await save(90, 80), await save(120, -20), await save(60, 40)]).toEqual([422, 422, 200]);
  });
});
