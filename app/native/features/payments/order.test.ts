/*
 * Drives createInstruction and the calls around it against a local service and the app's store.
 * The helpers log a member in, begin a run and choose a way to pay; a test then scripts the
 * service's next answers and presses once or more. The numbers of lists, orders and payments that
 * reached the service show whether anything was sent twice, and the store shows where the wizard
 * stands. A scripted answer serves one call, and several for one path are used in the order they
 * were set.
 */
import {fetchAllTransactions} from '#/features/transactions/api';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {events} from '#/platform/recorder';
import {setHttpGlobalOptions} from '#/services/client';
import {AppConfig} from '#/services/config';
import {handleError} from '#/services/errorReporting';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {networkLog} from '#/services/networkLog';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {createInstruction} from './order';
import {callFundStatus, callInstructionsOtp, callNomineeInstructionsOtp, otpActions} from './otpSlice';
import {callPaymentDetails, paymentActions} from './paymentSlice';
import {findUpiRequest} from './upi/requests';
import {upiPaymentActions} from './upi/slice';
import {verifyUpiId} from './upi/verification';

// Only development builds keep a log of their calls.
jest.mock('#/services/config', () => ({...jest.requireActual('#/services/config'), IS_PRODUCTION: false}));

const service = localService();
const ORDERS = '/main/advisory/v5/instructions';
const now = new Date().toISOString();
/**
 * 24 × 60 × 60 × 1000 = 86_400_000 ms, so a run with this date belongs to another day.
 */
const tomorrow = new Date(Date.now() + 86_400_000).toISOString();
/**
 * Plays a wizard that is still open. createInstruction asks this guard before it goes on to the
 * payment; `() => false` plays one that was left.
 */
const always = () => true;

/**
 * Starts a new run in the store. Amount, day and kind can be changed because a lost order only
 * holds back a run that agrees with it in these.
 */
function beginRun(amount = 10_000, today = now, instructionType = 'onetime') {
  const fundSplits = [{start_date: now, end_date: now, amount, funds_split: [{fund_scheme: 4203, amount}]}];
  const form = {
    amount,
    paymentType: 'IMMEDIATE',
    instructionType,
    offeringCode: 'debt',
    today,
    secondSipDate: tomorrow,
    fundSplits,
  };
  dispatch(paymentActions.initPaymentState({data: form}));
}

/**
 * The returned object has neither a transactionId nor isModifyFlow, so createInstruction treats it
 * as a new order, neither Pay Now nor a change to an earlier one.
 */
async function choosePayment(investorId: string, paymentMethod: string) {
  beginRun();
  await dispatch(callPaymentDetails({currentInvestorId: investorId}));
  dispatch(paymentActions.updatePaymentType({paymentMethod, paymentType: 'IMMEDIATE'}));
  return {investorId};
}

async function prepare(lead: string, investorId: string, paymentMethod: string) {
  await service.enter(lead);
  return choosePayment(investorId, paymentMethod);
}

/**
 * Orders come first and payments second: [1, 0] is one order sent and no payment begun.
 */
const counts = async () => [
  (await service.calls('/instructions')).length,
  (await service.calls('/payments/initiate')).length,
];
const rohan = () => prepare('lead-1', 'member-rohan', 'net_banking');
const gopal = () => prepare('lead-6b', 'member-gopal', 'upi');

test.each([
  ['is lost', {drop: true}],
  ['is empty', {body: {data: {}}}],
  ['is an error', {status: 500}],
])('an order whose answer %s is not sent again, not paid and not called placed', async (_, answer) => {
  const order = await rohan();
  // An empty `data` arrives with a good status but names no transaction, so it has to count as a
  // failure like the other two.
  await service.setAnswer({path: ORDERS, ...answer});
  expect(await createInstruction(order, always)).toBeUndefined();
  expect(await counts()).toEqual([1, 0]);
  expect(getState().payment).toMatchObject({isLoading: false, step: 'PAYMENT_MODES', transactionId: null});
});

describe('an order that got no answer', () => {
  const LIST = '/main/advisory/v5/transactions';
  // Lists come first and orders second: [2, 1] means the list was fetched once more and no second
  // order was sent.
  const asked = async () => [(await service.calls('/v5/transactions')).length, (await counts())[0]];

  // The lost order as the list would show it. The member's id and the amount are written
  // differently from the app's own `member-rohan` and 10_000, and the search has to match them all
  // the same.
  const own = {
    id: 'new',
    investor_id: 'MEMBERROHAN',
    offering: 'debt',
    transaction_type: 'Investment',
    total_amount: '10000.0',
  };

  /** Ends with a new run of the same investment, and the numbers of lists and orders so far. */
  async function loseAnswer(answer: object = {drop: true}) {
    const order = await rohan();
    // Fetched before the order, so that transactions known by then can be told from one that
    // appears later.
    await dispatch(getTransactions({}));
    await service.setAnswer({path: ORDERS, ...answer});
    await createInstruction(order, always);
    expect(await asked()).toEqual([1, 1]);
    // Begins a new run without logging in again: the payment state starts afresh, while the memory
    // of the lost order has to outlast it.
    return choosePayment(order.investorId, 'net_banking');
  }

  test('isn’t placed again, but whoever orders once more gets a second one', async () => {
    const order = await loseAnswer();
    // Only the answer was dropped; the service did carry out the order, so the fresh list contains
    // it and nothing is sent.
    expect(await createInstruction(order, always)).toEqual({
      is: 'placed',
      refusal: "Your last order was placed after all. This one wasn't sent.",
    });
    expect(await asked()).toEqual([2, 1]);
    // The investor has now been told about the lost order, so it no longer holds anything back.
    // This press places a second order and goes on to its payment.
    expect(await createInstruction(order, always)).toBeUndefined();
    expect(await asked()).toEqual([2, 2]);
    expect(getState().payment).toMatchObject({step: 'NATIVE_PAYMENT_GATEWAY_WEBVIEW'});
  });

  test('isn’t placed again either while the answer may still come', async () => {
    const order = await rohan();
    await dispatch(getTransactions({}));
    // The service is still at work on it.
    await service.setAnswer({path: LIST, body: {data: {transactions: []}}});
    // Not awaited, so the order is still under way when the next press comes. The empty list can't
    // settle the matter, and that press has to wait for this answer.
    const left = createInstruction(order, () => false);
    expect(await createInstruction(order, always)).toMatchObject({is: 'placed', refusal: expect.any(String)});
    expect(await left).toEqual({is: 'placed'});
    expect(await asked()).toEqual([2, 1]);
  });

  test('is looked for at each press until it is found or another one stands', async () => {
    const order = await loseAnswer();
    const press = (isCurrent = always) => createInstruction(order, isCurrent);
    await service.setAnswer({path: LIST, status: 500});
    // Without a list nobody can tell whether the first order stands, so nothing is sent and the
    // investor learns why. The loader must be down again for the next press.
    expect(await press()).toEqual({is: 'unsent', refusal: expect.stringMatching(/^We couldn’t check/)});
    expect(getState().payment.isLoading).toBe(false);
    // The wizard was left meanwhile.
    expect(await press(() => false)).toEqual({is: 'unsent'});
    // One list before the order and one for each of the two presses make three; the lost order is
    // still the only one.
    expect(await asked()).toEqual([3, 1]);

    // A list from a moment before the order, and a refusal, which says nothing about the first try.
    await service.setAnswer({path: LIST, body: {data: {transactions: []}}});
    await service.setAnswer({path: ORDERS, status: 422});
    // The list is empty, so the order is sent, and the service refuses it with 422. That must not
    // wipe out the memory of the first try.
    expect(await press()).toMatchObject({is: 'refused'});
    expect(await press()).toMatchObject({is: 'placed'});
    // Two more presses bring the lists from 3 to 5. The orders are the lost one and the refused
    // one; the last press found the lost one and sent none.
    expect(await asked()).toEqual([5, 2]);
  });

  test('is waited for no longer than half a minute: on a dead line no answer ever comes', async () => {
    const order = await rohan();
    await dispatch(getTransactions({}));
    // Kept because the mock below needs the real timer; calling setTimeout there would call the
    // mock itself.
    const wait = setTimeout;
    const hurried = jest.spyOn(globalThis, 'setTimeout');
    // Cuts only the timer of exactly 30_000 ms down to 0, so the half minute passes at once while
    // other timers keep their time.
    hurried.mockImplementation(((work: () => void, time = 0) =>
      wait(work, time === 30_000 ? 0 : time)) as typeof setTimeout);
    // One second is longer than the shortened wait, so the second press gives up on this answer
    // and sends an order of its own.
    await service.setAnswer({path: ORDERS, delay: 1000});
    await service.setAnswer({path: LIST, body: {data: {transactions: []}}});
    const left = createInstruction(order, () => false);
    // The first order must have reached the service before the second press, or there would be
    // nothing to wait for.
    await until(async () => (await counts())[0]);
    expect(await createInstruction(order, always)).toBeUndefined();
    expect(await asked()).toEqual([2, 2]);
    // The real timer is put back first, then the slow order is awaited so that its answer can't
    // reach into the next test.
    hurried.mockRestore();
    await left;
  });

  // `lists` tells whether the press looked for the lost order: 1 is just the list from loseAnswer,
  // 2 means it looked again. After a 500 the order may stand, so it looks; a 422 is a clear answer
  // and leaves nothing to look for. In each row a second order goes out.
  test.each<[string, object, () => unknown, lists: number]>([
    ['that was never carried out is placed', {status: 500}, () => {}, 2],
    ['that was refused is placed', {status: 422}, () => {}, 1],
    ['doesn’t hold back one of another amount', {drop: true}, () => beginRun(12_000), 1],
    ['doesn’t hold back one of another day', {drop: true}, () => beginRun(10_000, tomorrow), 1],
    ['is forgotten when somebody else logs in', {drop: true}, () => gopal().then(rohan), 1],
  ])('%s', async (_, answer, change, lists) => {
    const order = await loseAnswer(answer);
    // Some of the changes return nothing and one returns a promise; await takes both. The last one
    // logs another member in and then the first one again.
    await change();
    await createInstruction(order, always);
    expect(await asked()).toEqual([lists, 2]);
  });

  // A share of a split order. In the row with two of them, 7000 + 3000 = 10_000, so the shares
  // have to be added up; neither matches the amount alone.
  const part = {...own, instruction_type_code: 'one_time'};
  test.each([
    ['an amount written as a text', true, [own]],
    [
      'two parts, split at the mandate’s limit',
      true,
      [
        {...part, total_amount: 7000, instruction: {uuid: 'a', stagger_info: {type: 'PARENT'}}},
        {...part, total_amount: 3000, instruction: {uuid: 'b', stagger_info: {type: 'CHILD'}}},
      ],
    ],
    ['the next instalment of an earlier SIP', false, [{...own, instruction: {uuid: 'earlier'}}]],
    ['a withdrawal', false, [{...own, transaction_type: 'Withdrawal'}]],
    ['another plan', false, [{...own, offering: 'liquid'}]],
    ['a SIP of the same amount', false, [{...own, instruction_type: 'Every Month'}]],
    ['another member', false, [{...own, investor_id: 'member-anita'}]],
  ])('is looked for in the list: %s', async (_, isFound, transactions) => {
    // Same member, plan and amount as the lost order, but known before it, so it must not be taken
    // for it. A new transaction with this uuid is an instalment of the same instruction and
    // doesn't count either.
    const earlier = {...own, id: 'old', instruction: {uuid: 'earlier'}};
    // Has to be set before loseAnswer, whose own fetch of the list uses it up. The list set
    // afterwards is the one the search sees.
    await service.setAnswer({path: LIST, body: {data: {transactions: [earlier]}}});
    const order = await loseAnswer({status: 500});
    await service.setAnswer({path: LIST, body: {data: {transactions: [earlier, ...transactions]}}});
    await createInstruction(order, always);
    // If the order is found, the press sends none and the count stays at 1; otherwise it sends the
    // second.
    expect(await asked()).toEqual([2, isFound ? 1 : 2]);
  });

  test.each([
    ['isn’t found in a one-time investment', 'One Time', 2],
    ['is found in a list that doesn’t tell the kind', undefined, 1],
  ])('a SIP that got none %s', async (_, instruction_type, orders) => {
    const order = await rohan();
    // Replaces the one-time run that rohan() has begun.
    beginRun(10_000, now, 'recurring');
    await dispatch(getTransactions({}));
    await service.setAnswer({path: ORDERS, status: 500});
    await createInstruction(order, always);
    // A kind that is given has to agree with the lost order, while a missing one rules nothing
    // out. 'One Time' therefore doesn't match the SIP and a second order is sent; undefined
    // matches, and the count stays at 1.
    await service.setAnswer({path: LIST, body: {data: {transactions: [{...own, instruction_type}]}}});
    await createInstruction(order, always);
    expect(await asked()).toEqual([2, orders]);
  });
});

test('after a payment that couldn’t be begun, another press leads to the order that stands', async () => {
  const order = await rohan();
  // The order itself goes through and only the answer about its payment is lost. The store then
  // has shouldInitiatePG set, so the second press returns before it searches, orders or pays.
  await service.setAnswer({path: '/main/oms/v5.1/payments/initiate', drop: true});
  await createInstruction(order, always);
  expect(await createInstruction(order, always)).toEqual({is: 'placed'});
  expect(await counts()).toEqual([1, 1]);
});

test('an order whose wizard was left meanwhile stands, and no payment is begun for it', async () => {
  const order = await rohan();
  // The guard is asked once the order has been answered, so the order stands and collect is never
  // reached.
  expect(await createInstruction(order, () => false)).toEqual({is: 'placed'});
  expect(await counts()).toEqual([1, 0]);
});

test('a session that expires midway is renewed, and makes one order', async () => {
  const order = await rohan();
  // Counts the transactions that can still be paid. One new order adds 1, an order sent twice
  // would add 2.
  const unpaid = async () =>
    (await fetchAllTransactions({})).data.data.transactions.filter(one => one.can_invest_via_pg).length;
  // Counted while the session is still good, so that the order is the first call to meet the
  // expired one.
  const before = await unpaid();
  await service.control('expire');
  // Uses the real guard in place of `always`: renewing the session must not look like a change of
  // person, or the payment wouldn't begin.
  await createInstruction(order, guardPerson());
  expect(getState().payment.step).toBe('NATIVE_PAYMENT_GATEWAY_WEBVIEW');
  expect(await unpaid()).toBe(before + 1);
});

test('a slow answer to a run that was left doesn’t move the next one', async () => {
  const order = await rohan();
  await service.setAnswer({path: '/main/oms/v5.1/payments/initiate', delay: 200});
  // The guard keeps saying yes here, so it can't hold back the late answer; the store itself has
  // to tell the runs apart.
  const left = createInstruction(order, always);
  // The payment request must be under way before the next run begins, so that its answer falls
  // into that run.
  await until(async () => (await counts())[1]);
  beginRun();
  await left;
  expect(getState().payment).toMatchObject({
    step: 'PAYMENT_MODES',
    initiatePaymentResponse: {},
    isLoading: false,
  });
});

test('UPI requests are known beside each other, though their answers came after the wizard was left', async () => {
  for (const times of [1, 2]) {
    const order = await gopal();
    await verifyUpiId(order.investorId, 'silent@konkan', always);
    // A UPI request begins at v5, while net banking uses v5.1, hence the other path than above.
    await service.setAnswer({path: '/main/oms/v5/payments/initiate', delay: 200});
    const left = createInstruction(order, always);
    // The count runs on through both rounds: it reaches 1 in the first and 2 in the second.
    await until(async () => (await counts())[1] === times);
    dispatch(paymentActions.invalidate());
    dispatch(upiPaymentActions.invalidate());
    await left;
  }
  // Both slices have been emptied, so the requests can only be known from KovaStore. Two keys show
  // that the second was added beside the first and didn't replace it.
  const transactions = Object.keys((await KovaStoreGetAsync()).upiRequests ?? {});
  expect(transactions).toHaveLength(2);
  for (const id of transactions)
    expect(await findUpiRequest(id)).toMatchObject({isPaid: false, request: {upiPayer: 'silent@konkan'}});
});

test('a declined UPI request is forgotten: once another payment has begun, the service knows nothing of it', async () => {
  const order = await gopal();
  await verifyUpiId(order.investorId, 'declines@konkan', always);
  await createInstruction(order, always);
  const {pathname: path} = new URL(getState().payment.upiPollUrl);
  // The last part of the poll address is the key under which the request is kept: a path ending in
  // /upi/old gives `old`.
  const id = path.slice(path.lastIndexOf('/') + 1);
  // The request may be written a little after createInstruction returns, so the test waits until
  // it is there.
  await until(async () => (await KovaStoreGetAsync()).upiRequests?.[id]);
  // The investor takes a moment to decline it.
  expect(await findUpiRequest(id)).toMatchObject({isPaid: false});
  expect(await findUpiRequest(id)).toBeUndefined();
  await service.setAnswer({path, status: 404});
  expect(await findUpiRequest(id)).toBeUndefined();
});

// `minutes` is the age of the request. At 6 minutes the service's answer decides: paid is told
// once and then dropped, unpaid and 404 are dropped, and a 500 settles nothing, so the request is
// kept. At 21 minutes even a successful answer isn't reported, and the entry stays.
test.each<[string, minutes: number, answer: object, found: object | undefined, isKept: boolean]>([
  ['was paid is found once more', 6, {body: {data: {status: 'successful'}}}, {isPaid: true}, false],
  ['was not paid is forgotten', 6, {body: {data: {status: 'initiated'}}}, undefined, false],
  ['the service no longer knows is forgotten', 6, {status: 404}, undefined, false],
  ['may have been paid is asked about again', 6, {status: 500}, {isPaid: false}, true],
  ['is long past holds nothing back', 21, {body: {data: {status: 'successful'}}}, undefined, true],
])('after its time, a UPI request that %s', async (_, minutes, answer, found, isKept) => {
  await service.enter('lead-6b');
  const path = '/api/payments/upi/old';
  const upiRequestedAt = Date.now() - minutes * 60_000;
  const old = {upiPollUrl: AppConfig.LANTERNA_HOST_URL + path, upiPayer: 'a@konkan', upiRequestedAt};
  // Both entries have the same content, so the keys that are left show that only the one asked
  // about was removed.
  await KovaStore.update({upiRequests: {old, other: old}});
  await service.setAnswer({path: new URL(old.upiPollUrl).pathname, ...answer});
  const earlier = await findUpiRequest('old');
  if (found) expect(earlier).toMatchObject(found);
  else expect(earlier).toBeUndefined();
  const {upiRequests} = await KovaStoreGetAsync();
  expect(Object.keys(upiRequests ?? {})).toEqual(isKept ? ['old', 'other'] : ['other']);
});

test('a status link that is no path of the service is not followed', async () => {
  const order = await gopal();
  // Joined directly to a host name, a text that begins with @ would turn that host into the user
  // part of the URL and make what follows the host. The wizard must stay where it is and keep no
  // poll address.
  const body = {data: {payment_details: {bse_upi: {status_link: '@other.example/status'}}}};
  await service.setAnswer({path: '/main/oms/v5/payments/initiate', body});
  await createInstruction(order, always);
  expect(getState().payment).toMatchObject({step: 'PAYMENT_MODES', upiPollUrl: ''});
});

// The last column is the number of status checks: two when the service reaches a verdict, ten when
// it doesn't and the verification gives up.
test.each([
  ['new@konkan', true, '', 2],
  ['wrong@konkan', false, 'VPA not valid', 2],
  ['slow@konkan', false, 'Verification unsuccessful', 10],
])('the verification of %s', async (address, isValid, error, vpaStatusChecks) => {
  const {investorId} = await gopal();
  expect(await verifyUpiId(investorId, address, always)).toBe(isValid);
  expect(getState().upiPayment).toMatchObject({vpaStatusChecks, isLoading: false, newUPI: {error}});
});

test('no funds in question may be written as null, and the order asks for its password all the same', async () => {
  const {investorId} = await gopal();
  await service.setAnswer({
    path: `/main/oms/v5.1/investors/${investorId}/investments/funds-status`,
    body: {nominee_compliance_otp_enabled: true, funds_status: null},
  });
  // unwrap makes a failed call throw here, so the check below can't pass or fail on leftovers in
  // the store. The null must arrive there as an empty list.
  await dispatch(callFundStatus({investorId, offeringCode: 'debt', fundIds: []})).unwrap();
  expect(getState().otp).toMatchObject({showNomineeOtp: true, funds_status: []});
});

test('a late answer about an earlier investment’s funds doesn’t decide on this one’s password', async () => {
  await service.enter('lead-1');
  const ask = (investorId: string) =>
    dispatch(
      callFundStatus({investorId, offeringCode: 'debt', fundIds: [{fund_id: 4203, fund_amount: 5000}]}),
    );
  // Only the member asked about first gets the slow answer, so it comes in last and would
  // overwrite the newer one if the store took it.
  await service.setAnswer({
    path: '/main/oms/v5.1/investors/member-anita/investments/funds-status',
    delay: 300,
    body: {nominee_compliance_otp_enabled: true, funds_status: []},
  });
  await Promise.all([ask('member-anita'), ask('member-rohan')]);
  expect(getState().otp).toMatchObject({showNomineeOtp: false, nomineeFundStatus: [{fund_id: 4203}]});
});

test('an order names the password that was asked for last, also if the service doesn’t name it again', async () => {
  await service.enter('lead-1');
  const path = '/main/oms/v5/instructions/otp';
  const send = (otp_channel: string, value: string) =>
    dispatch(callInstructionsOtp({otp_scope: 'WITHDRAW_ORDER', otp_channel, value}));
  // The first password's answer takes 300 ms and the second comes at once, so the older id arrives
  // last and must not win.
  await service.setAnswer({path, delay: 300, body: {txn_id: 'first'}});
  await service.setAnswer({path, body: {txn_id: 'second'}});
  await service.setAnswer({path, body: {}});
  await Promise.all([send('phone_number', '9000000001'), send('email', 'family@example.com')]);
  expect(getState().otp).toMatchObject({otpTransactionId: 'second', isLoading: false});

  await send('email', 'family@example.com').unwrap();
  // The third answer has no txn_id, and the id already known has to be kept; otherwise the order
  // would name no password.
  expect(getState().otp.otpTransactionId).toBe('second');
});

test('no UPI id, account number or password reaches the log or a report', async () => {
  // Sends failed calls to the error reporting, so that the events checked below have something to
  // show.
  setHttpGlobalOptions({errorHandler: handleError});
  const order = await gopal();
  await verifyUpiId(order.investorId, 'secret.name@konkan', always);
  dispatch(otpActions.setEmailOrPhoneForOtp('9000000006'));
  await dispatch(
    callNomineeInstructionsOtp({
      otp_scope: 'invest_otp_with_nominee',
      value: '9000000006',
      otp_channel: 'phone_number',
    }),
  );
  // The secrets sit in different places: inside a free text, in a text field and as a plain
  // number. The number is also the password typed below, so it goes out with the request and comes
  // back in the answer.
  const errors = [
    {description: 'secret.name@konkan is blocked.', account_number: '501004455667', otp: 654321},
  ];
  await service.setAnswer({path: ORDERS, status: 500, body: {errors}});
  await createInstruction(order, always, '654321');

  const told = JSON.stringify([networkLog, events]);
  // These two checks prove that the failure was reported and the calls were logged. Without them,
  // the last one would also pass on empty records.
  expect(JSON.stringify(events)).toContain('is blocked');
  expect(JSON.stringify(networkLog)).toContain('/vpas');
  // A number masked down to its last four digits counts as a leak too.
  expect(told).not.toMatch(/@konkan|501004455667|XXXXXX\d{4}|654321/);
});
