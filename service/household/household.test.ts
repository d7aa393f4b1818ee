/*
 * Drives the mounted API with in-process requests, as the app would, and checks that its answers
 * agree with one another. A visitor is opened by enter, which gathers cookie and token into the
 * headers that later calls share. The first test compares totals across read-only answers. The
 * other two walk through an order and a registration, where the order of the steps matters because
 * each leaves state on the server that the next one reads.
 */
import {Hono} from 'hono';
import {api} from '../api';
import {issue} from '../session';
import {type Visit, visit} from '../visitor';

const app = new Hono<Visit>().use(visit).route('/', api);

/** One visitor who is logged in to one account. */
async function enter(lead: string) {
  // The first request goes out without a cookie so that the answer sets one. Just the name=value
  // part before the first semicolon is sent back, since attributes such as the path don't belong
  // in a Cookie header.
  const first = await app.request('/service/calls');
  const Cookie = first.headers.get('Set-Cookie')?.split(';')[0] ?? '';
  const headers = {
    Cookie,
    Authorization: `Bearer ${issue('access_token', lead)}`,
    'Content-Type': 'application/json',
  };
  // Resolves for refusals too, so a test can check a 422 by its status. An answer with no text
  // gives an undefined body, where JSON.parse would throw.
  const ask = async (method: string, path: string, body?: object) => {
    const answer = await app.request(path, {method, headers, body: body && JSON.stringify(body)});
    const text = await answer.text();
    return {status: answer.status, body: text ? JSON.parse(text) : undefined};
  };
  const portfolio = async (queryType: string) =>
    (await ask('POST', '/main/portfolios/users/graph', {query: '', queryType})).body.data.user;
  return {ask, portfolio};
}

/**
 * Amounts are typed as text here, which is why they go through Number before being added or
 * compared.
 */
type Row = Record<string, string>;

/**
 * A row that lacks the field turns the sum into NaN, which fails the closeness checks, so a
 * renamed field can't pass for zero.
 */
const sum = (rows: Row[], field = 'current_value') =>
  rows.reduce((total, row) => total + Number(row[field]), 0);

test('every grouping, the chart and the withdrawal form come to the same rupees', async () => {
  const {ask, portfolio} = await enter('lead-1');
  const {investments} = (await portfolio('AGGREGATED')).financial;
  const {instrument_account_holdings: holdings} = (await portfolio('DETAILED')).financial.investments;
  const total = Number(investments.user.current_value);

  // A precision of 1 allows a difference of less than 0.05 rupees, which leaves room for rows that
  // were rounded one by one.
  expect(sum(holdings)).toBeCloseTo(total, 1);
  // Whatever is left beside user is taken for a list of rows that splits the same total. A new key
  // in the answer is therefore checked without being named here.
  const {user, ...groupings} = investments;
  // The name is compared along with the sum so that a failure shows which grouping is off.
  for (const [name, rows] of Object.entries<Row[]>(groupings))
    expect([name, sum(rows)]).toEqual([name, expect.closeTo(total, 1)]);
  // The loop passes over a grouping that is absent, so the count is what notices a lost one.
  expect(Object.keys(groupings)).toHaveLength(26);
  expect(sum([user.liquidity_v2], 'liquid') + sum([user.liquidity_v2], 'locked_in')).toBeCloseTo(total, 1);

  // Member and offering are the same as in the withdrawal form below; otherwise the two values
  // couldn't be compared with one row of member_offerings.
  const dimension = {managed_by: 'KOVANTRA', offering: 'ala_carte', product_group: 'MUTUAL_FUNDS'};
  const values = await ask('POST', '/main/portfolios/v2/dpv', {dimension, investor_id: 'member-rohan'});
  const form = await ask(
    'GET',
    '/main/oms/v5/transactions/withdraw?investor_id=member-rohan&offering=ala_carte',
  );
  const own = investments.member_offerings.find(
    (row: Row) => row.member_id === 'member-rohan' && row.offering === 'ala_carte',
  );
  // The last row of the series is the one that has to match today's value.
  expect(sum(values.body.data.slice(-1))).toBeCloseTo(Number(own.current_value), 1);
  expect(form.body.data.total_current_investments_value).toBeCloseTo(Number(own.current_value), 1);

  const years = (await ask('GET', '/main/portfolios/v1/fy_breakup')).body.data;
  // Opening value plus money in, less money out, plus returns must give the closing value, year by
  // year.
  for (const {opening_value, invested_amount, withdrawn_amount, returns, closing_value} of years)
    expect(opening_value + invested_amount - withdrawn_amount + returns).toBeCloseTo(closing_value, 1);
});

test('an investment counts once it is paid, and a withdrawal takes it out again', async () => {
  const {ask, portfolio} = await enter('lead-4');
  const member = 'member-vikram';
  // Asks anew at each call, so it shows the effect of the step just before it.
  const worth = async () => Number((await portfolio('AGGREGATED')).financial.investments.user.current_value);
  const pending = async () =>
    (await ask('GET', '/main/advisory/v5/transactions')).body.data.transactions.map((transaction: Row) => [
      transaction.transaction_type,
      transaction.total_amount,
      transaction.display_status,
    ]);

  // A single order with immediate payment is placed by invest as waiting for payment, hence no
  // worth until the outcome below.
  const order = await ask('POST', '/main/advisory/v5/instructions', {
    investor_id: member,
    offering: 'ala_carte',
    instruction: {
      installments: 1,
      start_date: new Date().toISOString(),
      payment_type: 'immediate',
      frequency: 'ONE_TIME',
      funds_splits: [{funds_split: [{fund_scheme: 4101, amount: 6000}]}],
    },
  });
  const id = order.body.data.transaction_id;
  expect(await pending()).toEqual([['Investment', 6000, 'Scheduled']]);
  expect(await worth()).toBe(0);
  // Read before the payment, to be compared once the money has arrived.
  const {version} = await portfolio('VERSION');

  await ask('POST', `/main/oms/v5.1/payments/initiate?transaction_id=${id}`, {
    payment_method_type: 'net_banking',
  });
  // The outcome names no transaction, so it relies on the payment initiated just before for the
  // same visitor.
  await ask('POST', '/invest/payment/outcome/success');
  expect(await pending()).toEqual([['Investment', 6000, 'In Progress']]);
  // A precision of -1 allows a difference of less than 5 rupees.
  expect(await worth()).toBeCloseTo(6000, -1);
  expect((await portfolio('VERSION')).version).toBeGreaterThan(version);
  const {user_offerings} = (await ask('GET', '/main/advisory/v3/users/offerings')).body;
  expect(user_offerings).toMatchObject([{code: 'ala_carte', status: 'active'}]);

  const form = await ask(
    'GET',
    `/main/oms/v5/transactions/withdraw?investor_id=${member}&offering=ala_carte`,
  );
  const [{folio_number, net_units_held}] = form.body.data.investments;
  // The txn_id has to accompany the code in the withdrawals below. One txn_id serves all three
  // attempts, so a refused one must not use it up.
  const {txn_id} = (await ask('POST', '/main/oms/v5/instructions/otp', {otp_scope: 'WITHDRAW_ORDER'})).body;
  const withdraw = (otp: number, value: number) =>
    ask('POST', '/main/oms/v5/transactions/withdraw', {
      investor_id: member,
      offering: 'ala_carte',
      recurring: '0',
      funds_split_withdraw: [{folio_number, fund_scheme_id: 4101, withdraw_by: 'Units', value}],
      otp,
      txn_id,
    });
  expect(await withdraw(111111, net_units_held)).toMatchObject({
    status: 422,
    body: {errors: [{description: 'Incorrect OTP'}]},
  });
  // Twice the units held is refused by redeemed even though the code is right.
  expect((await withdraw(123456, net_units_held * 2)).status).toBe(422);
  // Asking for exactly what is held sells the whole position, which brings the worth back to zero.
  expect((await withdraw(123456, net_units_held)).status).toBe(201);
  expect(await worth()).toBe(0);
});

test('a registration asks for what is missing, refuses a PAN of somebody else and ends activated', async () => {
  const {ask} = await enter('lead-2');
  const id = 'member-kabir';
  // Sends records under a context and picks out of the mixed list in the answer the kinds that the
  // checks need. A refusal has no data, so the lookups give undefined there.
  const save = async (context: string, ...data: object[]) => {
    const {status, body} = await ask('PUT', '/main/user-accounts/v1/registrations', {context, data});
    const find = (kind: string) => body.data?.find((record: Row) => record.kind === kind);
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
  // Both groups were filled in by the step before, so they remain as keys with nothing missing
  // under them.
  expect(birth.missing).toEqual([{fatca_details: []}, {professional_details: []}]);

  // Polling itself moves the registration on, so the number and order of these calls are part of
  // the test.
  const poll = () => save('Polling for registration status', {kind: 'member', id});
  expect((await poll()).account.registration_status).toBe('initiated');
  const account = {kind: 'bank_account', account_number: '50100123', ifsc_code: 'KNKB0000411'};
  // The account starts out with verified as null, and the next poll for the bank turns it to true.
  // The registration polls after that go through in_progress to activated.
  expect((await save('Add bank account details', {kind: 'member', id}, account)).bank.verified).toBeNull();
  expect((await save('Polling for bank verification status', {kind: 'member', id})).bank.verified).toBe(true);
  expect((await poll()).account.registration_status).toBe('in_progress');
  expect((await poll()).account.registration_status).toBe('activated');
});
