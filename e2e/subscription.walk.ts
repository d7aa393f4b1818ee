/*
 * Walks through moving investors and relatives between the regular and the direct plan, which
 * takes a signed agreement, a payment and a drawn signature, with a one-time password where SIPs
 * have to move. The walks stop, fail or repeat single steps through setAnswer, links and the
 * portal's own buttons, then check where the app leads next. What was sent is read from the
 * recorded calls: those to clone show who was moved, and writes gives the registrations that
 * follow. A page clock installed before each test lets settle skip the app's waiting times.
 */
import {button, sees, toProfile} from './profile';
import {drawAndSubmit, onPage, press, signAgreement} from './subscribing';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  open,
  type Page,
  restart,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

const REGISTRATIONS = '/main/user-accounts/v1/registrations';
/**
 * The entry on home that leads somebody back to the step at which an unfinished subscription
 * stopped.
 */
const FINISH = 'Finish Direct setup';

/** Waits for this text, and passes the ten seconds that the app gives the service to process a payment or a change. */
async function settle(page: Page, text: string | RegExp) {
  // The text has to show first, as it proves that the screen with the wait is there. A jump of the
  // clock before that would skip nothing.
  await sees(page, text);
  await page.clock.fastForward(10_000);
}

async function switchSameerToDirect(page: Page) {
  await press(page, 'Invest');
  await press(page, 'View Kovantra Recommendations');
  // Playwright refuses to click when several elements match, so this also needs exactly one
  // visible offer to switch.
  await page.getByText('Switch to direct').filter({visible: true}).click();
}

/**
 * The outer list holds one entry for each PUT and the inner one the parts of its body, so the
 * outer length shows how often something was sent.
 */
const writes = async (page: Page) =>
  (await callsTo<{data: object[]}>(page, REGISTRATIONS, 'PUT')).map(({body}) => body.data);

// The clock must be installed before the app loads, or the app's timers would run on the real one.
test.beforeEach(({page}) => page.clock.install());

test('a regular investor subscribes, stopping at every step, and goes back to the regular plan', async ({
  page,
}) => {
  test.slow();
  await logIn(page, '9000000001');
  await toProfile(page, 'My Subscription');
  await sees(page, /^Active since \w{3} \d{4}$/);
  await press(page, 'Change Plan');
  // The regular plan is the one already running, so there is nothing to continue with until
  // another is chosen.
  await expect(button(page, 'Continue with Regular Plan')).toBeDisabled();
  await page.getByRole('radio', {name: /^Direct/}).click();
  // The double click must still ask for one call only: the array matched below has a single entry.
  await button(page, 'Schedule a Call').dblclick();
  await press(page, 'I Understand');
  expect(await callsTo(page, '/subscribe-to-direct')).toMatchObject([
    {body: {phone: '9000000001', age: expect.any(Number)}},
  ]);

  // Every stop in this walk is followed by this entry, which must open the step that is still
  // unfinished, not the first one.
  const resume = async (step: string) => {
    await page.getByText('Set up Direct plan').filter({visible: true}).click();
    await shows(page, step);
  };
  await resume('advisory_agreement');
  // A failed signature, and closing the portal on the second try, both leave the agreement
  // unsigned, so the same step opens again.
  await signAgreement(page, 'Fail');
  await press(page, 'Retry E-Sign');
  await press(page, 'Close');
  await resume('advisory_agreement');
  // It counts as signed even if the profile can't be loaded anew.
  await setAnswer(page, {path: '/main/user-accounts/v1/users/profile', status: 500, times: 1});
  // The back key asks the same as the cross.
  await signAgreement(page, 'Succeed', () => back(page));
  // The price includes the tax: 12,000 plus 18 percent, which is 2,160, makes 14,160.
  await sees(page, /14,160 includes 18% GST/);
  await back(page);

  await resume('pricing_payment_page');
  await press(page, 'Continue');
  // Cancelling in the checkout leads back to the payment page, from which the payment can be
  // started again.
  await onPage(page, 'Cancel');
  await shows(page, 'pricing_payment_page');
  await press(page, 'Continue');
  await onPage(page, 'Pay');
  await settle(page, 'Payment received!');
  // Two steps are done by now, the agreement and the payment.
  await expect(visible(page, 'GreenDot')).toHaveCount(2);
  const [checkout] = await callsTo<{data: object}>(page, '/v1/subscriptions');
  // An exact match, so the call may hold no other fields. Both addresses name the member, which
  // lets the app know whose payment it is when the checkout leads back.
  expect(checkout?.body.data).toEqual({
    kind: 'subscription',
    plan_id: 'Direct-Plan-2025-INR-Every-6-months',
    redirect_url: expect.stringContaining('go/pricing_payment_status?member_id=member-rohan&'),
    cancel_url: expect.stringContaining('go/pricing_payment_page?member_id=member-rohan&'),
  });
  await press(page, 'Continue');
  await shows(page, 'signature_capture');
  // The back button must not return to the checkout.
  await sees(page, 'Sign of Rohan');
  await press(page, 'Back');
  await resume('signature_capture');

  // Submitting an empty pad must be refused before anything is uploaded or a code is asked for.
  await press(page, 'Submit');
  await sees(page, 'Please sign in the box');
  // The picture goes to an address outside /main/, which tells its PUT from the registration
  // calls. The wait starts before the drawing and its result is read later.
  const upload = page.waitForRequest(
    request => request.method() === 'PUT' && !request.url().includes('/main/'),
  );
  await drawAndSubmit(page);
  await typeCode(page, '000000');
  await press(page, 'Confirm');
  await sees(page, 'Invalid OTP');
  await press(page, 'Resend OTP');
  await typeCode(page);
  await press(page, 'Confirm');
  await sees(page, 'Welcome to Kovantra Direct');
  // In a PNG file the bytes at positions 1 to 3 spell the letters PNG, after one byte that isn't
  // text.
  expect((await upload).postDataBuffer()?.subarray(1, 4).toString()).toBe('PNG');
  // Takes the last call, because the wrong code before it may have been sent too.
  expect((await callsTo(page, '/members/member-rohan/clone')).at(-1)?.body).toEqual({
    data: {
      fee_mode: 'advisory',
      sip_migration_otp: {
        otp_channel: 'phone_number',
        otp_contact: '9000000001',
        otp: '123456',
        otp_txn_id: expect.any(String),
      },
    },
  });
  // One registration holds all three parts. The member's id has a tilde and more after the old id,
  // so the signature is filed with the new account, not the one that was cloned.
  expect(await writes(page)).toEqual([
    [
      {
        kind: 'document',
        items: [
          {
            document_side: 'front',
            document_type: 'signature_for_kyc',
            purpose: 'activation',
            file_name: expect.any(String),
          },
        ],
      },
      {kind: 'member', id: expect.stringMatching(/^member-rohan~/)},
      {kind: 'user', subscription: {fee_mode: 'advisory', subscription_code: 'direct_family'}},
    ],
  ]);

  await sees(page, 'You can now invest in direct mutual funds');
  await sees(page, 'Validity');
  // The back key leaves this page, and doesn't return to the checkout.
  await back(page);
  await shows(page, 'home_tab');
  await toProfile(page, 'My Subscription');
  await press(page, 'Change Plan');
  await page.getByRole('radio', {name: /^Regular/}).click();
  // Loading the new profile fails at first, and must be tried again.
  await setAnswer(page, {path: '/main/user-accounts/v1/users/profile', status: 500, times: 1});
  await press(page, 'Continue with Regular Plan');
  // The first write is the move to the direct plan checked above, so slice(1) leaves only what
  // came after it. Polling is needed because the press returns before the call is made.
  await expect
    .poll(async () => (await writes(page)).slice(1))
    .toEqual([[{kind: 'user', subscription: {fee_mode: 'distribution', subscription_code: 'regular'}}]]);
  await settle(page, 'Closing your previous direct funds account');
  await toProfile(page, 'My Subscription');
  // Anchored at both ends, so a longer text that merely contains the word doesn't count.
  await sees(page, /^Regular$/);
  await expect(page.getByText('Validity')).toHaveCount(0);
  // The investor has a new id again. Importing funds must still find them.
  await follow(page, 'kovantra://go/add_mf');
  await shows(page, 'add_mf');
  await sees(page, /import/i);
});

test('a relative signs their own agreement, and gets only one direct account although the signature is refused at first', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await switchSameerToDirect(page);
  // The profile tells as well who has signed.
  const status = '/main/user-accounts/v2/users/user-lead-10/advisory-agreements/refresh';
  // With this address failing, the app can reach the next step only by what the profile says about
  // the signature.
  await setAnswer(page, {path: status, status: 500, body: {}});
  await signAgreement(page);
  await sees(page, 'Sign of Sameer');
  await setAnswer(page, {
    path: REGISTRATIONS,
    status: 422,
    body: {error: {code: 422, errors: [{message: 'Signature not legible'}]}},
    times: 1,
  });
  await drawAndSubmit(page);
  await typeCode(page);
  // Clicked twice to show that a hasty second click sends neither a second clone nor a second
  // registration.
  await button(page, 'Confirm').dblclick();
  await sees(page, 'Signature not legible');
  // Goes on without a new drawing or a new code, so both must have been kept through the refusal.
  await press(page, 'Try again');
  await sees(page, 'Welcome to Kovantra Direct');
  // The part before the last one in the path is the member: /members/member-sameer/clone gives
  // member-sameer. One entry means that the second try reused the account made by the first.
  expect((await callsTo(page, '/clone')).map(({path}) => path.split('/').at(-2))).toEqual(['member-sameer']);
  const filed = [{kind: 'document'}, {kind: 'member', id: expect.stringMatching(/^member-sameer~/)}];
  // The registration is sent twice, refused and then accepted. Neither has a user part, as a
  // relative's move must not change the investor's own plan.
  expect(await writes(page)).toMatchObject([filed, filed]);
});

test('links don’t prove a payment: without one on record they lead to the step that is still open', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await toProfile(page);
  await follow(page, 'kovantra://go/splash_screen');
  await shows(page, 'home_tab');
  await follow(page, 'kovantra://go/advisory_agreement_status');
  await press(page, 'Retry E-Sign');
  await signAgreement(page);
  await press(page, 'Close');

  await follow(page, 'kovantra://go/pricing_payment_status');
  await settle(page, "We're confirming your payment");
  await sees(page, "We haven't received your payment yet");
  // Only the agreement is done. Opening the payment's status page by a link must not count as
  // having paid.
  await expect(visible(page, 'GreenDot')).toHaveCount(1);
  await press(page, 'Continue');
  await shows(page, 'pricing_payment_page');
  await press(page, 'Close');
  // A link to a later step must lead back to the payment while that is missing.
  await follow(page, 'kovantra://go/signature_capture');
  await shows(page, 'pricing_payment_page');

  // The investor has paid, but closes the checkout before it leads back.
  await press(page, 'Continue');
  const pay = await page.frameLocator('iframe').getByRole('link', {name: 'Pay'}).getAttribute('href');
  // Requests the payment address outside the page, so the service records the payment while the
  // checkout in the frame never leads back to the app.
  await page.request.get(pay ?? '');
  await press(page, 'Close');
  // The app has to find the payment by asking the service, as no return address was opened.
  await settle(page, 'Payment received!');
  await press(page, 'Continue');

  // Without SIPs no one-time password is needed. The change of plan is refused once, and the investor leaves.
  await setAnswer(page, {path: REGISTRATIONS, status: 422, body: {}, times: 1});
  await drawAndSubmit(page);
  await sees(page, 'Error Opening Account');
  await press(page, 'Close');
  await shows(page, 'home_tab');
  // A general link now leads straight to the signature, because the agreement and the payment are
  // already done.
  await follow(page, 'kovantra://go/pricing_page?direct_intent=direct');
  await drawAndSubmit(page);
  await sees(page, 'Welcome to Kovantra Direct');
  // One clone in spite of the refused change of plan, and no one-time password in its body.
  expect((await callsTo(page, '/clone')).map(({body}) => body)).toEqual([{data: {fee_mode: 'advisory'}}]);
});

test('somebody who pays first signs the agreement last, pays once, and can still change the number on the folios', async ({
  page,
}) => {
  test.slow();
  await logIn(page, '9000000012');
  await follow(page, 'kovantra://go/pricing_payment_page');
  await press(page, 'Continue');
  const pay = await page.frameLocator('iframe').getByRole('link', {name: 'Pay'}).getAttribute('href');
  // Closing the checkout makes the app load the profile again. Waiting for that answer before
  // paying makes sure it can't yet tell of the payment.
  const reread = page.waitForResponse(/users\/profile/);
  await press(page, 'Close');
  await reread;
  // The payment arrives only now.
  await page.request.get(pay ?? '');
  // This must find the late payment. Opening another checkout would make a second subscription,
  // which the count below rules out.
  await press(page, 'Continue');
  await settle(page, 'Payment received!');
  expect(await callsTo(page, '/v1/subscriptions')).toHaveLength(1);

  await press(page, 'Continue');
  await drawAndSubmit(page);
  // With payment and signature done, the agreement is what remains, so it comes last here.
  await shows(page, 'advisory_agreement');
  await press(page, 'Close');
  await page.getByText(FINISH).filter({visible: true}).click();
  await signAgreement(page);
  await sees(page, 'Welcome to Kovantra Direct');
  // The success is reported once, for an id that ends in a tilde and digits, which is the new
  // account's and not the old one's.
  expect(await callsTo(page, /\/invest\/agreement\/[^/]+~\d+\/success$/)).toHaveLength(1);
  await sees(page, 'Validity');

  // Opens the checkout's cancel address while the plan is already running.
  await follow(page, 'kovantra://go/pricing_payment_page');
  await press(page, 'Continue');
  await sees(page, 'Welcome to Kovantra Direct');
  expect(await callsTo(page, '/v1/subscriptions')).toHaveLength(1);
  await shows(page, 'my_subscription');

  await back(page);
  await toProfile(page, 'Personal Information');
  await visible(page, 'menuitem-profile-base-2').click();
  await visible(page, 'textinput-mobile').fill('9811111112');
  await visible(page, 'button-mobile-submit').click();
  await typeCode(page);
  await press(page, 'Confirm');
  // The code for the current number is asked for first, then the one for the new number. Each text
  // must show before its code is typed, or the code would go to the wrong one.
  await sees(page, /current mobile number.*9000000012/);
  // Only one code field may be on the page, otherwise the digits could land in the field of the
  // earlier step.
  await expect(page.getByLabel('Digit 1')).toHaveCount(1);
  await typeCode(page);
  await sees(page, /new mobile number.*9811111112/);
  await typeCode(page);
  await sees(page, 'Change in progress');
  // The change must name the new account, whose id ends in a tilde and digits, because that is
  // where the folios are now.
  expect(await callsTo(page, '/nfts', 'POST')).toMatchObject([
    {body: {data: {member_id: expect.stringMatching(/~\d+$/), item: {communication_id: '9811111112'}}}},
  ]);
});

test('somebody whose plan has lapsed renews it from home', async ({page}) => {
  await logIn(page, '9000000010');
  // 200 days, each of 86,400,000 milliseconds, are longer than any six months, which have at most
  // 184 days, so a half-yearly plan has run out.
  const now = new Date(Date.now() + 200 * 86_400_000).toISOString();
  // The service and the page each keep their own time, and both must move before the restart, or
  // they would disagree on whether the plan has lapsed.
  await page.request.post('/service/clock', {data: {now}});
  await page.clock.setSystemTime(now);
  await restart(page, []);
  await page.getByText('Renew Direct plan').filter({visible: true}).click();
  await sees(page, /14,160 includes 18% GST/);
  await press(page, 'Continue');
  await onPage(page, 'Pay');
  await settle(page, 'Payment received!');
  await press(page, 'Continue');
  // A renewal asks for neither an agreement nor a signature and leads from the payment straight to
  // the subscription.
  await shows(page, 'my_subscription');
  await sees(page, 'Validity');
  await back(page);
  await shows(page, 'home_tab');
  await expect(page.getByText('Renew Direct plan')).toHaveCount(0);
});

test('a relative who leaves after a refused signature is led back to it, and nobody is moved if the SIPs can’t be loaded', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await switchSameerToDirect(page);
  await signAgreement(page);
  await sees(page, 'Sign of Sameer');
  // Takes the address from a call that the app has already made, so the walk needn't spell out the
  // ids in it.
  const [orders] = await callsTo(page, /\/transactions$/, 'GET');
  await setAnswer(page, {path: orders?.path ?? '', status: 422, body: {}, times: 1});
  await drawAndSubmit(page);
  await sees(page, 'Something went wrong!!');
  // Without the list of SIPs the app can't tell whether a code is needed, so it must stop before
  // anybody is moved.
  expect(await callsTo(page, '/clone')).toEqual([]);

  await setAnswer(page, {path: REGISTRATIONS, status: 422, body: {}, times: 1});
  // The drawing is still on the pad after the failure and can be submitted as it is.
  await press(page, 'Submit');
  await typeCode(page);
  await press(page, 'Confirm');
  await sees(page, 'Error Opening Account');
  await press(page, 'Close');
  await page.getByText(FINISH).filter({visible: true}).click();
  await sees(page, 'Sign of Sameer');
  // No code is typed this time: the clone went through before the registration was refused, so
  // only the signature has to be filed again.
  await drawAndSubmit(page);
  await sees(page, 'Validity');
  await back(page);
  await shows(page, 'home_tab');
  await expect(page.getByText(FINISH)).toHaveCount(0);
  // One clone over all three attempts. The first stopped before it and the last one reused it.
  expect(await callsTo(page, '/clone')).toHaveLength(1);
});

test('a relative’s name and PAN are saved for them, and don’t rename the investor', async ({page}) => {
  await logIn(page, '9000000011');
  await follow(page, 'kovantra://go/pricing_page?direct_intent=direct&member_id=member-tara');
  await visible(page, 'textinput-family-name-signup').fill('Tara K Bose');
  const pan = visible(page, 'textinput-open-invest-account-pan');
  // Typed in small letters on purpose; the last check of this walk expects the accepted PAN in
  // capitals.
  await pan.fill('stupd7890p');
  await press(page, 'Continue');
  await sees(page, 'There is an existing account with this PAN');
  // The button stays disabled until the PAN is replaced by one that no other account uses.
  await expect(button(page, 'Continue').filter({visible: true})).toBeDisabled();
  await pan.fill('tarpb4321k');
  await press(page, 'Continue');
  await press(page, 'E-Sign Now');
  await expect(page.locator('iframe')).toHaveAttribute('src', /member=member-tara/);
  // The name goes with the relative's own id and there is no user part, so the investor's record
  // keeps its name.
  expect((await writes(page)).at(-1)).toEqual([
    {kind: 'member', id: 'member-tara', first_name: 'Tara K Bose'},
    {kind: 'pan', account_number: 'TARPB4321K'},
  ]);
});

test('a refused return to the regular plan is shown, and a move whose answer was lost is not sent again', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await toProfile(page, 'My Subscription');
  await press(page, 'Change Plan');
  await page.getByRole('radio', {name: /^Regular/}).click();
  await setAnswer(page, {path: REGISTRATIONS, status: 422, body: {}, times: 1});
  await press(page, 'Continue with Regular Plan');
  await sees(page, 'Something went wrong!!');
  await shows(page, 'home_tab');

  await switchSameerToDirect(page);
  await signAgreement(page);
  // The request reaches an uncertain end: the app gets no answer and can't know from it whether
  // the move was made.
  await setAnswer(page, {path: '/main/user-accounts/v2/members/member-sameer/clone', drop: true, times: 1});
  await drawAndSubmit(page);
  await typeCode(page);
  await press(page, 'Confirm');
  await shows(page, 'server_error');
  await open(page, 'home');
  await press(page, 'Invest');
  await press(page, 'View Kovantra Recommendations');
  await sees(page, 'Sameer Desai');
  // The offer to switch must be gone although the answer was lost, since taking it up again would
  // move the relative twice.
  await expect(page.getByText('Switch to direct')).toHaveCount(0);
  expect(await callsTo(page, '/clone')).toHaveLength(1);
});
