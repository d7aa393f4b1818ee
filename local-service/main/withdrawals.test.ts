import {Hono} from 'hono';
import {api} from '../api';
import {funds} from '../household/funds';
import {issue} from '../session';
import {type Visit, visit} from '../visitor';

const app = new Hono<Visit>().use(visit).route('/', api);

const investor_id = 'member-rohan';
const MOBILE = '9000000001';

type Holding = {
  fund_scheme_id: number;
  folio_number: string;
  net_current_value: number;
  current_value: string;
};

async function enter() {
  const Cookie = (await app.request('/service/calls')).headers.get('Set-Cookie')?.split(';')[0] ?? '';
  const headers = {
    Cookie,
    Authorization: `Bearer ${issue('access_token', 'lead-1')}`,
    'Content-Type': 'application/json',
  };
  async function ask(path: string, body?: object) {
    const answer = await app.request(path, {
      method: body ? 'POST' : 'GET',
      headers,
      body: body && JSON.stringify(body),
    });
    const text = await answer.text();
    return {status: answer.status, ...(text && JSON.parse(text))};
  }
  const oms = (path: string, body?: object) => ask(`/main/oms/v5/${path}`, body);
  await ask('/service/clock', {now: '2026-12-26T06:00:00Z'});

  const holdings = async (plan: string): Promise<Holding[]> =>
    (await oms(`transactions/withdraw?investor_id=${investor_id}&offering=${plan}`)).data.investments;
  async function password(otp_scope: string) {
    const {txn_id} = await oms('instructions/otp', {otp_scope, value: MOBILE});
    return {txn_id, otp: 123456, otp_scope, contact_detail: MOBILE};
  }
  const {folio_number} = (await holdings('ala_carte')).find(one => one.fund_scheme_id === 4101) as Holding;
  const line = {folio_number, fund_scheme_id: 4101, withdraw_by: 'Amount', value: 5000};
  const withdraw = async (changes: object = {}) =>
    oms('transactions/withdraw', {
      investor_id,
      offering: 'ala_carte',
      recurring: '0',
      funds_split_withdraw: [line],
      ...(await password('WITHDRAW_ORDER')),
      ...changes,
    });
  const move = async (pair: object, schedule: object = {}) =>
    oms('transactions/switch', {
      investor_id,
      offering: {code: 'ala_carte'},
      instruction: {
        frequency: 'ONE_TIME',
        installments: 1,
        start_date: null,
        switch_funds: [{folio_number, from: 4101, to: 4102, switch_by: 'AMOUNT', value: 5000, ...pair}],
        ...schedule,
      },
      ...(await password('SWITCH_ORDER')),
    });
  return {ask, oms, holdings, password, line, withdraw, move};
}

type Investor = Awaited<ReturnType<typeof enter>>;

const byLine =
  (changes: object) =>
  ({withdraw, line}: Investor) =>
    withdraw({funds_split_withdraw: [{...line, ...changes}]});
const houseOf = (id: number) => funds.find(fund => fund.id === id)?.house;
const sibling = funds.find(fund => fund.house === houseOf(4101) && fund.id !== 4101)?.id;
const stranger = funds.find(fund => fund.house !== houseOf(4101))?.id;

test.each<[string, (investor: Investor) => ReturnType<Investor['ask']>, RegExp]>([
  ['one holding twice', ({withdraw, line}) => withdraw({funds_split_withdraw: [line, line]}), /twice/],
  ['an unknown way to withdraw', byLine({withdraw_by: 'amt', value: 100}), /amount or units/],
  ['one rupee', byLine({value: 1}), /least/],
  ['a crumb of a unit', byLine({withdraw_by: 'Units', value: 0.01}), /least/],
  ['more than is held', byLine({value: 9e7}), /more than/],
  ['a holding of another plan', ({withdraw}) => withdraw({offering: 'elss'}), /No such holding/],
  ['a start in the past', ({withdraw}) => withdraw({start_date: '2024-03-01T00:00:00Z'}), /passed/],
  ['a plan without a start', ({withdraw}) => withdraw({recurring: '1', frequency: 'MONTHLY'}), /valid date/],
  ['a password that omits its scope', ({withdraw}) => withdraw({otp_scope: undefined}), /Incorrect OTP/],
  [
    'a password that omits its contact',
    ({withdraw}) => withdraw({contact_detail: undefined}),
    /Incorrect OTP/,
  ],
  [
    'an investment’s password',
    async ({withdraw, password}) => withdraw(await password('invest_otp_with_nominee')),
    /Incorrect OTP/,
  ],
  ['a password for nothing', ({oms}) => oms('instructions/otp', {}), /what the OTP is for/],
  [
    'a password to a stranger',
    ({oms}) => oms('instructions/otp', {otp_scope: 'WITHDRAW_ORDER', value: '9876543210'}),
    /not registered/,
  ],
  ['a switch to another fund house', ({move}) => move({to: stranger}), /same fund house/],
  ['a switch into the same fund', ({move}) => move({to: 4101}), /another fund/],
  ['a switch without a target', ({move}) => move({to: undefined}), /switch to/],
  ['an unknown way to switch', ({move}) => move({to: sibling, switch_by: 'SOME'}), /amount or units/],
  ['less than the target takes', ({move}) => move({to: sibling, value: 400}), /at least/],
  ['a daily transfer', ({move}) => move({to: sibling}, {frequency: 'DAILY'}), /frequency/],
])('%s is refused, and nothing is sold', async (_, order, reason) => {
  const investor = await enter();
  const before = await investor.holdings('ala_carte');
  expect(await order(investor)).toMatchObject({
    status: 422,
    errors: [{description: expect.stringMatching(reason)}],
  });
  expect(await investor.holdings('ala_carte')).toEqual(before);
});

test('a password stays valid after a refusal, but confirms only one order', async () => {
  const {withdraw, password} = await enter();
  const one = await password('WITHDRAW_ORDER');
  expect((await withdraw({...one, offering: 'elss'})).status).toBe(422);
  expect((await withdraw(one)).status).toBe(200);
  expect((await withdraw(one)).status).toBe(422);
});

test.each(['ALL', 'Long Term'])(
  '"%s" of a tax-saving fund sells only the units that aren’t locked',
  async withdraw_by => {
    const {holdings, withdraw} = await enter();
    const [held] = (await holdings('elss')) as [Holding];
    const locked = Number(held.current_value) - held.net_current_value;
    expect(Math.min(locked, held.net_current_value)).toBeGreaterThan(10_000);
    const funds_split_withdraw = [{...held, withdraw_by, value: held.net_current_value}];
    expect((await withdraw({offering: 'elss', funds_split_withdraw})).status).toBe(200);
    const [left] = (await holdings('elss')) as [Holding];
    expect([left.net_current_value, Number(left.current_value)]).toEqual([0, expect.closeTo(locked, 0)]);
  },
);

test.each([500, 60_000])('the withdrawal recommended for %d is accepted unchanged', async amount => {
  const {ask, withdraw} = await enter();
  const {data} = await ask(
    `/main/oms/v6/transactions/recommend-withdraw?investor_id=${investor_id}&offering=ala_carte&amount=${amount}`,
  );
  // "Long Term" would be wrong here: as soon as the amount is customised, it means all long-term units.
  expect(data.withdraw_splits).toMatchObject([{withdraw_by: 'Units'}]);
  expect((await withdraw({funds_split_withdraw: data.withdraw_splits})).status).toBe(200);
});

test('a weekly transfer ends after the given number of weeks', async () => {
  const {ask, move} = await enter();
  const {data} = await move(
    {to: sibling},
    {frequency: 'WEEKLY', installments: 8, start_date: '2027-01-04T18:30:00Z'},
  );
  const placed = await ask(
    `/main/advisory/v5/transactions/${data.transaction_id}?investor_id=${investor_id}`,
  );
  expect(JSON.stringify(placed)).toMatch(/"frequency":"WEEKLY".*"end_date":"2027-02-22T18:30/);
});
