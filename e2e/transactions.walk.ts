/*
 * Walks through an investor's transactions: the history and its cards, what can be done with one
 * of them (skip, cancel, pay, extend, retry), and the statements requested from the profile. Many
 * walks start with `openList` and then let `openCard` find a transaction by its amount, since its
 * place in the list may change. Answers that fail or come late are set before the press that needs
 * them, and the requests read back with `callsTo` show what was sent and how often. The helpers
 * keep no state of their own; what a walk changes on the service shows in its later steps.
 */
import {button, text} from './finding';
import {answerBank, endsOn, orders, payBy, pressTwice, row} from './paying';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  open,
  type Page,
  type Route,
  returnInDays,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

// Gives each walk of this file two minutes in place of the configured limit.
test.describe.configure({timeout: 120_000});

const FAMILY = '9000000001';
const EVERY_KIND = '9000000013';
const HISTORY = '/main/oms/v2/exports/investment-history';
const RETRY = '/main/oms/v5.1/orders/retry';

/**
 * The body of a request to cancel. Skipping one instalment sends `cancel_all` false and a null
 * reason; cancelling the whole SIP sends true and the reason the investor gave.
 */
type Cancellation = {
  cancel_all: boolean;
  cancel_reason: string | null;
  transaction_id: string;
  investor_id: string;
};

const cancellations = async (page: Page) =>
  (await callsTo<Cancellation>(page, '/cancel')).map(({body}) => body);
/**
 * Page numbers come out of the query as strings, so they are compared with '1' and '2', not with
 * numbers.
 */
const pagesAsked = async (page: Page) => (await callsTo(page, HISTORY)).map(({query}) => query.page);
/**
 * Finds cards by amount. The text before and after it is checked, so '4,100' passes over '₹
 * 14,100', and '10' would pass over '₹ 10,000'. The amount goes into the pattern unescaped, which
 * lets a caller write '4,9[05]0' for two amounts at once.
 */
const cards = (page: Page, amount: string) =>
  visible(page, /^card-transactions-/).filter({hasText: new RegExp(`₹\\s${amount}(?![\\d,])`)});

/** Presses the back key while a request is waiting for its answer. */
async function backDuring(page: Page, address: string, press: () => Promise<unknown>) {
  // The function given to a Promise runs at once, so `hold` has its real value before `page.route`
  // receives it below.
  let hold = (_: Route) => {};
  const held = new Promise<Route>(resolve => {
    hold = resolve;
  });
  // The handler just passes the route on and doesn't answer it, so the request hangs until
  // `continue`. With `times: 1` later requests to the same address go through.
  await page.route(address, hold, {times: 1});
  // `press` must not wait for the answer itself, because the answer is released further down and
  // the walk would hang.
  await press();
  // The back key counts as pressed during the request only if that request has already left the
  // page.
  const route = await held;
  await page.keyboard.press('Escape');
  await route.continue();
}

/**
 * Waits for the first card, because callers count requests or search the list right afterwards.
 */
async function openList(page: Page, mobile: string) {
  await logIn(page, mobile);
  await visible(page, 'button-all-transactions').click();
  await visible(page, 'card-transactions-0').first().waitFor();
}

/**
 * Scrolls down until `isThere` gives something truthy, such as a count above 0. It looks before
 * each turn of the wheel, so it doesn't move past what is already there. `toPass` repeats the
 * round after 150 ms for as long as the walk has time, so `isThere` is called many times and must
 * not change anything.
 */
async function scrollUntil(page: Page, isThere: () => Promise<unknown>, step = 400) {
  // The wheel acts on what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(195, 500);
  await expect(async () => {
    if (!(await isThere())) await page.mouse.wheel(0, step);
    expect(await isThere()).toBeTruthy();
  }).toPass({intervals: [150]});
}

async function openCard(page: Page, amount: string) {
  // Callers may still be on their way back from another screen, so the list has to be there before
  // the search begins.
  await shows(page, 'transactions_screen');
  await scrollUntil(page, () => cards(page, amount).count());
  await cards(page, amount).first().click();
  // Makes sure that the details have opened, and for this amount, before the caller presses a
  // button on them.
  await expect(visible(page, 'card-transaction-details')).toContainText(amount);
}

test('the history loads page by page, and stops at its end', async ({page}) => {
  await openList(page, FAMILY);
  expect(await pagesAsked(page)).toEqual(['1']);
  // Lets the second page fail once. The list must then offer another try instead of ending early
  // or asking on its own.
  await setAnswer(page, {path: HISTORY, status: 500, body: {}});
  await scrollUntil(page, () => text(page, 'We couldn’t load more transactions.').count(), 1500);
  await button(page, 'Try again').click();
  // Three requests so far: page 1, the failed page 2 and its repetition.
  await expect.poll(() => pagesAsked(page)).toHaveLength(3);
  // An empty page marks the end. It is prepared for up to 50 requests, so a list that didn't stop
  // would show up in the record as more than one request for page 3 or beyond.
  await setAnswer(page, {path: HISTORY, body: {data: []}, times: 50});
  await scrollUntil(page, async () => (await pagesAsked(page)).length > 3, 1500);
  // The cards count from 0, so this is the sixtieth.
  await visible(page, /^card-transactions-59$/).click();
  await expect(text(page, 'Transaction Successful')).toBeVisible();
  expect(await pagesAsked(page)).toEqual(['1', '2', '2', '3']);
  await back(page);
  // The list must come back where it was left, not at its top.
  await expect(visible(page, /^card-transactions-58$/)).toBeInViewport();
});

test('an instalment is skipped, and later its SIP is cancelled with a reason', async ({page}) => {
  await openList(page, EVERY_KIND);
  await openCard(page, '4,100');
  await expect(text(page, /^Retry|investment failed/i)).toHaveCount(0);
  await visible(page, 'card-transaction-details-btn-see-more').click();
  await expect(visible(page, 'base-card-4101')).toContainText('₹ 2,100');
  await back(page);
  await button(page, 'Skip or Cancel Transaction').click();
  // The next instalment comes with the list, which is asked for again.
  await setAnswer(page, {path: '/main/advisory/v5/transactions', status: 500});
  // Two presses may send one cancellation; a second one would turn up in `more` at the end.
  await pressTwice(page, 'Skip Installment');
  await expect(text(page, 'SIP Skipped')).toBeVisible();

  await openCard(page, '4,100');
  await button(page, 'Skip or Cancel Transaction').click();
  await button(page, 'Cancel SIP').click();
  await expect(button(page, 'Confirm Cancel')).toBeDisabled();
  await row(page, 'Others').click();
  await button(page, 'Explore Direct Benefits').click();
  await expect(text(page, 'Select a plan')).toBeVisible();
  // The detour to another offer must not lose the chosen reason: the field that belongs to
  // 'Others' is still there to be filled.
  await back(page);
  // The leading space is sent as typed, which the expected body below confirms.
  await visible(page, 'other-cancel-reason').fill(' Moving house');
  // If the lists can't be loaded afterwards, the investor must not be told to cancel again.
  await setAnswer(page, {path: '/main/advisory/v5/transactions', status: 500});
  // Pressing back while the cancellation is under way must neither hide its result nor lead to a
  // second request.
  await backDuring(page, '**/cancel', () => pressTwice(page, 'Confirm Cancel'));
  await expect(text(page, 'Transaction Cancelled')).toBeVisible();
  await expect(cards(page, '4,100')).toHaveCount(0);

  const [skip, cancel, ...more] = await cancellations(page);
  expect(skip).toMatchObject({cancel_all: false, cancel_reason: null, investor_id: 'member-kavya'});
  expect(cancel).toMatchObject({cancel_all: true, cancel_reason: ' Moving house'});
  // After the skip, the same amount on the list stands for the next instalment, so the two
  // requests must name different transactions.
  expect(cancel?.transaction_id).not.toBe(skip?.transaction_id);
  expect(more).toEqual([]);
  await back(page);
  await shows(page, 'home_tab');
  await expect(text(page, 'Outdated SIPs Found')).toHaveCount(0);
});

test('an instalment that has fallen due meanwhile can’t be skipped, and isn’t offered to be skipped again', async ({
  page,
}) => {
  await openList(page, EVERY_KIND);
  await openCard(page, '4,100');
  // Five days of 86,400,000 ms each. Just the service's clock moves, so the open screen still
  // offers a skip that the service now refuses.
  const now = new Date(Date.now() + 5 * 86_400_000).toISOString();
  await page.request.post('/service/clock', {data: {now}});
  await button(page, 'Skip or Cancel Transaction').click();
  await button(page, 'Skip Installment').click();
  await expect(text(page, 'It is too late to cancel this transaction')).toBeVisible();
  await shows(page, 'transaction_details_screen');
  // After the refusal the screen must have caught up, or the investor would run into the same
  // answer again.
  await expect(button(page, 'Skip or Cancel Transaction')).toHaveCount(0);
});

test('on a later day an open transaction offers only what still can be done, and the open list is current', async ({
  page,
}) => {
  await page.clock.install();
  await openList(page, EVERY_KIND);
  await openCard(page, '4,100');
  await button(page, 'Modify Transaction').click();
  await expect(text(page, 'You are modifying your SIP')).toBeVisible();
  // 32 days are longer than any month. The form for the change was left open meanwhile and has to
  // give way to the transaction as it is now.
  await returnInDays(page, 32);
  await expect(text(page, 'Transaction Successful')).toBeVisible();
  await expect(text(page, 'You are modifying your SIP')).toHaveCount(0);
  await expect(button(page, /^(Modify|Skip or Cancel) Transaction$/)).toHaveCount(0);

  // On some days the list is so short that it asks for its second page too.
  const loads = async () => (await pagesAsked(page)).filter(asked => asked === '1').length;
  await back(page);
  // `openList` made the first of these loads; each return after days away must add exactly one.
  await expect.poll(loads).toBe(2);
  await returnInDays(page, 64);
  await expect.poll(loads).toBe(3);
});

test('whoever cancels one part of a split order reads of the other, which stays', async ({page}) => {
  await openList(page, EVERY_KIND);
  await openCard(page, '1,00,000');
  await button(page, 'Cancel Transaction').click();
  await expect(text(page, /This order has another part: ₹ 43,000 on \d/)).toBeVisible();
  await button(page, 'Confirm & Cancel').click();
  await expect(text(page, 'Transaction Cancelled')).toBeVisible();
  await openCard(page, '43,000');
  await button(page, 'Cancel Transaction').click();
  // With its sibling cancelled, this part stands alone, so the question must no longer mention
  // another one.
  await expect(text(page, /one time investment of ₹ 43,000/)).not.toContainText('another part');
});

test('a cancellation that fails, or works only partly, isn’t shown as done; cancelling an audit’s sale cancels its purchase', async ({
  page,
}) => {
  await openList(page, EVERY_KIND);
  // Neither pair of statuses may pass for a success: not two answers of 200, and not a 204 beside
  // a refusal.
  for (const [sale, purchase] of [
    [200, 200],
    [204, 422],
  ]) {
    await openCard(page, '4,900');
    const answers = [sale, purchase];
    // One attempt sends two requests, and `shift` hands out the statuses in the order of their
    // arrival. Both are answered in the browser and don't reach the service, so the transaction is
    // still there for the next round.
    await page.route('**/cancel', route => route.fulfill({status: answers.shift()}), {times: 2});
    await button(page, 'Cancel Transaction').click();
    await button(page, 'Confirm & Cancel All').click();
    await expect(text(page, /^We couldn’t confirm this/)).toBeVisible();
    await expect(text(page, 'Transaction Cancelled')).toHaveCount(0);
    await button(page, 'Home').click();
    await visible(page, 'button-all-transactions').click();
  }

  // The prepared answers are used up, so this time the service itself cancels.
  await openCard(page, '4,900');
  await button(page, 'Cancel Transaction').click();
  await button(page, 'Confirm & Cancel All').click();
  await expect(text(page, 'Transaction Cancelled')).toBeVisible();
  // That a card is missing means something only after the list has been scrolled as far as
  // 'Completed'.
  await scrollUntil(page, () => text(page, 'Completed').count());
  await expect(cards(page, '4,9[05]0')).toHaveCount(0);
  // The set counts repeated attempts on one transaction once, so 2 means that the sale and the
  // purchase each had their own request.
  expect(new Set((await cancellations(page)).map(body => body.transaction_id)).size).toBe(2);
});

test('on a narrow phone a fact without a value leaves no empty line below its name', async ({page}) => {
  await page.setViewportSize({width: 320, height: 640});
  await openList(page, EVERY_KIND);
  await openCard(page, '4,900');
  const name = text(page, 'This is part of your portfolio health actions.');
  const fact = visible(page, 'chevron-down').filter({has: name});
  // `offsetHeight` includes padding and borders. For a name 40 points high the row may measure 73
  // at most; an empty line for the missing value would push it above that.
  const [whole, needed] = await Promise.all(
    [fact, name].map(place => place.evaluate((node: HTMLElement) => node.offsetHeight)),
  );
  // 16 points above and below, and the line that ends the row.
  expect(whole).toBeLessThanOrEqual(Number(needed) + 33);
});

test('Pay Now pays the transaction on the screen, and home stops asking for it', async ({page}) => {
  await openList(page, FAMILY);
  await text(page, 'Payment pending. Pay now').click();
  await visible(page, 'pay-now-banner').click();
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Succeed');
  await endsOn(page, 'Investment of ₹ 10,000 for Rohan Mehta');
  // Paying must settle the existing transaction, so no new order may appear beside it.
  expect(await orders(page)).toEqual([]);
  await back(page);
  await expect(visible(page, 'sip-and-transactions')).toContainText(/in progress/i);
  await expect(visible(page, 'pressable-open-web-view').filter({hasText: /pay now/i})).toHaveCount(0);
});

test('the card on home opens the same payment once', async ({page}) => {
  await logIn(page, FAMILY);
  await pressTwice(page, /pay now/i);
  await shows(page, 'payment_wizard');
  await expect(text(page, /10,000/).first()).toBeVisible();
  // The two presses together may start the payment once, or the investor could end up with two of
  // them.
  expect(await callsTo(page, /transactions\/.+\/initiate/)).toHaveLength(1);
});

test('a SIP that is running out can be extended from its banner', async ({page}) => {
  await openList(page, EVERY_KIND);
  await openCard(page, '4,200');
  await visible(page, 'renew-sip-banner').click();
  await visible(page, 'button-choose-a-payment-mode').click();
  await button(page, /^Confirm Investment/).click();
  await endsOn(page, 'Investment of ₹ 4,200 for Kavya Iyer');

  // The list is opened again from home, so the card is checked as it stands after the extension.
  await button(page, 'Close').click();
  await visible(page, 'button-all-transactions').click();
  await scrollUntil(page, () => cards(page, '4,200').count());
  await expect(cards(page, '4,200')).not.toContainText('SIP is running out');
});

test('refused orders can be placed again, and each screen keeps showing its own transaction', async ({
  page,
}) => {
  await openList(page, EVERY_KIND);
  await text(page, 'Payment has failed. Retry now').click();
  await button(page, 'Retry').click();
  await page.getByRole('radio').filter({visible: true}).first().click();
  await button(page, 'Get OTP').click();
  await typeCode(page, '111111');
  await button(page, 'Confirm').click();
  await expect(text(page, 'Invalid OTP, please enter correct OTP')).toBeVisible();
  await visible(page, 'button-resend-otp').click();
  await typeCode(page);
  // The double press and the back key come together here, and the retry must still end on its own
  // result.
  await backDuring(page, '**/orders/retry', () => pressTwice(page, 'Confirm'));
  await endsOn(page, 'Investment of ₹ 2,500 for Kavya Iyer');
  const retries = await callsTo<{order_ids: string[]}>(page, '/orders/retry');
  // One request had the wrong code and one the right code. Both carry the two refused orders
  // together, and neither the second press nor the back key has added a third.
  expect(retries.map(({body}) => body.order_ids.length)).toEqual([2, 2]);

  await back(page);
  // The screen below belongs to the old transaction and must go on showing its failure, but
  // without offering the retry that has been used.
  await expect(text(page, 'Transaction Failed')).toBeVisible();
  await expect(button(page, 'Retry')).toHaveCount(0);
  await back(page);
  await expect(cards(page, '2,500').first()).toContainText('Money transfer requested');
  await expect(text(page, 'Payment has failed. Retry now')).toHaveCount(0);
});

/** Goes up to the confirmation by which a failed transaction's orders are placed again. */
async function toRetry(page: Page) {
  await openList(page, EVERY_KIND);
  await text(page, 'Payment has failed. Retry now').click();
  await button(page, 'Retry').click();
  await page.getByRole('radio').filter({visible: true}).first().click();
  await button(page, 'Get OTP').click();
  // Stops short of 'Confirm', so a caller can still prepare the answer to the retry.
  await typeCode(page);
}

// The query is a function because the second case needs the id of a transaction that becomes known
// only after `toRetry` has opened it. `as const` keeps each entry a tuple, so its three parts have
// their own types.
for (const [where, route, query] of [
  ['another screen', 'withdraw_mf', async () => 'intent=switch'],
  [
    'the failed transaction',
    'transaction_details_screen',
    async (page: Page) => {
      // The '.' after the last slash leaves out the request for the whole list, which has no id.
      // The last segment of the path is the id: '/transactions/42' would give '42'.
      const [asked] = await callsTo(page, /\/advisory\/v5\/transactions\/./);
      return `investorId=member-kavya&transactionId=${asked?.path.split('/').at(-1)}`;
    },
  ],
] as const)
  test(`orders that are placed again while a link opens ${where} can’t be placed a third time`, async ({
    page,
  }) => {
    await toRetry(page);
    await setAnswer(page, {path: RETRY, delay: 2000});
    // The wait starts before the press, so the answer can't come unnoticed; it is awaited after
    // the link has opened.
    const answered = page.waitForResponse('**/orders/retry');
    await button(page, 'Confirm').click();
    await follow(page, `kovantra://go/${route}?${await query(page)}`);
    await shows(page, route);
    await (await answered).finished();
    // In this case the screen opened by the link lies over the transaction and has to be left
    // first; in the other case the link already leads to the transaction.
    if (route === 'withdraw_mf') await back(page);
    await endsOn(page, 'Money transfer requested');
    await expect(button(page, 'Retry')).toHaveCount(0);
    expect(await callsTo(page, '/orders/retry')).toHaveLength(1);
    await follow(page, 'kovantra://go/home_tab');
    await expect(visible(page, 'sip-and-transactions')).toContainText(/In Progress Investments \(2\)/);
  });

test('if orders are refused again, the reason is told', async ({page}) => {
  await toRetry(page);
  // The code is accepted here but the orders are not, and the description in the answer must reach
  // the investor.
  await setAnswer(page, {path: RETRY, status: 422, body: {errors: [{description: 'The fund is closed'}]}});
  await button(page, 'Confirm').click();
  await expect(text(page, 'The fund is closed')).toBeVisible();
});

test('links without parameters lead home, and a single unhealthy SIP opens directly', async ({page}) => {
  await logIn(page, EVERY_KIND);
  for (const route of [
    'transaction_details_screen',
    'capture_cancel_reason',
    'retry?transaction=1&investorId=2',
  ]) {
    // Each round starts from the list again, so that being on home afterwards is the work of the
    // link and not a leftover of the round before.
    await open(page, 'transactions_screen');
    await shows(page, 'transactions_screen');
    await follow(page, `kovantra://go/${route}`);
    await shows(page, 'home_tab');
  }
  await follow(page, 'kovantra://go/transactions_screen?sipHealthAdvisory=true');
  await shows(page, 'invest_mf');
});

test('the four statements are requested with what their pages show', async ({page}) => {
  // Sends the form and returns the query of the latest matching request. The last one is taken
  // because the history's address has already been asked by an earlier search. Arriving at
  // 'accounts' comes first, so the request is on record.
  const send = async (path: string) => {
    await visible(page, 'continue-button').click();
    await shows(page, 'accounts');
    return (await callsTo(page, path)).at(-1)?.query;
  };
  // Waits until the option has disappeared, so the next press doesn't land on a sheet that is
  // still closing.
  const choose = async (field: string, option: string) => {
    await visible(page, field).click();
    await row(page, option).click();
    await expect(row(page, option)).toHaveCount(0);
  };
  // Picks the first year on offer and returns what the request should contain. The filter waits
  // until the field shows digits instead of its prompt; a text like '2025 - 2026' is then split
  // into its two years.
  const year = async () => {
    await visible(page, 'financial-year').click();
    await page.getByRole('radio').filter({visible: true}).first().click();
    const [from_year, to_year] = (
      await visible(page, 'financial-year').filter({hasText: /\d/}).innerText()
    ).split(' - ');
    return {investor_id: 'member-rohan', from_year, to_year};
  };
  await logIn(page, FAMILY);
  await page.getByLabel('Profile', {exact: true}).filter({visible: true}).click();

  await visible(page, 'card-transaction-history').click();
  await choose('transaction-type-select', 'Switch');
  await choose('plan-select', 'All Plans');
  await choose('date-range-select', 'Last 7 Days');
  await visible(page, 'continue-button').click();
  await expect(text(page, 'No transactions found')).toBeVisible();
  await visible(page, 'member-rohan').click();
  await row(page, 'Anita Mehta').click();
  // Another investor makes the earlier choices invalid, so the form has to be filled in again
  // before it can be sent.
  await expect(visible(page, 'continue-button')).toBeDisabled();
  await choose('transaction-type-select', 'Invest');
  await choose('plan-select', 'Short Term Money');
  await choose('date-range-select', 'From beginning');
  await follow(page, 'kovantra://go/withdraw_mf?intent=withdraw');
  await visible(page, 'button-select-product-account').waitFor();
  // A link has opened a withdrawal over the half-finished form; going back must find the form with
  // its investor still chosen.
  await back(page);
  await shows(page, 'summary_screen');
  await expect(visible(page, 'member-anita')).toBeVisible();
  // The wait begins before the form is sent, because the message may be gone again by the time
  // `send` returns.
  const toast = text(page, 'Email sent successfully').waitFor();
  // The request uses codes for what the page shows: 'Short Term Money' becomes 'debt', and 'From
  // beginning' becomes 'b' where a number of months would stand.
  expect(await send(HISTORY)).toMatchObject({
    investor_id: 'member-anita',
    transaction_type: 'INVEST',
    offering: 'debt',
    last_months: 'b',
    email_me: '1',
  });
  await toast;

  await visible(page, 'card-tax-statement').click();
  // The year is read before sending, since the form is left afterwards.
  const taxYear = await year();
  expect(await send('/generate-tax-statement')).toMatchObject(taxYear);

  await visible(page, 'card-capital-gains').click();
  const gainsYear = await year();
  expect(await send('/generate-realized-capital-gains-report')).toMatchObject(gainsYear);

  await visible(page, 'card-fund-holdings').click();
  await visible(page, 'dropdown-holdings-date').click();
  await visible(page, 'button-date-continue').click();
  // The date offered depends on the day of the run, so just its presence in the request is
  // checked.
  expect(await send('/member-rohan/investments/send-email')).toHaveProperty('as_on_date');
});
