/*
 * Drives the app's mandate flows from login to the placed order: bank, UPI Autopay, paper and
 * exchange mandates, a raised limit, and arrival by link. A typical run starts an investment,
 * chooses a way to pay, acts on the bank's or the checkout's page, and then checks the screen
 * together with the calls that went out. The counts from registrations and orders show whether a
 * double press, a retry or a lost answer led to one call too many. Answers that are replaced, held
 * back or dropped have to be set up before the step that makes the call.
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
import {back, callsTo, expect, follow, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';

const SCHEDULED = 'Transaction Scheduled';

/**
 * The pattern is anchored at the end, so a path such as mandate-registrations/status isn't counted
 * as a registration.
 */
const registrations = (page: Page) => callsTo(page, /mandate-registrations$/, 'POST');
/** Keeps what the service answers to a call, to be given to the next ones too: it learns of a mandate a moment late. */
async function lagBehind(page: Page, path: string) {
  // Sees only answers that arrive after this line runs, so callers start it alongside the action
  // that makes the call.
  const answer = await page.waitForResponse(response => response.url().includes(path));
  const body = await answer.json();
  // The body is replayed for the same path whatever the query, once unless the caller asks for
  // more.
  return (times = 1) => setAnswer(page, {path: new URL(answer.url()).pathname, status: 200, body, times});
}

const goOn = (page: Page) => visible(page, 'mandate-status-continue').click();
const begin = (page: Page) => visible(page, 'e-mandate-initiated').click();

test('a bank mandate fails, is tried again, and then pays the SIP', async ({page}) => {
  await logIn(page, '9000000004');
  // The investment triggers the details call, so both start together. Awaiting the answer first
  // would block the very step that causes it.
  const [repeatDetails] = await Promise.all([
    lagBehind(page, '/payments/details'),
    invest(page, 'vikram', 'SIP', 10_000),
  ]);
  await payBy(page, 'Bank Mandate');
  await pressTwice(page, 'Register Bank Mandate');
  await expect(visible(page, 'text-mandate-info-name')).toHaveText('for Vikram Rao');
  await begin(page);
  await answerBank(page, 'Fail');
  await text(page, 'Mandate registration failed').waitFor();
  await pressTwice(page, 'Retry Mandate Registration');
  await begin(page);
  // Set before the approval, so that the next request for the details gets the body from before
  // this mandate.
  await repeatDetails();
  await answerBank(page, 'Succeed');
  await text(page, 'Mandate Registered Successfully').first().waitFor();
  // Two more outdated answers for the way back to the wizard, which must still show the mandate as
  // in progress.
  await repeatDetails(2);
  await goOn(page);

  await shows(page, 'payment_wizard');
  await expect(row(page, 'Bank Mandate')).toContainText('Mandate registration is in progress');
  // One registration for the failed try and one for the retry make two, though both buttons were
  // pressed twice. No order may exist before the SIP is confirmed.
  expect([(await registrations(page)).length, await orders(page)]).toEqual([2, []]);
  await button(page, 'Confirm Investment of ₹ 10,000').waitFor();
  await pressTwice(page, 'Confirm Investment of ₹ 10,000');
  await endsOn(page, SCHEDULED);
  await expectOneOrder(page, 'vikram', 10_000, {payment_type: 'automatic', frequency: 'MONTHLY'});
});

test('leaving the bank’s page registers nothing; skipping a failed mandate schedules the order without paying now', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'One Time', 8000);
  await payBy(page, 'Bank Mandate');
  await button(page, 'Register Bank Mandate').click();
  await begin(page);
  // Proves that the bank's page is open before stepping back; otherwise the step could leave a
  // different screen.
  await page.frameLocator('iframe').getByText('Konkan Bank').waitFor();
  await back(page);
  await shows(page, 'payment_wizard');
  await expect(row(page, 'Bank Mandate')).toContainText('Not registered');

  await button(page, 'Register Bank Mandate').click();
  await begin(page);
  await answerBank(page, 'Fail');
  await pressTwice(page, 'Skip & Schedule Investment');
  await endsOn(page, SCHEDULED);
  await expectOneOrder(page, 'vikram', 8000, {payment_type: 'automatic', frequency: 'ONE_TIME'});
  // The order is placed as automatic, and the empty list shows that skipping the mandate didn't
  // start a payment as well.
  expect(await paymentStarts(page)).toEqual([]);
});

test('UPI Autopay has no introduction at first, and one after a failure', async ({page}) => {
  await logIn(page, '9000000004');
  // With this value on, the first "Setup Autopay" leads straight to the checkout. The tests that
  // leave it alone have to press begin in between.
  await page.evaluate(() => Object.assign(kovantra.device.remoteValues, {upi_intro_visible: true}));
  await invest(page, 'vikram', 'SIP', 10_000);
  await payBy(page, 'UPI Autopay');
  await button(page, 'Setup Autopay').click();
  await button(page, 'Fail').click();
  await text(page, 'Autopay Set Up Failed').waitFor();
  await goOn(page);
  // After a failure the introduction does appear, so this second try needs begin before "Pay".
  await text(page, 'Check mandate details').waitFor();
  await begin(page);
  await button(page, 'Pay').click();
  await text(page, 'Autopay Set Up Successfully').waitFor();
  await goOn(page);

  // An Autopay that was set up is no longer offered for setup, and the order is confirmed through
  // the bank mandate's row instead.
  await expect(row(page, 'UPI Autopay')).toHaveCount(0);
  await payBy(page, 'Bank Mandate');
  await button(page, 'Confirm Investment of ₹ 10,000').click();
  await endsOn(page, SCHEDULED);
  // Both entries are of type upi, the failed try and the successful one, so confirming with the
  // bank mandate registered nothing further.
  expect(await registrations(page)).toMatchObject([{body: {type: 'upi'}}, {body: {type: 'upi'}}]);
});

test('an Autopay that was approved is set up, though the checkout was closed', async ({page}) => {
  // Sends the checkout's failure report on as a success. Pressing "Fail" thus leaves the service
  // with an approval, and the app must show what the service holds rather than how the checkout
  // ended.
  await page.route('**/invest/checkout/*/failure', route =>
    route.continue({
      url: route
        .request()
        .url()
        .replace(/failure$/, 'success'),
    }),
  );
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'SIP', 10_000);
  await payBy(page, 'UPI Autopay');
  await button(page, 'Setup Autopay').click();
  await begin(page);
  await button(page, 'Fail').click();
  await text(page, 'Autopay Set Up Successfully').waitFor();
  await goOn(page);
  await payBy(page, 'Bank Mandate');
  await expect(button(page, 'Confirm Investment of ₹ 10,000')).toBeEnabled();
});

test('an Autopay that the service hasn’t confirmed is under way; meanwhile the order can be paid otherwise', async ({
  page,
}) => {
  // An empty 204 is returned without passing the call on, so the service never hears from the
  // checkout and pressing "Pay" can't lead to a confirmation.
  await page.route('**/invest/checkout/**', route => route.fulfill({status: 204}));
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'SIP', 10_000);
  await payBy(page, 'UPI Autopay');
  await button(page, 'Setup Autopay').click();
  await begin(page);
  await button(page, 'Pay').click();
  await text(page, 'Mandate registration is in progress').waitFor();
  await goOn(page);
  // One unconfirmed Autopay blocks both kinds of mandate, so no second one can be started beside
  // it. Other ways to pay stay open, as the next steps show.
  for (const title of ['UPI Autopay', 'Bank Mandate']) {
    await expect(row(page, title)).toContainText('Mandate registration is in progress');
    await expect(row(page, title)).toBeDisabled();
  }
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Succeed');
  await endsOn(page, 'Investment of ₹ 10,000 for Vikram Rao');
  expect(await registrations(page)).toHaveLength(1);
});

test('the limit is raised for a SIP above it, which can then be confirmed', async ({page}) => {
  await logIn(page, '9000000001');
  // Both answers are captured while the limit is still the old one, to be replayed after the
  // upgrade as though the service hadn't noticed it yet.
  const [repeatFit, repeatDetails] = await Promise.all([
    lagBehind(page, '/funds-status'),
    lagBehind(page, '/payments/details'),
    invest(page, 'rohan', 'SIP', 400_000),
  ]);
  await payBy(page, 'UPI');
  await expect(button(page, 'Continue')).toBeDisabled();
  await payBy(page, 'Bank Mandate');
  await expect(row(page, 'Bank Mandate')).toContainText('Mandate limit is exceeding');
  await button(page, 'Upgrade Mandate Limit').click();
  // The \s accepts any kind of space after the rupee sign, including one that doesn't break.
  // 10,00,000 is the Indian grouping of the 1,000,000 expected as max_amount below.
  await text(page, /₹\s10,00,000/).waitFor();
  await begin(page);
  await answerBank(page, 'Succeed');
  await text(page, 'Mandate Revised Successfully').waitFor();
  // Queued before leaving the result, so the wizard loads the old limit again. It must still show
  // the upgrade as under way and let the SIP of 4,00,000 be confirmed.
  await repeatFit();
  await repeatDetails(2);
  await goOn(page);
  await expect(row(page, 'Bank Mandate')).toContainText('Mandate limit upgrade is in Progress');
  await button(page, 'Confirm Investment of ₹ 4,00,000').click();
  await endsOn(page, SCHEDULED);
  expect(await callsTo(page, '/e-mandate-upgrade')).toMatchObject([
    {body: {investor_id: 'member-rohan', max_amount: 1_000_000}},
  ]);
  // An upgrade goes through a call of its own; an entry here would mean a second mandate next to
  // the raised one.
  expect(await registrations(page)).toEqual([]);
});

test('the paper form is sent once, and a failure is shown', async ({page}) => {
  await logIn(page, '9000000008');
  await invest(page, 'divya', 'SIP', 10_000);
  await payBy(page, 'Bank Mandate');
  await button(page, 'Register Bank Mandate').click();
  await text(page, 'You’ll receive an email on abroad@example.com with the bank mandate form.').waitFor();
  await pressTwice(page, 'Request Paper Mandate');
  await text(page, 'E-mail Sent Successfully').waitFor();
  await expect(button(page, 'Request Paper Mandate')).toBeDisabled();
  // Two presses must give a single request, and its body may carry nothing but the investor.
  expect((await callsTo(page, '/email-nach-mandate-form')).map(({body}) => body)).toEqual([
    {investor_id: 'member-divya'},
  ]);

  await button(page, 'Close').click();
  // The failure is set only after the first request was checked. Closing and reopening the form
  // makes the button usable again.
  await setAnswer(page, {path: '/main/oms/v5/exports/email-nach-mandate-form', status: 500});
  await button(page, 'Register Bank Mandate').click();
  await button(page, 'Request Paper Mandate').click();
  await shows(page, 'server_error');
});

test('the exchange’s mandate is shown as registered only when the exchange confirms it', async ({page}) => {
  await logIn(page, '9000000008');
  await invest(page, 'latha', 'SIP', 10_000);
  await payBy(page, 'Bank Mandate');
  await button(page, 'Register Bank Mandate').click();
  await begin(page);
  await page.frameLocator('iframe').getByText('The exchange').waitFor();
  await button(page, 'Close').click();
  await text(page, 'Mandate registration failed').waitFor();
  // Skipping is offered after a bank's failure in the tests above, but must not be offered for
  // this mandate.
  await expect(button(page, 'Skip & Schedule Investment')).toHaveCount(0);
  await goOn(page);

  await begin(page);
  await answerBank(page, 'Succeed');
  await page.frameLocator('iframe').getByText('You can close this page.').waitFor();
  // The exchange learns of the approval a moment late: trying again finds it, and registers no other mandate.
  await setAnswer(page, {
    path: '/main/oms/v1/investors/member-latha/bse/mandate-registrations/status',
    body: {data: {status: 'created'}},
  });
  // The exchange's page has reported the approval, yet the status still reads "created", so the
  // app has to show a failure first. Continuing from it leads to the 48-hour notice without
  // another visit to that page.
  await button(page, 'Close').click();
  await text(page, 'Mandate registration failed').waitFor();
  await goOn(page);
  await text(page, 'expected to be completed within 48 hours').waitFor();
  await goOn(page);
  await button(page, 'Confirm Investment of ₹ 10,000').waitFor();
});

test('a link starts no payment, and registers no mandate without a press', async ({page}) => {
  await logIn(page, '9000000004');
  // The parameters claim that a mandate step was just completed and skipped. A link can carry any
  // such claim, so it must not place an order.
  await follow(
    page,
    'kovantra://go/payment_wizard?investorId=member-vikram&isFromMandate=true&skipMandate=true',
  );
  await follow(
    page,
    'kovantra://go/mandate_registration?investorId=member-vikram&flow=signup&hideIntro=true',
  );
  await visible(page, 'netbanking-handy-note').waitFor();
  // Read after both links were followed and before the first press, so that anything found here
  // would have been caused by a link alone.
  expect([await registrations(page), await orders(page)]).toEqual([[], []]);
  await begin(page);
  await answerBank(page, 'Succeed');
  await goOn(page);
  await shows(page, 'home_tab');
});

test('a bank mandate whose registration got no answer isn’t registered again by a second press', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await follow(page, 'kovantra://go/mandate_registration?investorId=member-vikram');
  await setAnswer(page, {
    method: 'POST',
    path: '/main/oms/v5/investors/member-vikram/pg/mandate-registrations',
    drop: true,
  });
  await begin(page);
  await shows(page, 'server_error');
  await back(page);
  // Going back from this error leads home and not to the registration screen, so the press can't
  // simply be repeated while it's unknown whether the registration was stored.
  await shows(page, 'home_tab');
  expect(await registrations(page)).toHaveLength(1);
});

test('a bank mandate whose bank page got no answer is approved by a second press, and not registered anew', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await follow(page, 'kovantra://go/mandate_registration?investorId=member-vikram');
  // The final star needs one more path segment, so the registering POST passes and only the
  // request that follows it is aborted, once.
  await page.route('**/pg/mandate-registrations/*', route => route.abort(), {times: 1});
  await begin(page);
  await shows(page, 'server_error');
  await back(page);
  // Here going back does return to the registration screen. The second press has to reuse the
  // stored registration, which keeps the final count at one.
  await begin(page);
  await answerBank(page, 'Succeed');
  await goOn(page);
  await shows(page, 'home_tab');
  expect(await registrations(page)).toHaveLength(1);
});

test('a mandate opened from a to-do reloads the to-dos when it goes home', async ({page}) => {
  await logIn(page, '9000000004');
  await follow(page, 'kovantra://go/mandate_registration?investorId=member-vikram&from=action-card');
  await begin(page);
  await answerBank(page, 'Succeed');
  await visible(page, 'mandate-status-continue').waitFor();
  const loads = async () => (await callsTo(page, '/action-items')).length;
  // Counted once the result is on screen and before leaving it, so only the way home can raise the
  // number. The check polls because the request may follow the tab's appearance.
  const before = await loads();
  await goOn(page);
  await shows(page, 'home_tab');
  await expect.poll(loads).toBeGreaterThan(before);
});

test('"Setup Autopay" places no order, even after another mandate was skipped', async ({page}) => {
  await logIn(page, '9000000004');
  // With this answer the skip stops at "Verification required", which leaves it begun but without
  // an order.
  await setAnswer(page, {
    path: '/main/oms/v5.1/investors/member-vikram/investments/funds-status',
    status: 200,
    body: {nominee_compliance_otp_enabled: true, funds_status: []},
    times: 9,
  });
  await invest(page, 'vikram', 'SIP', 10_000);
  await payBy(page, 'Bank Mandate');
  await button(page, 'Register Bank Mandate').click();
  await begin(page);
  await answerBank(page, 'Fail');
  await button(page, 'Skip & Schedule Investment').click();
  await text(page, 'Verification required').waitFor();
  await back(page);
  await payBy(page, 'UPI Autopay');
  // The skip begun earlier must not carry over: this press has to open the mandate's details, not
  // finish the order.
  await button(page, 'Setup Autopay').click();
  await text(page, 'Check mandate details').waitFor();
  expect(await orders(page)).toEqual([]);
});

test('a SIP without a mandate misses its instalment, home asks for a mandate, and the instalment can be paid later', async ({
  page,
}) => {
  // Has to come before the app starts using the time, or the page's clock couldn't be moved later.
  await page.clock.install();
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'SIP', 10_000);
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Succeed');
  await endsOn(page, 'Investment of ₹ 10,000 for Vikram Rao');

  const [order] = await orders(page);
  // Adds one day, 86,400,000 milliseconds, to the SIP's start: 2030-01-05 would give midnight UTC
  // on 2030-01-06, when the first instalment is overdue.
  const now = new Date(Date.parse(order?.body.instruction.sip_start_date ?? '') + 86_400_000).toISOString();
  // The service and the page keep separate clocks. Both move to the same moment, or they would
  // disagree on whether the instalment was missed.
  await page.request.post('/service/clock', {data: {now}});
  await page.clock.setSystemTime(now);
  await open(page, 'transactions_screen');
  await text(page, 'Transaction Failed').click();
  await expect(text(page, 'SIP in 3 mutual funds.')).toBeVisible();

  await open(page, 'home');
  await text(page, 'Set up a mandate').click();
  await begin(page);
  await answerBank(page, 'Succeed');
  await text(page, 'Mandate Registered Successfully').first().waitFor();
  // The service lists the to-do once more than it should.
  const actions = [{title: 'Set up a mandate', description: '', deeplink: '', criticality: null}];
  await setAnswer(page, {path: '/main/user-accounts/v2/action-items', body: {data: {actions}}});
  await goOn(page);
  await shows(page, 'home_tab');
  // Runs the page's timers through five seconds, which gives the app time to ask again; the
  // outdated to-do must then be gone.
  await page.clock.runFor(5000);
  await expect(text(page, 'Set up a mandate')).toHaveCount(0);
  await open(page, 'transactions_screen');
  await text(page, 'Payment has failed. Retry now').click();
  await expect(text(page, 'There was no mandate.')).toBeVisible();
  // A mandate registered afterwards doesn't settle the missed instalment, so it must remain
  // payable by hand.
  await expect(button(page, 'Retry')).toBeEnabled();
});
