/*
 * Walks through paying for investments by net banking, mandate, UPI and a checkout, and compares
 * what the screen says with what was sent: the number of orders and of payment starts. A typical
 * test logs in, goes through the wizard, chooses a way to pay, disturbs something (a slow, refused
 * or lost answer, an ended session, a link, a reload) and waits for the transaction's page.
 * Replaced answers are set up before the press that asks for them. Where a test moves the page's
 * time, its clock is installed before the walk begins.
 */
import {button, text} from './finding';
import {
  answerBank,
  endsOn,
  expectOneOrder,
  invest,
  orders,
  payBy,
  paymentStarts,
  pressTwice,
  row,
} from './paying';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  logInOnSharedNumber,
  open,
  type Page,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

// After a UPI request the app itself waits for some seconds.
test.describe.configure({timeout: 100_000});

/**
 * These three texts tell the outcomes apart on the transaction's page; endsOn waits for one of
 * them.
 */
const PAID = 'Money transfer requested';
const UNPAID = 'Payment Pending';
const FAILED = 'Retry Payment';

/** What home asks for, as long as the order isn't paid. */
const payCard = (page: Page) => text(page, 'Pay now for your investment in Short Term Money');

const PLANS = '/main/advisory/v3/users/offerings';

/**
 * A single count says little. Tests take it twice and let time run in between, to see that the
 * asking has stopped.
 */
const statusQuestions = async (page: Page) => (await callsTo(page, /\/payments\/upi\//)).length;

/**
 * The field for a new id must be open already. Filling replaces what was typed before, so this can
 * be called again after a rejection, and it doesn't wait for the answer, which may be either.
 */
async function requestTo(page: Page, address: string) {
  await visible(page, 'custom-upi-input').fill(address);
  await button(page, 'Get UPI Request').click();
}

/** Logs in as Gopal, whose orders go through BSE, and goes up to the choice of his UPI id. */
async function toUpiIds(page: Page) {
  await logInOnSharedNumber(page, 'Gopal Nair');
  await invest(page, 'gopal', 'One Time', 12_000);
  await payBy(page, 'UPI');
  await button(page, 'Continue').click();
  // The number is shared, so the title proves that the right investor was taken along. In the
  // pattern, \s also matches a no-break space, which a plain space would not.
  await expect(visible(page, 'text-upi-payment-investor-name')).toHaveText(
    /One Time of ₹\s12,000 for Gopal Nair/,
  );
}

/**
 * Returns once the request has gone out and the countdown is on. The address settles what follows:
 * in these tests declines@konkan ends as a failed payment, and silent@konkan is never answered.
 */
async function toRequest(page: Page, address: string) {
  await toUpiIds(page);
  await row(page, 'New UPI').click();
  await button(page, 'Continue').click();
  await requestTo(page, address);
  await text(page, `We have sent a UPI request to ${address}`).waitFor();
}

async function confirmBy(page: Page, channel: string) {
  await row(page, `Get OTP via ${channel}`).click();
  await button(page, 'Get OTP').click();
  await typeCode(page);
  // Both presses come before the button can be drawn as busy, so the callers' check for a single
  // order covers this step as well.
  await pressTwice(page, 'Confirm');
}

test('net banking: pressing twice places one order, which is paid on the gateway’s page', async ({page}) => {
  await logIn(page, '9000000001');
  await invest(page, 'anita', 'One Time', 15_000);
  await expect(visible(page, 'text-payment-name')).toHaveText(/One Time of ₹\s15,000 for Anita Mehta/);
  // The ways to pay are left and opened again before anything is sent, so the single order at the
  // end covers this detour too.
  await back(page);
  await visible(page, 'button-choose-a-payment-mode').click();

  // Keeps the order under way for 1.5 seconds. With a quick answer, the second press and the back
  // key could come too late to disturb it.
  await setAnswer(page, {path: '/main/advisory/v5/instructions', delay: 1500});
  await payBy(page, 'Net Banking');
  await pressTwice(page, 'Open Netbanking');
  // The back key does nothing while an order is being placed.
  await back(page);
  await answerBank(page, 'Succeed');
  await endsOn(page, PAID);
  await expectOneOrder(page, 'anita', 15_000, {
    payment_type: 'immediate',
    frequency: 'ONE_TIME',
    investment_otp: {},
  });
  // The length of the array counts: the two presses may start only one payment.
  expect(await paymentStarts(page)).toMatchObject([
    {
      path: '/main/oms/v5.1/payments/initiate',
      body: {payment_method_type: 'net_banking', investmentAmount: 15_000},
    },
  ]);
});

test('closing the bank’s page leads to the unpaid order, and Pay Now pays that order', async ({page}) => {
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'One Time', 8000);
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await page.frameLocator('iframe').getByText('Konkan Bank').waitFor();
  await button(page, 'Back').click();
  await endsOn(page, UNPAID);

  await visible(page, 'button-transaction-pay-now').click();
  await payBy(page, 'Net Banking');
  // payBy has waited for the list and pressed a row in it, so a count of zero can't come from a
  // list that isn't drawn yet.
  await expect(row(page, 'Bank Mandate')).toHaveCount(0);
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Fail');
  await endsOn(page, FAILED);
  // Two payments were started for one order. The equal queries below show that the second start
  // refers to the same thing as the first.
  expect(await orders(page)).toHaveLength(1);
  const [first, second] = await paymentStarts(page);
  expect(second?.query).toEqual(first?.query);
});

test('a refused payment leaves its order unpaid, and home asks for the payment', async ({page}) => {
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'One Time', 8000);
  const body = {errors: [{description: 'Your bank is not available'}]};
  // Only the start of the payment is refused. The order goes out before it and stands, which is
  // why the walk ends on an unpaid transaction and not on an error screen.
  await setAnswer(page, {path: '/main/oms/v5.1/payments/initiate', status: 422, body});
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await expect(text(page, 'Your bank is not available')).toBeVisible();
  await endsOn(page, UNPAID);
  expect(await orders(page)).toHaveLength(1);
  await back(page);
  await expect(payCard(page)).toBeVisible();
});

test('a refused order tells why, and what was chosen is still there for another try', async ({page}) => {
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'One Time', 8000);
  const body = {errors: [{description: 'This fund is closed today'}]};
  // The refusal serves one request only; the second press further down reaches the service.
  await setAnswer(page, {path: '/main/advisory/v5/instructions', status: 422, body});
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await shows(page, 'server_error');
  await expect(text(page, 'This fund is closed today')).toBeVisible();
  // Leaves the error screen. The ways to pay must appear below it with the amount and the investor
  // unchanged, and the chosen way still selected, as nothing is chosen again before the next
  // press.
  await back(page);
  await expect(visible(page, 'text-payment-name')).toHaveText(/One Time of ₹\s8,000 for Vikram Rao/);
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Succeed');
  await endsOn(page, PAID);
  // Whatever follows the two expected requests lands in the rest, which must be empty. Comparing
  // the bodies shows that the second try sent exactly what the first did.
  const [refused, taken, ...more] = await orders(page);
  expect([taken?.body, more]).toEqual([refused?.body, []]);
});

test('an order whose answer was lost is not sent again', async ({page}) => {
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'One Time', 8000);
  // The app can't know whether the order was taken, so a repeat might place it twice.
  await setAnswer(page, {path: '/main/advisory/v5/instructions', drop: true});
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await shows(page, 'server_error');
  // The requests are counted only after the loader has gone, as one that was still to come would
  // otherwise be missed.
  await expect(page.getByTestId('app-loader')).toHaveCount(0);
  expect([(await orders(page)).length, (await paymentStarts(page)).length]).toEqual([1, 0]);
});

test('UPI with a new id: a rejected id places no order, a valid one gets the request and pays', async ({
  page,
}) => {
  await toUpiIds(page);
  // No id is selected at first, so there is nothing to continue with.
  await expect(button(page, 'Continue')).toBeDisabled();
  await row(page, 'New UPI').click();
  await button(page, 'Continue').click();
  await requestTo(page, 'wrong@konkan');
  await text(page, 'VPA not valid').waitFor();
  // The second kind of rejection: here the message asks for the id of a certain account, and not
  // just for a valid one.
  await requestTo(page, 'closed@konkan');
  await text(page, /Try again. Enter UPI ID of account ending \d{4}/).waitFor();
  // An id is checked before the order is placed, so two rejections must leave no order behind.
  expect(await orders(page)).toEqual([]);

  await requestTo(page, 'gopal.nair@konkan');
  await text(page, 'We have sent a UPI request to gopal.nair@konkan').waitFor();
  // The countdown starts at five minutes: 05:00 and 04:59 match, while 03:59 would mean that it
  // began too low.
  await expect(page.getByRole('timer')).toHaveText(/^0[45]:\d\d$/);
  await endsOn(page, PAID);
  await expectOneOrder(page, 'gopal', 12_000, {payment_type: 'immediate'});
  // Each check names its id in the last part of the path. Several were made here, and the last
  // belongs to the accepted address, so the payment must carry that one.
  const verified = (await callsTo(page, /\/api\/vpas\//)).at(-1)?.path.split('/').at(-1);
  expect(await paymentStarts(page)).toMatchObject([
    {body: {payment_method_type: 'upi', investor_vpa_uuid: verified}},
  ]);
});

test('a typed UPI id outlives a lost connection, but not the closing of its sheet', async ({page}) => {
  // A locator is looked up anew at each use, so it can be made before the sheet exists and also
  // serves for the sheet that is opened later.
  const field = visible(page, 'custom-upi-input');
  await toUpiIds(page);
  await row(page, 'New UPI').click();
  await button(page, 'Continue').click();
  await setAnswer(page, {method: 'POST', path: '/main/oms/v5/vpas', drop: true});
  await requestTo(page, 'gopal.nair@konkan');
  await shows(page, 'server_error');
  await back(page);
  await expect(field).toHaveValue('gopal.nair@konkan');
  // The first step back left the error screen; this one closes the sheet, and with it the typed
  // text must go.
  await back(page);
  await expect(field).toHaveCount(0);
  await button(page, 'Continue').click();
  await expect(field).toHaveValue('');
});

test('UPI with the saved id, while the session expires', async ({page}) => {
  await toUpiIds(page);
  await row(page, 'Pay with UPI').click();
  await pressTwice(page, 'Continue');
  await text(page, 'We have sent a UPI request to gopal@konkan').waitFor();
  // The request is out already, so the app meets the expired session while it waits for the
  // payment.
  await page.request.post('/service/expire');
  await endsOn(page, PAID);
  await expectOneOrder(page, 'gopal', 12_000, {payment_type: 'immediate'});
  // A saved id goes into the payment as it is, unlike a new one, whose id comes from the check.
  expect(await paymentStarts(page)).toMatchObject([{body: {investor_vpa_uuid: 'upi-member-gopal'}}]);
});

test('an order that is refused because the session has expired is placed once, and paid', async ({page}) => {
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'One Time', 8000);
  await payBy(page, 'Net Banking');
  // Waits until the button can be pressed, without pressing it. The session then ends directly
  // before the real press, so the order is the request that meets it.
  await button(page, 'Open Netbanking').click({trial: true});
  await page.request.post('/service/expire', {data: {tokens: ['access_token', 'refresh_token']}});
  await pressTwice(page, 'Open Netbanking');
  await answerBank(page, 'Succeed');
  await endsOn(page, PAID);
  // The first request was refused because the session had expired, so there are two requests and one order.
  expect([(await orders(page)).length, (await paymentStarts(page)).length]).toEqual([2, 1]);
  await open(page, 'transactions_screen');
  // Counting requests can't show how many orders exist, as one of the two was refused. The list of
  // transactions can.
  await expect(visible(page, /^card-transactions-/)).toHaveCount(1);
});

test('if the session can’t be renewed, the UPI countdown stops and nothing more is asked', async ({page}) => {
  await page.clock.install();
  await toRequest(page, 'silent@konkan');
  // The long-lived token ends as well, which leaves the app nothing to renew the session with. In
  // the test before, it was spared and the order went through.
  await page.request.post('/service/expire', {
    data: {tokens: ['access_token', 'refresh_token', 'long_lived_token']},
  });
  await text(page, 'Session expired. Please login.').waitFor();
  await shows(page, 'app_intro');
  const asked = await statusQuestions(page);
  // Fires every timer that falls due within six seconds, so a countdown that was still asking
  // would raise the count.
  await page.clock.runFor(6000);
  expect([await statusQuestions(page), (await orders(page)).length]).toEqual([asked, 1]);
});

test('a late answer about a UPI id that was given up doesn’t replace the new id', async ({page}) => {
  let release = () => {};
  // The function given to a promise runs at once, so release is the real one before anything can
  // call it.
  const held = new Promise<void>(resolve => {
    release = resolve;
  });
  // Holds only the first check. The one for the second id passes, and its order can be reached
  // while the first answer is still out.
  await page.route('**/v5/vpas', route => held.then(() => route.continue()), {times: 1});
  await toUpiIds(page);
  await row(page, 'New UPI').click();
  await button(page, 'Continue').click();
  await requestTo(page, 'wrong@konkan');
  // Closes the sheet while its check is unanswered. The next step back leaves the choice of ids,
  // so UPI has to be chosen afresh.
  await back(page);
  await expect(visible(page, 'custom-upi-input')).toHaveCount(0);
  await back(page);
  await payBy(page, 'UPI');
  await button(page, 'Continue').click();
  await row(page, 'New UPI').click();
  await button(page, 'Continue').click();

  // The answer about the first UPI id arrives while the order is being placed.
  await page.route('**/v5/instructions', async route => {
    // The wait has to begin before the release, or the answer could slip by unseen. The order goes
    // on only when the old answer has arrived in full, which puts that answer right in the middle
    // of placing it.
    const answered = page.waitForResponse('**/v5/vpas');
    release();
    await (await answered).finished();
    await route.continue();
  });
  await requestTo(page, 'gopal.nair@konkan');
  await text(page, 'We have sent a UPI request to gopal.nair@konkan').waitFor();
  // The second id was checked before the held request was let go, so its call is the first in the
  // list. A payment with any other id would mean that the late answer had replaced it.
  const verified = (await callsTo(page, /\/api\/vpas\//))[0]?.path.split('/').at(-1);
  expect(await paymentStarts(page)).toMatchObject([{body: {investor_vpa_uuid: verified}}]);
});

test('a declined UPI request ends with a failed payment, even if other calls fail too', async ({page}) => {
  const lost: string[] = [];
  await page.route(
    '**/payments/upi/**',
    route => {
      // Notes each question that is cut off. After three of them the route steps aside, and the
      // fourth can bring the news that the request was declined.
      lost.push(route.request().url());
      return route.abort();
    },
    {times: 3},
  );
  await toRequest(page, 'declines@konkan');
  await setAnswer(page, {path: PLANS, status: 500});
  await endsOn(page, FAILED);
  // Exactly three lost questions prove that the app went on asking after each failure and didn't
  // give up or call the payment failed by itself.
  expect([lost.length, (await callsTo(page, PLANS)).length]).toEqual([3, 2]);
});

// Both endings take the page, so one test body serves for the time running out and for giving up
// by hand.
for (const [how, end] of [
  ['its five minutes', (page: Page) => page.clock.fastForward('05:00')],
  ['the back key', back],
] as const)
  test(`a UPI request that nobody answers ends with ${how}, unpaid, and nothing more is asked`, async ({
    page,
  }) => {
    await page.clock.install();
    await toRequest(page, 'silent@konkan');
    // The asking must have begun. Otherwise two equal counts of zero would pass below without
    // proving anything.
    await expect.poll(() => statusQuestions(page)).toBeGreaterThan(0);
    await end(page);
    await endsOn(page, UNPAID);
    // Taken after the end was reached; from here six seconds pass on the page's clock, and the
    // count must stay the same.
    const asked = await statusQuestions(page);
    await page.clock.runFor(6000);
    expect([await statusQuestions(page), (await orders(page)).length]).toEqual([asked, 1]);
  });

for (const [when, pay] of [
  [
    'while the order was being placed',
    async (page: Page) => {
      await toUpiIds(page);
      // Two seconds of delay leave the order unanswered while the link is followed. Here the walk
      // doesn't wait for the UPI request, unlike the other case, which returns only when the
      // countdown runs.
      await setAnswer(page, {method: 'POST', path: '/main/advisory/v5/instructions', delay: 2000});
      await row(page, 'Pay with UPI').click();
      await button(page, 'Continue').click();
    },
  ],
  ['during the UPI countdown', (page: Page) => toRequest(page, 'silent@konkan')],
] as const)
  test(`home asks for the payment of an order, if a link has led there ${when}`, async ({page}) => {
    await pay(page);
    await follow(page, 'kovantra://go/home_tab');
    await expect(payCard(page)).toBeVisible();
    await expect(visible(page, 'sip-and-transactions')).toBeVisible();
    // Leaving the wizard neither loses the order nor repeats it.
    expect(await orders(page)).toHaveLength(1);
  });

/**
 * Only looks whether the ways to pay are drawn, and chooses none, so it starts no payment.
 */
const toWaysToPay = (page: Page) => expect(visible(page, 'text-payment-name')).toHaveCount(1);

for (const [end, address, isShown] of [
  ['was paid shows the payment', 'gopal.nair@konkan', (page: Page) => endsOn(page, PAID)],
  ['was declined can be paid anew', 'declines@konkan', toWaysToPay],
] as const)
  test(`a UPI request that ${end}, though the app was ended meanwhile`, async ({page}) => {
    // Keeps the outcome from the app until after the reload; otherwise it could learn of it during
    // the countdown, and the restart would test nothing.
    await page.route('**/payments/upi/**', route => route.abort());
    await toRequest(page, address);
    await page.reload();
    await payCard(page).waitFor();
    await page.unroute('**/payments/upi/**');
    // Moves the service's clock one minute (60,000 ms) ahead of the real time, while the page's
    // clock isn't touched.
    await page.request.post('/service/clock', {data: {now: new Date(Date.now() + 60_000)}});
    await payCard(page).click();
    await isShown(page);
    // The one start is that of the first request. Even after a decline, opening the card only
    // offers the ways to pay.
    expect(await paymentStarts(page)).toHaveLength(1);
  });

test('a UPI request that may still be paid is gone on with for its five minutes, then another can be sent', async ({
  page,
}) => {
  await page.clock.install();
  await toRequest(page, 'silent@konkan');
  await page.clock.fastForward('02:00');
  await page.reload();
  // Nobody knows how it stands.
  await page.route('**/payments/upi/**', route => route.abort(), {times: 1});
  await payCard(page).click();
  await text(page, 'We have sent a UPI request to silent@konkan').waitFor();
  // Five minutes less two leave 03:00, and a moment later the timer reads 02:59 or a little less.
  // A countdown begun anew would show 04 or 05.
  await expect(page.getByRole('timer')).toHaveText(/^02:\d\d$/);
  await back(page);
  await endsOn(page, UNPAID);
  // Giving up the countdown by hand doesn't end the request, so Pay Now must lead back to the same
  // countdown and not to the ways to pay.
  await visible(page, 'button-transaction-pay-now').click();
  await expect(page.getByRole('timer')).toHaveText(/^02:\d\d$/);
  expect(await callsTo(page, /\/transactions\/.+\/initiate$/)).toEqual([]);

  // Less than three minutes were left, so this step passes the end. From then on the request no
  // longer stands in the way of another payment.
  await page.clock.fastForward('03:00');
  await endsOn(page, UNPAID);
  await visible(page, 'button-transaction-pay-now').click();
  await toWaysToPay(page);
  expect(await paymentStarts(page)).toHaveLength(1);
});

/** The phone ends the app meanwhile, and the transactions don't know of the payment yet. */
async function leaveForUpiApp(page: Page) {
  // The installed clock outlasts the reload, so the callers can move it on afterwards.
  await page.clock.install();
  await toRequest(page, 'silent@konkan');
  await page.reload();
  await payCard(page).waitFor();
}

/** "Pay Now" shows the payment that was made, begins no other, and home asks for none. */
async function findsPayment(page: Page) {
  await payCard(page).click();
  await endsUnasked(page);
  await back(page);
  await expect(visible(page, 'sip-and-transactions')).toBeVisible();
  await expect(payCard(page)).toHaveCount(0);
  // The one start is the request made before the app was ended; a second would mean paying twice.
  expect(await paymentStarts(page)).toHaveLength(1);
}

test('whoever comes back from the UPI app only after the five minutes doesn’t pay a second time', async ({
  page,
}) => {
  await leaveForUpiApp(page);
  // The UPI status now says that the payment succeeded, though the transaction itself still counts
  // as unpaid. The app has to ask for this status to find out.
  await page.route('**/payments/upi/**', route => route.fulfill({json: {data: {status: 'successful'}}}));
  // One minute past the countdown: the time alone would allow a new payment, so only the answer
  // about the old one can prevent it.
  await page.clock.fastForward('06:00');
  await findsPayment(page);
});

test('a late answer about a UPI payment counts, though a link has led elsewhere meanwhile', async ({
  page,
}) => {
  await leaveForUpiApp(page);
  await page.clock.fastForward('06:00');
  // Fails one question. The app must then say that it doesn't know, and offer no new payment; the
  // card stays for another try.
  await page.route('**/payments/upi/**', route => route.fulfill({status: 500}), {times: 1});
  await payCard(page).click();
  await text(page, /^We couldn’t check whether you have paid/).waitFor();

  let tell = () => {};
  const told = new Promise<void>(resolve => {
    tell = resolve;
  });
  // Holds the second answer until tell is called, which gives the link time to lead elsewhere.
  await page.route('**/payments/upi/**', async route => {
    await told;
    await route.fulfill({json: {data: {status: 'successful'}}});
  });
  // Both waits begin before the press, so that neither the question nor its answer can pass
  // unnoticed.
  const asked = page.waitForRequest('**/payments/upi/**');
  const answered = page.waitForResponse('**/payments/upi/**');
  await payCard(page).click();
  // The link may be followed only once the question is on its way, or there would be no late
  // answer.
  await asked;
  await follow(page, 'kovantra://go/notifications');
  await shows(page, 'notifications');
  tell();
  await (await answered).finished();
  await back(page);
  await findsPayment(page);
});

test('a changed SIP is told of, and its old instalment closed, though a link has led back to that meanwhile', async ({
  page,
}) => {
  await logIn(page, '9000000013');
  await open(page, 'transactions_screen');
  const sip = visible(page, /^card-transactions-/).filter({hasText: '4,100'});
  await sip.click();
  await button(page, 'Modify Transaction').click();
  await button(page, 'Continue').click();
  await button(page, 'Proceed to Payment').click();
  // Opening the transaction asked the service for it, so the last part of that path is its id,
  // which the link below needs.
  const [instalment] = await callsTo(page, /\/advisory\/v5\/transactions\/./);
  const id = instalment?.path.split('/').at(-1);
  let release = () => {};
  const held = new Promise<void>(resolve => {
    release = resolve;
  });
  // Holds the change of the SIP, so that the link can lead back to the old instalment before the
  // service has answered.
  await page.route('**/v2/instructions/*', route => held.then(() => route.continue()));
  await button(page, /^Confirm Investment/).click();
  await follow(page, `kovantra://go/transaction_details_screen?transactionId=${id}&investorId=member-kavya`);
  // Proves that the old instalment is open before the answer is let go. The app must then leave
  // that page by itself.
  await expect(button(page, 'Modify Transaction')).toBeVisible();
  release();
  await expect(text(page, 'Your order was placed.')).toBeVisible();
  await shows(page, 'transactions_screen');
  await expect(sip).toBeVisible();
});

test('an order above the mandate’s limit is shown with its whole amount, though the bank pays it in two parts', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await invest(page, 'rohan', 'One Time', 700_000);
  // No way to pay is chosen first: the button that confirms is there at once. 700,000 is written
  // 7,00,000, in the Indian grouping.
  await button(page, 'Confirm Investment of ₹ 7,00,000').click();
  await endsOn(page, 'Investment of ₹ 7,00,000 for Rohan Mehta');
  await expect(text(page, /staggered across 2 transactions/)).toBeVisible();
});

test('the password: wrong codes, a new code, and an order by mandate on the day that was shown', async ({
  page,
}) => {
  await logIn(page, '9000000008');
  await invest(page, 'arjun', 'One Time', 20_000);
  await payBy(page, 'Bank Mandate');
  // Keeps the day that the row promises, to be compared with the order at the end. The pattern
  // captures what follows "Schedule for".
  const day = (await row(page, 'Bank Mandate').innerText()).match(/Schedule for (.+)/)?.[1];
  await button(page, 'Confirm Investment of ₹ 20,000').click();
  await expect(row(page, 'Get OTP via Mobile')).toBeDisabled();
  await row(page, 'Get OTP via Email').click();
  await button(page, 'Get OTP').click();
  await typeCode(page, '111111');
  await button(page, 'Confirm').click();
  await text(page, 'Invalid OTP, please enter correct OTP').waitFor();

  await button(page, 'Resend OTP').click();
  await typeCode(page);
  await pressTwice(page, 'Confirm');
  await endsOn(page, 'Transaction Scheduled');
  // The hole skips the request with the wrong code, the second is the accepted one, and the rest
  // must be empty although Confirm was pressed twice.
  const [, taken, ...more] = await orders(page);
  expect(taken?.body.instruction).toMatchObject({
    payment_type: 'automatic',
    investment_otp: {otp: 123456, otp_channel: 'email', contact_detail: 'abroad@example.com'},
  });
  // Compares moments and not texts, so the two may be written differently. The shown day counts
  // from midnight in India: 5 March there begins at 18:30 UTC on 4 March.
  expect(Date.parse(taken?.body.instruction.start_date ?? '')).toBe(Date.parse(`${day} 00:00 +05:30`));
  // A mandate is charged later by the bank, so no payment is started in the app.
  expect([more, await paymentStarts(page)]).toEqual([[], []]);
});

test('after four wrong codes nothing more can be sent, even after starting again', async ({page}) => {
  await logIn(page, '9000000008');
  await invest(page, 'arjun', 'One Time', 20_000);
  // Goes from the ways to pay up to a typed wrong code and leaves Confirm unpressed, so that it
  // serves both for the four tries and for the look afterwards.
  const toCode = async () => {
    await payBy(page, 'Net Banking');
    await button(page, 'Open Netbanking').click();
    await row(page, 'Get OTP via Email').click();
    await button(page, 'Get OTP').click();
    await typeCode(page, '111111');
  };
  await toCode();
  for (let tries = 1; tries <= 4; tries++) {
    await button(page, 'Confirm').click();
    // Waits for each request before the next press. Presses in quick succession might be taken as
    // one, and the four tries wouldn't be reached.
    await expect.poll(async () => (await orders(page)).length).toBe(tries);
  }
  await text(page, 'Number of requests exceeded. please try again later').waitFor();
  await back(page);
  await toCode();
  // A code is typed in, so it is the used-up tries that keep the button disabled.
  await expect(button(page, 'Confirm')).toBeDisabled();
  await expect(button(page, 'Resend OTP')).toHaveCount(0);
  // Both rounds pressed "Get OTP", yet only the first may have asked for a code.
  expect(await callsTo(page, '/instructions/otp')).toHaveLength(1);
});

for (const [choice, words] of [
  ['Pay', PAID],
  ['Fail', FAILED],
] as const)
  test(`the gateway’s checkout, ended by "${choice}"`, async ({page}) => {
    await logIn(page, '9000000008');
    await invest(page, 'divya', 'One Time', 9000);
    await expect(row(page, 'UPI')).toContainText('Your bank doesn’t offer UPI');
    await expect(button(page, 'Continue')).toBeDisabled();
    await payBy(page, 'Net Banking');
    await button(page, 'Open Netbanking').click();
    await confirmBy(page, 'Email');
    await expect(page.getByRole('dialog', {name: 'Checkout'})).toContainText('₹ 9,000');
    await button(page, choice).click();
    await endsOn(page, words);
    // A failed payment leaves one order just as a successful one does; only the words on the page
    // differ.
    await expectOneOrder(page, 'divya', 9000, {payment_type: 'immediate'});
  });

/** Ends on a transaction that the service still calls unpaid. */
async function endsUnasked(page: Page) {
  // Comes first because it waits for the page. On a page that isn't drawn yet, the two counts of
  // zero would pass at once.
  await endsOn(page, 'Transaction Scheduled');
  await expect(text(page, UNPAID)).toHaveCount(0);
  await expect(visible(page, 'button-transaction-pay-now')).toHaveCount(0);
}

test('whoever has paid isn’t asked to pay again while the service may hear of it, also after a restart', async ({
  page,
}) => {
  await page.clock.install();
  // Answers in place of the service, which therefore doesn't hear of the success. The app alone
  // knows that the user has paid.
  await page.route('**/payment/outcome/*/success', route => route.fulfill({status: 204}));
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'One Time', 8000);
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Succeed');
  await endsUnasked(page);

  const isUnaskedAtHome = async () => {
    // Waits for the list at home before looking for the card, whose absence would mean nothing on
    // an empty page.
    await expect(visible(page, 'sip-and-transactions')).toContainText(/scheduled/i);
    await expect(payCard(page)).toHaveCount(0);
  };
  await back(page);
  await isUnaskedAtHome();
  // What the app knows of the payment must outlast its memory, so the same look at home is taken
  // again after the reload.
  await page.reload();
  await isUnaskedAtHome();
  await visible(page, 'button-all-transactions').click();
  await expect(visible(page, /^card-transactions-/)).toHaveCount(1);
  await expect(text(page, 'Payment pending. Pay now')).toHaveCount(0);
  await back(page);
  // After a quarter of an hour without news the app stops holding back and asks for the payment
  // again, so that an order which was never paid can still be paid.
  await page.clock.fastForward('15:00');
  await page.reload();
  await payCard(page).click();
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Fail');
  await endsOn(page, FAILED);
});

for (const [way, path, json, pay] of [
  [
    'the checkout',
    '**/invest/checkout/*/success',
    {},
    async (page: Page) => {
      await logIn(page, '9000000008');
      await invest(page, 'divya', 'One Time', 8000);
      await payBy(page, 'Net Banking');
      await button(page, 'Open Netbanking').click();
      await confirmBy(page, 'Email');
      await button(page, 'Pay').click();
    },
  ],
  [
    'UPI',
    '**/payments/upi/**',
    {data: {status: 'provider_confirmed'}},
    (page: Page) => toRequest(page, 'silent@konkan'),
  ],
] as const)
  test(`a payment by ${way} of which the service hears late isn’t asked for again`, async ({page}) => {
    // Set before the walk, so that the very first answer is already the replaced one: the payment
    // is through for the app, but the service's transaction doesn't show it.
    await page.route(path, route => route.fulfill({json}));
    await pay(page);
    await endsUnasked(page);
  });

test('UPI on NSE goes straight to the exchange’s page', async ({page}) => {
  await logIn(page, '9000000008');
  await invest(page, 'arjun', 'One Time', 7000);
  await payBy(page, 'UPI');
  await button(page, 'Continue').click();
  await answerBank(page, 'Succeed');
  await endsOn(page, PAID);
  // toEqual is strict here: the order must carry no password at all, not merely leave one
  // unchecked.
  expect((await orders(page)).map(({body}) => body.instruction.investment_otp)).toEqual([{}]);
  expect((await paymentStarts(page))[0]?.body.callback_url).toMatch(/nse_app_status$/);
});
