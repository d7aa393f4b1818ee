/*
 * Sends requests through the app in memory and checks a household's portfolio before and after
 * them. enter fixes a visitor, a login and a clock, and the helpers it returns share those
 * headers, so the writes of a test show up in its later reads. deposit, loan and tagged build
 * valid bodies in which a test replaces single values. The cases cover refused and accepted
 * writes, the sums of a loan, the totals of a large portfolio, and the trimming of answers to the
 * fields a query names.
 */
import {Hono} from 'hono';
import {getAggregatorQuery, getDetailedFinancesQuery} from '#/features/portfolio/wealth/graphQueries';
import {api} from '../api';
import {issue} from '../session';
import {type Visit, visit} from '../visitor';

const app = new Hono<Visit>().use(visit).route('/', api);
const queries = {AGGREGATED: getAggregatorQuery, DETAILED: getDetailedFinancesQuery};

type Row = Record<string, string>;

/** One visitor, logged in to one account. */
async function enter(lead: string) {
  // The cookie is drawn once for each call of enter, so the requests of one test belong to the
  // same visitor and those of other tests to another one.
  const headers = {
    Cookie: `visitor=${Math.random()}`,
    Authorization: `Bearer ${issue('access_token', lead)}`,
    'Content-Type': 'application/json',
  };
  const ask = (method: string, path: string, body?: object) =>
    app.request(path, {method, headers, body: body && JSON.stringify(body)});
  // Has to come first, since amounts depend on the day. On this date a loan from 2023-12-26 is
  // exactly 36 months old, which the loan test counts on.
  await ask('POST', '/service/clock', {now: '2026-12-26T06:00:00Z'});
  const graph = async (query: string, queryType = 'DETAILED') =>
    (await (await ask('POST', '/main/portfolios/users/graph', {query, queryType})).json()).data;
  const portfolio = async (queryType: keyof typeof queries = 'DETAILED') =>
    (await graph(queries[queryType](lead), queryType)).user;
  const statusOf = async (call: string, body?: object) => {
    const [method = '', path] = call.split(' ');
    return (await ask(method, `/main${path}`, body)).status;
  };
  return {graph, portfolio, statusOf};
}

const investor_id = 'member-rohan';
const term = {investor_id, start_date: '2023-12-26', interest_rate: '9'};
/**
 * Values in more come last and win, so deposit({interest_rate: '700'}) differs from a valid
 * deposit in its rate alone.
 */
const deposit = (more?: object) => ({
  fixed_deposit: {
    ...term,
    bank_id: 'malwa-bank',
    amount_invested: '5000',
    maturity_date: '2028-01-01',
    ...more,
  },
});
const loan = (more?: object) => ({
  data: {
    ...term,
    liability_type: 'HOME_LOAN',
    name: 'Malwa',
    principal: '5000000',
    end_date: '2043-12-26',
    ...more,
  },
});
const held = {
  investor_id,
  instrument_id: 'deposit-rohan-1',
  source: 'fixed_deposit.data_aggregator.fixed_deposit',
};
const tagged = (more?: object) => ({data: {items: [{...held, offering_code: 'debt', ...more}]}});

test('requests that name no record, somebody else’s, or invalid values are refused and change nothing', async () => {
  const {portfolio, statusOf} = await enter('lead-1');
  const before = await portfolio();
  const wrongDeposits = [
    {investor_id: ''},
    {amount_invested: ''},
    {bank_id: 'river-bank'},
    {interest_rate: '700'},
    {maturity_date: '2020-01-01'},
  ];
  // An instalment of 100 could not even cover the first month's interest on the loan, 5000000 × 9%
  // / 12 = 37500.
  const refused: [string, object?][] = [
    ...wrongDeposits.map((more): [string, object] => ['POST /portfolios/v1/fixed-deposit', deposit(more)]),
    ['PATCH /portfolios/v1/fixed-deposit', deposit()],
    ['PATCH /portfolios/v1/fixed-deposit/stock-meghna-foods', deposit()],
    ['PATCH /portfolios/v1/fixed-deposit/deposit-rohan-1', deposit({investor_id: 'member-anita'})],
    ['POST /portfolios/v1/liability', loan({emi: '100'})],
    ['POST /portfolios/v1/liability', loan({liability_type: ''})],
    ['DELETE /portfolios/v1/liability/undefined'],
    ...['liability', 'real-estate', 'government-scheme', 'other-scheme'].map((kind): [string] => [
      `DELETE /portfolios/v1/${kind}/deposit-rohan-1`,
    ]),
    ['DELETE /contracts/v1/insurance/external/deposit-rohan-1'],
    ['DELETE /portfolios/v1/holdings', tagged({kind: 'SoftDelete', investor_id: 'member-anita'})],
    ['PUT /portfolios/v2/holdings/tags', tagged({instrument_id: 'none'})],
    ['PUT /portfolios/v2/holdings/tags', tagged({offering_code: 'none'})],
    [
      'POST /oms/v5/investors/member-rohan/investments/reallocate',
      {investments: [{from: 'ala_carte', to: 'debt', folio_number: '1', fund_scheme_code: '4101'}]},
    ],
  ];
  // The call and body stand on both sides of the comparison so that a failure shows which request
  // was answered otherwise.
  for (const [call, body] of refused)
    expect([call, body, await statusOf(call, body)]).toEqual([call, body, 422]);
  expect(await portfolio()).toEqual(before);

  expect([
    await statusOf('POST /portfolios/v1/fixed-deposit', deposit()),
    await statusOf('PATCH /portfolios/v1/fixed-deposit/deposit-rohan-1', deposit()),
    await statusOf('PUT /portfolios/v2/holdings/tags', tagged()),
    await statusOf('DELETE /portfolios/v1/holdings', tagged({kind: 'SoftDelete'})),
  ]).toEqual([201, 200, 200, 200]);
  // Each accepted write raises the version by one, and before was read ahead of the refused calls,
  // so those must not have raised it.
  expect((await portfolio()).version).toBe(before.version + 4);
});

test('a loan shows what is still owed, and an update follows the value that was changed', async () => {
  const {portfolio, statusOf} = await enter('lead-1');
  const first = async () => (await portfolio()).financial.liabilities.liability_accounts[0];
  await statusOf('POST /portfolios/v1/liability', loan());
  const {record_id, emi_amount, outstanding_amount} = await first();
  // At 9% a year, or 0.75% a month, 5000000 over 240 months costs 44986 a month; after 36
  // instalments about 4692 thousand is left.
  expect([Number(emi_amount), Math.round(outstanding_amount / 1000)]).toEqual([44_986, 4692]);
  // The instalment sent equals the saved one and only the rate is new, so the instalment is worked
  // out again.
  await statusOf(`PATCH /portfolios/v1/liability/${record_id}`, loan({emi: '44986', interest_rate: '10'}));
  expect(await first()).toMatchObject({emi_amount: '48251.0000', interest_rate: '10'});
  // The same body now means something else: the saved values are 48251 and 10, so the instalment
  // is what changed, and the rate is worked back from it to 9.
  await statusOf(`PATCH /portfolios/v1/liability/${record_id}`, loan({emi: '44986', interest_rate: '10'}));
  expect(await first()).toMatchObject({emi_amount: '44986.0000', interest_rate: '9'});
});

test('the largest portfolio has holdings in every group, and its rows add up to its total', async () => {
  const {portfolio} = await enter('lead-9');
  const rows: Row[] = (await portfolio()).financial.investments.instrument_account_holdings;
  const {user, product_groups} = (await portfolio('AGGREGATED')).financial.investments;
  expect([rows.length, product_groups.length]).toEqual([2000, 15]);
  expect(rows.reduce((sum, row) => sum + Number(row.current_value), 0)).toBeCloseTo(
    Number(user.current_value),
    1,
  );
});

test('the graph answers what a query names, and of a record’s terms those of its kind', async () => {
  const {graph, statusOf} = await enter('lead-9');
  const {user} = await graph(`query {user(lead_id: "lead-9") {financial {
    investments {instrument_account_holdings {
      product annotations {__typename ... on NpsAnnotation {asset_allocation {cost_value}}}
    }}
    insurance {insurance_policies {
      annotations {... on InsurancePolicyAnnotation {... on LifeInsuranceAnnotation {premium_tenure}}}
    }}
  }}}`);
  const {investments, insurance, ...others} = user.financial;
  expect([Object.keys(user), others]).toEqual([['financial'], {}]);
  const rows: Row[] = investments.instrument_account_holdings;
  // The NSC row has a record of another kind than the fragment names, so only __typename is left;
  // a stock has no annotations, and null stays null.
  expect(['NPS_TIER_1', 'NSC', 'STOCKS'].map(name => rows.find(({product}) => product === name))).toEqual([
    {
      product: 'NPS_TIER_1',
      annotations: {
        __typename: 'NpsAnnotation',
        asset_allocation: [{cost_value: '600000'}, {cost_value: '300000'}],
      },
    },
    {product: 'NSC', annotations: {__typename: 'NSCAnnotation'}},
    {product: 'STOCKS', annotations: null},
  ]);
  // The outer fragment names a family and is entered for any policy, while the inner one must
  // equal the record's own __typename.
  expect(insurance.insurance_policies[0]).toEqual({annotations: {premium_tenure: expect.anything()}});
  // Without a query the text becomes 'undefined', which has no query block, and selected refuses
  // it.
  expect(await statusOf('POST /portfolios/users/graph', {queryType: 'DETAILED'})).toBe(422);
});
