import {Hono} from 'hono';
import {api} from '../api';
import {issue} from '../session';
import {type Visit, visit} from '../visitor';

const app = new Hono<Visit>().use(visit).route('/', api);

const NOW = '2026-12-26T06:00:00Z';
const LATER = '2027-01-05T06:00:00Z';
const LEADS = {
  rohan: 'lead-1',
  vikram: 'lead-4',
  meera: 'lead-6a',
  gopal: 'lead-6b',
  arjun: 'lead-8',
  divya: 'lead-8',
};
const PAGE = 'http://localhost/invest/payment/app_status';
const MANDATE_PAGE = 'http://localhost/invest/pg/mandate_registration/mandate_confirmation_app';
const NET_BANKING = {payment_method_type: 'net_banking', callback_url: PAGE};
const UPI = {payment_method_type: 'upi', callback_url: PAGE};
const SCHEDULED = {payment_type: 'automatic', start_date: LATER};
const SIP = {...SCHEDULED, frequency: 'MONTHLY', installments: 24};

async function investor(name: keyof typeof LEADS) {
  const investor_id = `member-${name}`;
  const Cookie = (await app.request('/service/calls')).headers.get('Set-Cookie')?.split(';')[0] ?? '';
  const headers = {
    Cookie,
    Authorization: `Bearer ${issue('access_token', LEADS[name])}`,
    'Content-Type': 'application/json',
  };
  const ask = async (method: string, path: string, body?: object) => {
    const answer = await app.request(path, {method, headers, body: body && JSON.stringify(body)});
    const text = await answer.text();
    return {status: answer.status, body: text ? JSON.parse(text) : undefined};
  };
  await ask('POST', '/service/clock', {now: NOW});

  const request = (terms: object = {}, amount = 10_000) => ({
    investor_id,
    offering: 'debt',
    offering_template_code: 'debt',
    instruction: {
      installments: 1,
      start_date: NOW,
      payment_type: 'immediate',
      frequency: 'ONE_TIME',
      funds_splits: [{amount, funds_split: [{fund_scheme: 4203, amount}]}],
      ...terms,
    },
  });
  const order = (terms?: object, amount?: number) =>
    ask('POST', '/main/advisory/v5/instructions', request(terms, amount));
  const pay = (id: string, body: object, version = 'v5.1') =>
    ask('POST', `/main/oms/${version}/payments/initiate?transaction_id=${id}`, body);
  return {
    ask,
    request,
    order,
    pay,
    investor_id,
    ordered: async (terms?: object): Promise<string> => (await order(terms)).body.data.transaction_id,
    mandates: `/main/oms/v5/investors/${investor_id}/pg/mandate-registrations`,
    async password(otp = 123456) {
      const value = `900000000${LEADS[name][5]}`;
      const asked = {otp_scope: 'invest_otp_with_nominee', otp_channel: 'phone_number'};
      const {txn_id} = (await ask('POST', '/main/oms/v5/instructions/otp', {...asked, value})).body;
      return {investment_otp: {...asked, otp, txn_id, contact_detail: value}};
    },
    transactions: async () => (await ask('GET', '/main/advisory/v5/transactions')).body.data.transactions,
  };
}
type Investor = Awaited<ReturnType<typeof investor>>;
type Case = [
  what: string,
  who: keyof typeof LEADS,
  reason: string,
  call: (one: Investor) => ReturnType<Investor['ask']>,
];

const upgrade = (max_amount: number) => (one: Investor) =>
  one.ask('POST', `${one.mandates.replace('v5', 'v1')}/e-mandate-upgrade`, {
    max_amount,
    callback_url: MANDATE_PAGE,
  });

test.each<Case>([
  ['an order without the password that was announced', 'meera', 'OTP', one => one.order()],
  ['an order with a wrong password', 'meera', 'OTP', async one => one.order(await one.password(111111))],
  [
    'a change with a wrong password',
    'meera',
    'OTP',
    async one => {
      const {uuid} = (await one.transactions()).at(-1).instruction;
      return one.ask(
        'PUT',
        `/main/advisory/v2/instructions/${uuid}`,
        one.request({...SIP, ...(await one.password(111111))}),
      );
    },
  ],
  [
    'a second change of the same SIP',
    'rohan',
    'already',
    async one => {
      const {uuid} = (await one.transactions()).at(-1).instruction;
      const change = () => one.ask('PUT', `/main/advisory/v2/instructions/${uuid}`, one.request(SIP));
      await change();
      return change();
    },
  ],
  [
    'a change of what is debited today',
    'rohan',
    'already',
    async one => {
      const id = await one.ordered(SCHEDULED);
      const {uuid} = (await one.transactions()).find((listed: {id: string}) => listed.id === id).instruction;
      await setClock(one, LATER);
      const terms = {...SCHEDULED, start_date: '2027-01-12T06:00:00Z'};
      return one.ask('PUT', `/main/advisory/v2/instructions/${uuid}`, one.request(terms));
    },
  ],
  ['a scheduled order on NSE without its password', 'arjun', 'OTP', one => one.order(SCHEDULED)],
  [
    'net banking for an order on NSE that had no password',
    'arjun',
    'Confirm',
    async one => one.pay(await one.ordered(), NET_BANKING),
  ],
  [
    'the form’s own spelling of the payment type',
    'rohan',
    'payment type',
    one => one.order({payment_type: 'IMMEDIATE'}),
  ],
  ['an unknown frequency', 'rohan', 'frequency', one => one.order({...SIP, frequency: 'monthly'})],
  [
    'a step-up in per cent',
    'rohan',
    'step-up',
    one => one.order({...SIP, annual_investment_increment_rate: 10}),
  ],
  ['a SIP without a mandate', 'vikram', 'mandate', one => one.order(SIP)],
  ['a SIP above the mandate', 'rohan', 'mandate', one => one.order(SIP, 200_000)],
  ['a payment without a way to pay', 'rohan', 'way to pay', async one => one.pay(await one.ordered(), {})],
  [
    'a payment without a page to return to',
    'rohan',
    'page',
    async one => one.pay(await one.ordered(), {...UPI, callback_url: ''}),
  ],
  [
    'a payment of another amount',
    'rohan',
    'amount',
    async one => one.pay(await one.ordered(), {...UPI, investmentAmount: 1}),
  ],
  [
    'a way to pay that is switched off',
    'divya',
    'way to pay',
    async one => one.pay(await one.ordered(await one.password()), UPI),
  ],
  [
    'a UPI request in the gateway’s version',
    'gopal',
    'version',
    async one => one.pay(await one.ordered(), UPI),
  ],
  [
    'a UPI request to an unknown id',
    'gopal',
    'UPI ID',
    async one => one.pay(await one.ordered(), {...UPI, investor_vpa_uuid: ''}, 'v5'),
  ],
  [
    'paying by hand what the mandate pays',
    'rohan',
    'mandate',
    async one => one.pay(await one.ordered(SCHEDULED), UPI),
  ],
  [
    'a second start',
    'rohan',
    'begun',
    async one => {
      const id = await one.ordered();
      await one.pay(id, NET_BANKING);
      return one.pay(id, NET_BANKING);
    },
  ],
  [
    'a start for what is paid',
    'rohan',
    'paid',
    async one => {
      const id = await one.ordered();
      await one.pay(id, NET_BANKING);
      await one.ask('POST', `/invest/payment/outcome/${id}/success`);
      return one.pay(id, NET_BANKING);
    },
  ],
  ['a second mandate', 'rohan', 'registered', one => one.ask('POST', one.mandates, {type: 'e_mandate'})],
  [
    'Autopay in the bank mandate’s version',
    'vikram',
    'version',
    one => one.ask('POST', one.mandates, {type: 'upi'}),
  ],
  ['an upgrade without a mandate', 'vikram', 'upgraded', upgrade(1_000_000)],
  ['an upgrade to a lower limit', 'rohan', 'higher', upgrade(5)],
  ['an upgrade during another', 'arjun', 'upgraded', upgrade(1_000_000)],
])('%s is refused', async (_, who, reason, call) => {
  expect(await call(await investor(who))).toMatchObject({
    status: 422,
    body: {errors: [{description: expect.stringContaining(reason)}]},
  });
});

test('a UPI request that was never sent has no status', async () => {
  const one = await investor('gopal');
  for (const id of ['undefined', await one.ordered()])
    expect((await one.ask('GET', `/middleware/api/payments/upi/${id}`)).status).toBe(404);
});

test('a UPI id is kept only once it is verified', async () => {
  const {ask, investor_id} = await investor('gopal');
  for (const payer_address of ['good@konkan', 'wrong@konkan']) {
    const {status_link} = (await ask('POST', '/main/oms/v5/vpas', {investor_id, payer_address})).body.data;
    await ask('GET', `/middleware${status_link}`);
    await ask('GET', `/middleware${status_link}`);
  }
  const {data} = (await ask('GET', `/main/oms/v5/payments/details?investor_id=${investor_id}`)).body;
  expect(data.payment_method_details[0].approved_accounts).toMatchObject([
    {account: 'good@konkan'},
    {account: 'gopal@konkan'},
  ]);
});

test('a SIP without a mandate is accepted after a failed registration, but not during one', async () => {
  const one = await investor('vikram');
  const {id} = (await one.ask('POST', one.mandates, {type: 'e_mandate'})).body;
  expect((await one.order(SIP)).status).toBe(422);
  await one.ask('POST', `/invest/pg/mandate_registration/outcome/${id}/failure`);
  expect((await one.order(SIP)).status).toBe(200);
});

test('a single debit above the limit is split in two', async () => {
  const one = await investor('rohan');
  const {transaction_id} = (await one.order(SCHEDULED, 500_000)).body.data;
  const parts = (await one.transactions()).filter(
    ({instruction}: {instruction: {stagger_info?: object}}) => instruction.stagger_info,
  );
  expect(parts).toMatchObject([
    {id: transaction_id, amount: 100_000, instruction: {stagger_info: {type: 'PARENT'}}},
    {amount: 400_000, instruction: {stagger_info: {type: 'CHILD'}}},
  ]);
});

test('a changed SIP keeps its remaining months and the date of its yearly step-up', async () => {
  const one = await investor('rohan');
  await one.order({...SIP, annual_investment_increment_rate: 0.1});
  await one.ask('POST', '/service/clock', {now: '2027-03-20T06:00:00Z'});
  const sip = async () =>
    (await one.transactions()).findLast(({offering}: {offering: string}) => offering === 'debt');
  const {id, on, instruction} = await sip();
  const form = (await one.ask('GET', `/main/oms/v5/transactions/${id}/edit?investor_id=member-rohan`)).body
    .data;
  expect([on, form.last_transaction_date, form.default_recurring_months]).toEqual([
    '2027-04-04T18:30:00Z',
    on,
    21,
  ]);
  const terms = {...SIP, start_date: '2027-04-12T00:00:00+05:30', annual_investment_increment_rate: 0.1};
  await one.ask(
    'PUT',
    `/main/advisory/v2/instructions/${instruction.uuid}`,
    one.request({...terms, retain_stepup_date: true}),
  );
  expect([instruction, (await sip()).instruction].map(one => one.next_sip_increment_date)).toEqual([
    '2028-01-05',
    '2028-01-12',
  ]);
});

test('cancelling the first payment of a SIP also cancels the SIP that has replaced it', async () => {
  const one = await investor('rohan');
  const first = {...SIP, payment_type: 'immediate', start_date: NOW, sip_start_date: '2027-02-03T18:30:00Z'};
  const transaction_id = await one.ordered(first);
  const own = async () =>
    (await one.transactions()).filter(({amount}: {amount: number}) => Number(amount) === 12_300);
  const {instruction: paid} = (await one.transactions()).find(({id}: {id: string}) => id === transaction_id);
  const {instruction: sip} = (await one.transactions()).at(-1);
  await one.ask('PUT', `/main/advisory/v2/instructions/${sip.uuid}`, one.request(SIP, 12_300));
  expect(await own()).toHaveLength(1);
  await one.ask('PUT', `/main/advisory/v2/instructions/${paid.uuid}/cancel`, {
    cancel_all: true,
    transaction_id,
    investor_id: 'member-rohan',
  });
  expect(await own()).toEqual([]);
});

const setClock = (one: Investor, now: string) => one.ask('POST', '/service/clock', {now});
const toDos = async (one: Investor): Promise<string[]> =>
  (await one.ask('POST', '/main/user-accounts/v2/action-items', {})).body.data.actions.map(
    ({title}: {title: string}) => title,
  );
const done = async (one: Investor): Promise<string[]> =>
  (await one.ask('GET', '/main/oms/v2/exports/investment-history')).body.data.map(
    ({on, display_status}: Record<string, string>) => `${on?.slice(0, 10)} ${display_status}`,
  );

test('a SIP without a mandate isn’t debited, and a to-do asks for a mandate until there is one', async () => {
  const one = await investor('vikram');
  const first = {...SIP, payment_type: 'immediate', start_date: NOW, sip_start_date: '2027-02-03T18:30:00Z'};
  const id = await one.ordered(first);
  await one.pay(id, NET_BANKING);
  await one.ask('POST', `/invest/payment/outcome/${id}/success`);
  expect(await toDos(one)).toContain('Set up a mandate');
  expect((await one.transactions()).at(-1)).toMatchObject({display_status: 'Scheduled', can_skip: true});

  await setClock(one, '2027-02-20T06:00:00Z');
  expect(await done(one)).toEqual(['2027-02-03 Error', '2026-12-25 Successful']);
  const mandate = (await one.ask('POST', one.mandates, {type: 'e_mandate'})).body;
  await one.ask('POST', `/invest/pg/mandate_registration/outcome/${mandate.id}/success`);
  expect(await toDos(one)).not.toContain('Set up a mandate');
  // The missed instalment can now be retried.
  expect((await one.transactions())[0]).toMatchObject({display_status: 'Funding Error', amount: 10_000});
  await setClock(one, '2027-03-20T06:00:00Z');
  expect(await done(one)).toEqual(['2027-03-03 Successful', '2027-02-03 Error', '2026-12-25 Successful']);
});

test('a mandate ends when its bank account is replaced', async () => {
  const one = await investor('rohan');
  const bank = {kind: 'bank_account', account_number: '123456789012', bank_account_type: 'savings'};
  const folios = [{amc_code: 'L', folio_number: '1'}];
  const item = {...bank, ifsc_code: 'KNKB0000411'};
  const data = {member_id: one.investor_id, nft_type: 'bank_account', folios, item};
  expect((await one.ask('POST', '/main/user-accounts/v1/nfts', {data})).status).toBe(200);
  expect(await toDos(one)).not.toContain('Set up a mandate');
  await setClock(one, '2026-12-26T06:06:00Z');
  expect(await toDos(one)).toContain('Set up a mandate');
  expect(await one.order(SIP)).toMatchObject({status: 422});
  await setClock(one, '2027-01-20T06:00:00Z');
  // Only Rohan’s instalments fail: Anita’s bank still pays hers.
  expect((await done(one)).slice(0, 4)).toEqual([
    '2027-01-14 Error',
    '2027-01-09 Error',
    '2027-01-06 Successful',
    '2027-01-04 Error',
  ]);
});

test('an order that nobody pays for lapses after three days', async () => {
  const one = await investor('rohan');
  const id = await one.ordered();
  const isOpen = async () => (await one.transactions()).some((open: {id: string}) => open.id === id);
  await setClock(one, '2026-12-29T06:00:00Z');
  expect(await isOpen()).toBe(true);
  await setClock(one, '2026-12-30T06:00:00Z');
  expect([await isOpen(), (await done(one))[0]]).toEqual([false, '2026-12-25 Error']);
  expect(await one.pay(id, NET_BANKING)).toMatchObject({status: 422});
});
