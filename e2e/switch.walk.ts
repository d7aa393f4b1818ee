/*
 * Walks orders that move or take out money through the app in a browser: switches, STPs, SWPs and
 * plain withdrawals, from the choice of an investor to the transaction screen. The steps come from
 * './walk' and './withdrawing'; failures, delays and clock changes are set before the press whose
 * request they should affect. Amounts and dates that depend on the data are read from the screen
 * first and compared later with the request bodies that `callsTo` returns. Several walks also
 * count those requests, so that a double press or a changed date can't place an order too many.
 */
import {button, exactText} from './finding';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  logInOnSharedNumber,
  open,
  type Page,
  retype,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';
import {
  amountField,
  askForPassword,
  begin,
  CORE,
  confirmByPassword,
  pair,
  pickTarget,
  saveAmount,
  sheet,
  takeFrom,
} from './withdrawing';

// Each of these walks passes some twenty screens.
test.slow();

/**
 * These fragments pick out recorded requests. `WITHDRAW` is also joined to '/main/oms/v5' to form
 * a full path for `setAnswer`, so it has to keep its leading slash.
 */
const SWITCH = '/transactions/switch';
const WITHDRAW = '/transactions/withdraw';

const summary = (page: Page) => visible(page, 'withdraw-summary-amount');
const confirm = (page: Page) => visible(page, 'button-withdraw-place-order');
/**
 * Takes the first rupee amount in a text and drops its commas, so '₹ 1,00,000' gives 100000.
 * Without an amount the result is NaN, which fails `toBeCloseTo` instead of passing for 0.
 */
const figureIn = (shown: string) => Number(/₹\s([\d,.]+)/.exec(shown)?.[1]?.replaceAll(',', ''));

/**
 * Moves the slider one key press at a time and waits for each number before the next press, so
 * from 3 to 8 it presses five times. `from` must be the number the screen starts with, or the
 * first wait fails.
 */
async function lengthen(page: Page, {from, to}: {from: number; to: number}) {
  const slider = page.getByRole('slider');
  // Some callers have just closed a choice of day or frequency with 'Done'. Until that is gone,
  // the keys might not reach the slider.
  await expect(button(page, 'Done')).toBeHidden();
  for (let count = from; count < to; count++) {
    await expect(exactText(page, String(count))).toBeVisible();
    await slider.press('ArrowRight');
  }
  // The last press needs its own wait, since the callers go on at once to read the start date or
  // leave the step.
  await expect(exactText(page, String(to))).toBeVisible();
}

/**
 * Parameters for opening a withdrawal from a holding. They already settle the investor, the plan
 * and the fund, so the walks that use them add just an intent and begin at the plan's length. The
 * digits in `fund_id` return in the order as `fund_scheme_id` 4108.
 */
const HELD_BY_ANITA = {
  isFromFundDetailsPage: true,
  product_account_id: 'account-member-anita',
  member_id: 'member-anita',
  offering: 'ala_carte',
  fund_id: 'fund-4108',
};

/** The start date on the screen, in the form in which it is sent: midnight in India. */
async function startShown(page: Page) {
  // In 'Starts on 1st January of 2027' the `\w\w` swallows the 'st', which leaves '1', 'January'
  // and '2027'. If the text has another form, the parts are undefined and `toISOString` throws, so
  // no wrong date is compared.
  const [, day, month, year] =
    /(\d+)\w\w (\w+) of (\d+)/.exec(await page.getByText('Starts on').innerText()) ?? [];
  // The explicit offset makes the result independent of the time zone in which the walks run.
  // Midnight of 1 January 2027 in India becomes 2026-12-31T18:30:00.000Z, a day earlier in UTC.
  return new Date(`${day} ${month} ${year} 00:00 +0530`).toISOString();
}

test('part of one fund and all of another are switched as shown, once, after a wrong password', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await begin(page, 'switch', 'Rohan');
  await expect(exactText(page, 'New switch')).toBeVisible();
  await expect(button(page, 'Continue')).toBeDisabled();

  await pair(page, 4101, 'HDFC Liquid Fund (G)');
  // 5050 isn't a multiple of 100 and must be refused at once; the 5000 saved after it is what the
  // order carries.
  await retype(amountField(page), 5050);
  await expect(page.getByText('Amount must be multiple of ₹100.')).toBeVisible();
  await saveAmount(page, '5000');
  await button(page, 'Add Switch').click();
  await pair(page, 4103, 'Kotak Liquid Fund (G)');
  // Once the whole holding is chosen there is no amount to type, so `saveAmount` gets none, and
  // the order says ALL_UNITS.
  await sheet(page).getByRole('switch').click();
  await saveAmount(page);
  // What the whole holding is worth depends on the data. It is kept here for two later checks: the
  // total on the summary and the value in the order.
  const all = figureIn(await visible(page, 'switch-pair-1').innerText());
  // The sheet still shows what was saved for its pair.
  await exactText(page, 'Switching ₹ 5,000').click();
  await expect(amountField(page)).toHaveValue('5,000');
  await back(page);
  await expect(sheet(page)).toBeHidden();

  // The first switch loses its target fund. The new target chosen for the second switch must not end up in the first.
  await exactText(page, 'HDFC Liquid Fund (G)').click();
  await button(page, 'Yes').click();
  await shows(page, 'add_fund');
  // Leaving the list without a choice keeps the first pair without a target while the second one
  // gets its new fund.
  await back(page);
  await exactText(page, 'Kotak Liquid Fund (G)').click();
  await button(page, 'Yes').click();
  await pickTarget(page, 'Kotak Floater Fund (G)');
  await expect(visible(page, 'switch-pair-1')).toContainText('Kotak Floater Fund (G)');
  // The second pair is complete again, but one unfinished pair is enough to hold back the whole
  // order.
  await expect(button(page, 'Continue')).toBeDisabled();
  await exactText(page, 'Choose a new fund to switch with').click();
  await pickTarget(page, 'HDFC Liquid Fund (G)');
  await button(page, 'Continue').click();

  // The summary adds up both switches. With one digit of precision the two sums may differ by less
  // than 0.05.
  expect(figureIn(await summary(page).innerText())).toBeCloseTo(5000 + all, 1);
  await askForPassword(page);
  await typeCode(page, '111111');
  await visible(page, 'button-confirm-order').click();
  await expect(page.getByText('Invalid OTP, please enter correct OTP')).toBeVisible();
  await visible(page, 'button-resend-otp').click();
  await typeCode(page);
  // The second press of the double click must send nothing: the record below has room for one
  // refused and one accepted order.
  await visible(page, 'button-confirm-order').dblclick();
  await shows(page, 'transaction_details_screen');
  // `getByTestId` counts hidden elements too, so the confirmation must have left the page and not
  // merely lie behind the new screen.
  await expect(page.getByTestId('button-confirm-order')).toHaveCount(0);

  const order = {
    investor_id: 'member-rohan',
    offering: {code: 'ala_carte', name: CORE},
    otp_scope: 'SWITCH_ORDER',
    instruction: {
      frequency: 'ONE_TIME',
      start_date: null,
      switch_funds: [
        {from: 4101, to: 4201, switch_by: 'AMOUNT', value: 5000},
        {from: 4103, to: 4205, switch_by: 'ALL_UNITS', value: expect.closeTo(all, 1)},
      ],
    },
  };
  // `toMatchObject` ignores additional fields but compares the length of arrays, so a third
  // request or a third pair would fail. `typeCode` without an argument enters the 123456 expected
  // here.
  expect(await callsTo(page, SWITCH)).toMatchObject([{body: {otp: 111111}}, {body: {...order, otp: 123456}}]);
  // The estimate of the tax is requested once for both funds and words them differently from the
  // order: 'Amount' and 'ALL' here, 'AMOUNT' and 'ALL_UNITS' there.
  expect(await callsTo(page, '/tax-on-withdraw')).toMatchObject([
    {body: {funds_split_withdraw: [{withdraw_by: 'Amount', value: 5000}, {withdraw_by: 'ALL'}]}},
  ]);
});

test('an STP starts on the day shown, and failed calls neither skip its password nor show an amount of 0', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await begin(page, 'stp', 'Anita');
  await visible(page, 'dropdown-plan-day').click();
  await page.getByRole('radio', {name: '10th', exact: true}).click();
  await button(page, 'Done').click();
  await expect(exactText(page, 'on 10th')).toBeVisible();
  await lengthen(page, {from: 3, to: 8});
  // The date has to be read now, after the day is chosen and before this step is left, because the
  // order it is compared with is sent several screens later.
  const start_date = await startShown(page);
  await visible(page, 'button-select-frequency').click();
  await pair(page, 4102, 'Canara Robeco Tax Saving Fund (G)');
  await saveAmount(page, '500');
  // The new target fund needs at least ₹1,000.
  await exactText(page, 'Canara Robeco Tax Saving Fund (G)').click();
  await button(page, 'Yes').click();
  await pickTarget(page, 'Canara Robeco Liquid Fund (G)');
  await expect(sheet(page)).toContainText('Amount must be greater than ₹ 1000');
  // Closing the sheet must not hide the problem: the card repeats the message, and the order can't
  // go on until the amount is corrected.
  await page.keyboard.press('Escape');
  await expect(visible(page, 'switch-pair-0')).toContainText('Amount must be greater than ₹ 1000');
  await expect(button(page, 'Continue')).toBeDisabled();
  await visible(page, 'button-switch-amount').click();
  // Such a large amount brings up what is available. The pattern wants plain digits and decimals,
  // so a figure with commas would fail.
  await retype(amountField(page), 500000);
  await expect(page.getByText(/^Available ₹ \d+\.\d\d/)).toBeVisible();
  await saveAmount(page, '2000');

  await setAnswer(page, {path: '/main/oms/v6/transactions/tax-on-withdraw', status: 500});
  // This second failure must not let the order slip past its password, which `confirmByPassword`
  // still has to enter below.
  await setAnswer(page, {path: '/main/oms/v5/instructions/communication-details', status: 500});
  await button(page, 'Continue').click();
  await expect(page.getByText('We couldn’t load the exit load and tax.')).toBeVisible();
  await expect(summary(page)).toContainText('₹ 2,000');
  // Three places stay without a figure and show '-', since a 0 there would read like a real
  // result.
  await expect(exactText(page, '-')).toHaveCount(3);
  await confirmByPassword(page);
  await shows(page, 'transaction_details_screen');
  const switch_funds = [{from: 4102, to: 4207, switch_by: 'AMOUNT', value: 2000}];
  expect(await callsTo(page, SWITCH)).toMatchObject([
    {
      body: {
        investor_id: 'member-anita',
        instruction: {frequency: 'MONTHLY', installments: 8, start_date, switch_funds},
      },
    },
  ]);
});

test('an SWP started from a holding already has its investor, plan and fund', async ({page}) => {
  await logIn(page, '9000000001');
  await open(page, 'withdraw_mf', {...HELD_BY_ANITA, intent: 'swp'});
  // An SWP starts at 12 instalments, as the untouched one in the next walk confirms with its
  // duration of 12.
  await lengthen(page, {from: 12, to: 14});
  const start_date = await startShown(page);
  await visible(page, 'button-select-frequency').click();
  await page.getByPlaceholder('Enter amount').fill('3000');
  await visible(page, 'button-withdraw-update-amount').click();
  await visible(page, 'button-withdraw-confirmation').click();
  await expect(summary(page)).toContainText('₹ 3,000');
  await confirmByPassword(page);
  await shows(page, 'transaction_details_screen');
  // The number of instalments travels as `duration` here, while an STP sends it as `installments`
  // inside its instruction. `recurring` is the string '1', not a number or a boolean.
  const plan = {start_date, duration: 14, recurring: '1', frequency: 'MONTHLY', otp_scope: 'WITHDRAW_ORDER'};
  const funds_split_withdraw = [{fund_scheme_id: 4108, withdraw_by: 'Amount', value: 3000}];
  expect(await callsTo(page, WITHDRAW, 'POST')).toMatchObject([
    {body: {investor_id: 'member-anita', offering: 'ala_carte', ...plan, funds_split_withdraw}},
  ]);
});

/**
 * Moves the clock of the service and that of the page together, since the two would otherwise
 * disagree about the day. `setSystemTime` fires no timers, so an open screen learns of the new
 * time when it next reads the clock. `page.clock.install` has to come before it.
 */
async function setTime(page: Page, now: string) {
  await page.request.post('/service/clock', {data: {now}});
  await page.clock.setSystemTime(now);
}

test('an SWP begun before midnight must be confirmed again after it, with the new start', async ({page}) => {
  // Ten minutes before midnight in India. A start on 1 January needs six days' notice, so this is the last day for it.
  await page.clock.install();
  await setTime(page, '2026-12-26T18:20:00Z');
  await logIn(page, '9000000001');
  await open(page, 'withdraw_mf', {...HELD_BY_ANITA, intent: 'swp'});
  await expect(page.getByText('Starts on 1st January of 2027')).toBeVisible();
  await visible(page, 'button-select-frequency').click();
  await page.getByPlaceholder('Enter amount').fill('3000');
  await visible(page, 'button-withdraw-update-amount').click();
  await visible(page, 'button-withdraw-confirmation').click();

  // 18:35 UTC is 00:05 on 27 December in India. Five days are left until 1 January, one fewer than
  // the notice needs, so the start moves on by a month.
  await setTime(page, '2026-12-26T18:35:00Z');
  await confirmByPassword(page);
  const news = page.getByRole('alertdialog', {name: 'Starts on 1st February of 2027'});
  await news.getByRole('button', {name: 'OK'}).click();
  // Closing the notice must not place the order by itself. The investor has to press the
  // confirmation again, now knowing the new date.
  expect(await callsTo(page, WITHDRAW, 'POST')).toEqual([]);
  await visible(page, 'button-confirm-order').click();
  await shows(page, 'transaction_details_screen');
  // One order in all, starting at midnight of 1 February in India, which is 18:30 UTC on 31
  // January.
  expect(await callsTo(page, WITHDRAW, 'POST')).toMatchObject([
    {body: {start_date: '2027-01-31T18:30:00.000Z', duration: 12}},
  ]);
});

test('a withdrawal begun before midnight must be confirmed again after it, with the new date of the payment', async ({
  page,
}) => {
  await page.clock.install();
  await setTime(page, '2026-12-26T18:20:00Z');
  await logInOnSharedNumber(page, 'Gopal Nair');
  await begin(page, 'withdraw', 'Gopal', 'Short Term Money');
  await takeFrom(page, 4204, '3000');
  await visible(page, 'button-withdraw-confirmation').click();
  await expect(exactText(page, '27 December, 2026')).toBeVisible();

  await setTime(page, '2026-12-26T18:35:00Z');
  // No password is asked for here, so this press would place the order directly if the day hadn't
  // changed since the summary was opened.
  await confirm(page).click();
  // The button is taken without a name, which works as long as the dialog has a single one.
  await page.getByRole('alertdialog', {name: 'Credited by 28 December, 2026'}).getByRole('button').click();
  await expect(exactText(page, '28 December, 2026')).toBeVisible();
  expect(await callsTo(page, WITHDRAW, 'POST')).toEqual([]);
  await confirm(page).click();
  await shows(page, 'transaction_details_screen');
  // The date sent is midnight of 28 December in India, the day in the notice and not the 27
  // December shown at first.
  expect(await callsTo(page, WITHDRAW, 'POST')).toMatchObject([
    {body: {funds_split_withdraw: [{value: 3000, expected_withdrawal_date: '2026-12-27T18:30:00Z'}]}},
  ]);
});

test('an order without a password is sent once on a double press, and a refusal is shown on the summary', async ({
  page,
}) => {
  await logInOnSharedNumber(page, 'Gopal Nair');
  await begin(page, 'withdraw', 'Gopal', 'Short Term Money');
  await takeFrom(page, 4204, '3000');
  await visible(page, 'button-withdraw-confirmation').click();
  const body = {errors: [{description: 'This folio is frozen'}]};
  // Without `times` the refusal is used up by one request, so the next attempt reaches the
  // service.
  await setAnswer(page, {method: 'POST', path: `/main/oms/v5${WITHDRAW}`, status: 422, body});
  await button(page, 'Confirm Withdrawal').click();
  await expect(exactText(page, 'This folio is frozen')).toBeVisible();
  // If the order's status can't be loaded, the investor must not be told to order again.
  await page.route('**/advisory/v5/transactions/*', route => route.fulfill({status: 500}), {times: 1});
  // Two presses may add one order. Together with the refused attempt the record must hold 2
  // requests, not 3.
  await confirm(page).dblclick();
  await shows(page, 'transaction_details_screen');
  await expect(exactText(page, 'We couldn’t load the status of your order.')).toBeVisible();
  // The route that failed was limited to one use, so this loads the actual status, and no order is
  // sent again.
  await button(page, 'Try again').click();
  await expect(visible(page, 'text-transaction-status-name')).toContainText('Gopal Nair');
  const orders = await callsTo(page, WITHDRAW, 'POST');
  expect(orders).toHaveLength(2);
  // `toEqual` also fails on additional fields, so a password sent with this order would be
  // noticed. `objectContaining` loosens that for the fund alone.
  expect(orders[1]?.body).toEqual({
    investor_id: 'member-gopal',
    offering: 'debt',
    start_date: null,
    duration: 12,
    recurring: '0',
    frequency: 'ONE_TIME',
    withOTP: false,
    funds_split_withdraw: [
      expect.objectContaining({fund_scheme_id: 4204, withdraw_by: 'Amount', value: 3000}),
    ],
  });
});

test('an order still opens its transaction, or says that it failed, if a link has opened another one meanwhile', async ({
  page,
}) => {
  await logInOnSharedNumber(page, 'Gopal Nair');
  // Places a withdrawal whose answer takes three seconds, and follows a link before it arrives.
  // `answer` is spread last and can turn the reply into a refusal; an empty object changes nothing
  // but the delay.
  async function orderAndFollowALink(answer: object) {
    await begin(page, 'withdraw', 'Gopal', 'Short Term Money');
    await takeFrom(page, 4204, '3000');
    await visible(page, 'button-withdraw-confirmation').click();
    await setAnswer(page, {method: 'POST', path: `/main/oms/v5${WITHDRAW}`, delay: 3000, ...answer});
    await button(page, 'Confirm Withdrawal').click();
    await follow(page, 'kovantra://go/withdraw_mf?intent=switch');
    // The summary must be out of sight before the answer comes, or the walk would test the
    // ordinary way to the transaction.
    await expect(visible(page, 'button-withdraw-place-order')).toHaveCount(0);
  }
  await orderAndFollowALink({status: 422, body: {errors: [{description: 'This folio is frozen'}]}});
  await expect(page.getByText('Your last order wasn’t placed.')).toBeVisible();
  await back(page);
  await orderAndFollowALink({});
  await shows(page, 'transaction_details_screen');
  await expect(visible(page, 'text-transaction-status-name')).toContainText('Gopal Nair');
});

test('the result of an order is shown on home, if a link has led there meanwhile', async ({page}) => {
  await logInOnSharedNumber(page, 'Gopal Nair');
  await begin(page, 'withdraw', 'Gopal', 'Short Term Money');
  await takeFrom(page, 4204, '3000');
  await visible(page, 'button-withdraw-confirmation').click();
  // The delay leaves time for the link to lead home while the order is still unanswered.
  await setAnswer(page, {method: 'POST', path: `/main/oms/v5${WITHDRAW}`, delay: 3000});
  await button(page, 'Confirm Withdrawal').click();
  await follow(page, 'kovantra://go/home_tab');
  await shows(page, 'home_tab');
  await expect(page.getByText('Your order was placed.')).toBeVisible();
  // Home shortens amounts to thousands, so ₹ 3,000 appears as 3.00 K.
  await expect(visible(page, 'sip-and-transactions')).toContainText(/In Progress Withdrawals₹\s3.00\sK/);
});

test('a switch can wait until a nominee is added, and can be discarded', async ({page}) => {
  await logInOnSharedNumber(page, 'Meera Nair');
  await begin(page, 'switch', 'Meera');
  await pair(page, 4101, 'HDFC Liquid Fund (G)');
  await saveAmount(page, '1000');
  await button(page, 'Continue').click();
  await button(page, 'Confirm Switch').click();
  await button(page, 'Update Nominee Details').click();
  // The form for the nominee is opened but left empty; coming back from it must find the switch as
  // it was.
  await expect(visible(page, 'input-nft-nominee-name')).toHaveValue('');
  await back(page);
  await expect(summary(page)).toContainText('₹ 1,000');

  await button(page, 'Back').click();
  await expect(exactText(page, 'Switching ₹ 1,000')).toBeVisible();
  await button(page, 'Back').click();
  // Agrees to discard the switch. Choosing the plan again must then begin with an empty one,
  // without the earlier pair.
  await button(page, 'Yes').click();
  await page.getByRole('radio', {name: CORE}).click();
  await visible(page, 'button-choose-my-funds').click();
  await expect(exactText(page, 'New switch')).toBeVisible();
  await back(page);
  await shows(page, 'home_tab');
  // The pattern covers both the order and the request for a password: neither may have been sent
  // along the way.
  expect(await callsTo(page, /transactions\/switch|instructions\/otp/)).toEqual([]);
});

test('a manager’s weekly STP becomes one request for approval', async ({page}) => {
  // Managers may not load the chart on a factsheet, which shows a notice.
  await page.addLocatorHandler(
    page.getByRole('alertdialog', {name: 'Request blocked'}),
    notice => notice.getByRole('button', {name: 'OK'}).click(),
    {noWaitAfter: true},
  );
  // The handler above has to be in place before a screen raises the notice. Playwright runs it
  // when the dialog is in the way of a step, and `noWaitAfter` lets that step go on without
  // waiting for the dialog to disappear.
  await page.goto('/');
  await button(page, 'Login').waitFor();
  const link = await (await page.request.get('/service/manager-link?mobile=9000000001')).text();
  // The link travels inside a query parameter, so it is encoded; otherwise an '&' within it would
  // cut it short.
  await page.goto(`/?link=${encodeURIComponent(link)}`);
  await visible(page, 'bottom-tab-mutual-funds').waitFor();
  await begin(page, 'stp', 'Rohan');
  await visible(page, 'dropdown-plan-frequency').click();
  await page.getByRole('radio', {name: 'Weekly'}).click();
  await button(page, 'Done').click();
  // A weekly plan starts at 4 instalments, a monthly one at 3, so `from` differs from the earlier
  // STP.
  await lengthen(page, {from: 4, to: 8});
  await visible(page, 'button-select-frequency').click();
  await pair(page, 4101, 'HDFC Liquid Fund (G)');
  await saveAmount(page, '4000');
  await button(page, 'Continue').click();
  await button(page, 'Confirm STP').click();
  await visible(page, 'rm-change-request-creation-stp').dblclick();
  await button(page, 'OK').click();
  await shows(page, 'home_tab');

  const requests = await callsTo(page, '/change_request');
  expect(requests).toMatchObject([{body: {investor_id: 'member-rohan', type: 'stp'}}]);
  // The plan may sit in the body as text within text, where its quotes are escaped. Without the
  // backslashes the fragments below match at any depth, but they still depend on the order of the
  // keys.
  const sent = JSON.stringify(requests[0]?.body).replaceAll('\\', '');
  expect(sent).toContain('"frequency":"WEEKLY","installments":8');
  expect(sent).toContain('"from":4101,"to":4201,"switch_by":"AMOUNT","value":4000');
  expect(await callsTo(page, /transactions\/switch|instructions\/otp/)).toEqual([]);
});

test('the back key goes back step by step through a withdrawal, and four wrong passwords block it', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await begin(page, 'withdraw', 'Rohan');
  await takeFrom(page, 4101, '2000');
  await visible(page, 'button-withdraw-confirmation').click();
  await askForPassword(page);
  await typeCode(page, '111111');
  // Each request must be on record before the next press, as a press during a running one might
  // have no effect. The wrong password stays typed in and is sent four times.
  for (const tries of [1, 2, 3, 4]) {
    await visible(page, 'button-confirm-order').click();
    await expect.poll(async () => (await callsTo(page, WITHDRAW, 'POST')).length).toBe(tries);
  }
  await expect(page.getByText('Number of requests exceeded')).toBeVisible();
  await expect(visible(page, 'button-confirm-order')).toBeDisabled();
  await expect(visible(page, 'button-resend-otp')).toHaveCount(0);

  await back(page);
  await expect(summary(page)).toContainText('₹ 2,000');
  await back(page);
  await expect(visible(page, 'button-withdraw-confirmation')).toBeVisible();
  await back(page);
  // Going back from the chosen amounts would lose them, so the app asks first; the earlier steps
  // back kept them and asked nothing.
  await expect(page.getByText('Your changes are not saved.')).toBeVisible();
  await button(page, 'Yes').click();
  // The steps come in reverse, from the funds out to the investor. Each one must be on the screen
  // before the next press, or two presses could count as one.
  for (const step of ['Invested Funds', 'Choose a plan to withdraw from', 'Choose an investor']) {
    await expect(exactText(page, step)).toBeVisible();
    await back(page);
  }
  await shows(page, 'home_tab');
});
