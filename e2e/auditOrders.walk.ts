/*
 * Places the recommended orders, and compares the amounts that the screens showed with the
 * requests that were sent. Funds held here go into one bulk order. Outside funds are either
 * switched into liquid funds first, with a draft order after that, or sold by one bulk order on an
 * exchange. Many steps lose or refuse an answer on purpose: `setAnswer` and `page.route` have to
 * come just before the action they disturb, and the checks after it look for orders sent twice or
 * forgotten. The last tests cancel such orders again.
 */
import {bodiesOf, button, shortRupeesOf, text} from './finding';
import {pressTwice} from './paying';
import {openedLinks} from './profile';
import {
  back,
  callsTo,
  expect,
  logIn,
  open,
  type Page,
  type Route,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

test.describe.configure({timeout: 120_000});

const RITU = '9000000020';
const BULK = '/main/advisory/v5/users/transactions/bulk-submit';
const SWITCH = '/main/oms/v5/transactions/switch';
const DRAFT = '/main/advisory/v1/instructions/draft';

/**
 * These types name just the parts of the request bodies that the tests read. One `Order` holds
 * both the sale and the purchases paid from it.
 */
type Line = {fund_scheme_code: string; folio_number: string; withdraw_by: string; value: number};
type Order = {
  investor_id: string;
  offering: {code: string};
  instruction: {withdraw: {funds_split_withdraw: Line[]}; invest: {funds_split: {amount: number}[]}};
};
type Password = {otp_scope: string; contact_detail: string};
/**
 * A confirmed order carries two passwords, its own and a nested one for the nominee rules. Each
 * has its own scope and contact, which may differ.
 */
type Confirmed = Password & {nominee_compliance_otp: Password};
type Bulk = Confirmed & {rebalance_instructions: Order[]; intent: string};
type Switch = Confirmed & {instruction: {switch_funds: {from: number; to: number; switch_by: string}[]}};

/**
 * Drops everything but digits, so "₹ 1,23,456" becomes 123456. It fits whole rupees only: "10.50"
 * would become 1050, and a text without digits gives 0.
 */
const rupees = (shown: string) => Number(shown.replace(/\D/g, ''));
/**
 * Reading all texts doesn't wait for any to appear, so the cards must be on the page before this
 * is called.
 */
const amountsOn = async (page: Page, card: string) =>
  (await visible(page, card).getByTestId('base-card-value').allInnerTexts()).map(rupees);
/**
 * Keeps the order of the plans and of the funds within them, since the result is compared with the
 * amounts in the sequence in which the screen listed them.
 */
const purchasesOf = (orders: Order[]) =>
  orders.flatMap(({instruction}) => instruction.invest.funds_split.map(({amount}) => amount));

async function toReport(page: Page) {
  await visible(page, 'audit-entry-card').getByText(/% is/).click();
  await shows(page, 'audit_health_report');
}

/** `account` chooses between the funds held here and those held elsewhere, if there is advice for both. */
async function toExits(page: Page, account?: RegExp) {
  await toReport(page);
  await button(page, 'View Recommended Actions').click();
  if (account) {
    await text(page, 'Take Action').click();
    await page.getByRole('radio', {name: account}).click();
    await button(page, 'Continue').click();
  }
  await shows(page, 'audit_recommended_exit');
}

/** Goes on from the page for reinvesting, and returns the amounts that it showed. */
async function passReinvestment(page: Page) {
  await shows(page, 'audit_reinvest_recommendation');
  // The button stays disabled while there is no split, so waiting for it makes sure that the
  // amounts can be read on the next line.
  await expect(button(page, 'View Summary')).toBeEnabled();
  const amounts = await amountsOn(page, 'recommended-reinvest-funds');
  await button(page, 'View Summary').click();
  return amounts;
}

async function enterPassword(page: Page, channel: 'Mobile' | 'Email', code?: string) {
  await text(page, `Get OTP via ${channel}`).click();
  // The pattern is anchored, because a plain "Get OTP" would also match the longer "Get OTP via
  // Mobile".
  await button(page, /^Get OTP$/).click();
  await typeCode(page, code);
  await expect(visible(page, 'button-confirm-order')).toBeEnabled();
}

const confirm = (page: Page) => visible(page, 'button-confirm-order').click();

/**
 * Takes a fund off the list of exits, so that it isn't sold. Nothing happens if no card has the
 * text, so callers find a wrong name only through their later counts.
 */
async function keep(page: Page, fund: string) {
  const cards = visible(page, 'recommended-exit-funds-swipe');
  const card = cards.filter({hasText: fund});
  // An unloaded list has no cards either, and without this wait the fund would seem to be gone
  // already.
  await cards.first().waitFor();
  await expect(async () => {
    // The first cards are replaced as soon as they can be swiped, so a key press may be lost.
    if (await card.count()) await card.press('Delete', {timeout: 1000});
    await expect(card).toHaveCount(0, {timeout: 2000});
  }).toPass();
}

test('the order contains the exits that weren’t swiped away, and the next visit offers only the others', async ({
  page,
}) => {
  await logIn(page, RITU);
  await toExits(page, /Kovantra/);
  await text(page, 'Clutter from small funds').waitFor();
  await button(page, 'Customise').click();
  // Chosen by folio, because scheme 4107 is still sold from another one in the order below.
  await keep(page, 'Folio 50038812');
  await back(page);
  // "No" stays on the page and keeps the change, whereas "Yes", in the next test, throws the
  // changes away.
  await button(page, /^No$/).click();
  await visible(page, 'audit-customise-confirm-button').click();
  await shows(page, 'audit_recommended_exit');
  await expect(page.getByTestId('audit-customise-confirm-button')).toHaveCount(0);
  // Five exits were recommended and one was taken off, which leaves four.
  await expect(visible(page, 'recommended-exit-funds')).toHaveCount(4);
  // The second amount belongs to the exit that is sold in part. It has to return as the `value` of
  // scheme 4108 in the order.
  const [, part] = await amountsOn(page, 'recommended-exit-funds');
  const total = rupees(await visible(page, 'text-recommended-exit-name').innerText());

  await button(page, 'View Reinvestment Funds').click();
  await expect(button(page, 'View Summary')).toBeEnabled();
  await page.getByRole('switch', {name: 'Levelling'}).click();
  await text(page, 'Funds Updated').waitFor();
  const splits = await bodiesOf<{funds_splits: {enforce_levelling: boolean}[]}>(page, '/funds-split');
  // The first split was requested without levelling, and turning the switch requested a second one
  // with it.
  expect(splits.map(({funds_splits}) => funds_splits[0]?.enforce_levelling)).toEqual([false, true]);
  await setAnswer(page, {path: '/main/advisory/v3/investment-plans/funds-split', drop: true});
  await page.getByRole('switch', {name: 'Levelling'}).click();
  await shows(page, 'server_error');
  await back(page);

  // Set before the summary opens, since the summary asks for the tax. Its failure must leave the
  // page usable, with a way to try again.
  await setAnswer(page, {path: '/main/oms/v6/transactions/tax-on-withdraw', status: 500});
  const reinvested = await passReinvestment(page);
  const exiting = visible(page, 'audit-summary-exiting');
  await expect(exiting.getByText('Unable to load')).toHaveCount(3);
  await button(page, 'Try again').click();
  // The first digit can't be 0, so an amount of "₹ 0" doesn't pass for a loaded tax.
  await expect(exiting).toContainText(/Tax₹ [1-9]/);
  expect(rupees(await exiting.getByTestId('card-audit-summary-name').innerText())).toBe(total);
  // Funds are bought in whole hundreds.
  expect(reinvested.map(amount => amount % 100)).toEqual(reinvested.map(() => 0));
  // Rounding to hundreds may leave a small rest: 12,300 bought from 12,345 sold differs by 45,
  // which is allowed. An empty list fails here too, as `reduce` has no starting value.
  expect(Math.abs(reinvested.reduce((sum, amount) => sum + amount) - total)).toBeLessThan(100);

  await button(page, 'Confirm Recommended Actions').click();
  await enterPassword(page, 'Mobile');
  // The back key must not leave the screen before the answer has come.
  let answer = () => {};
  // The function given to a promise runs at once, so `answer` already releases the request when
  // the route below starts to wait for it.
  const isAnswered = new Promise<void>(resolve => {
    answer = resolve;
  });
  await page.route(`**${BULK}`, route => isAnswered.then(() => route.continue()));
  await pressTwice(page, /^Continue$/);
  await visible(page, 'app-loader').waitFor();
  await back(page);
  // Home asks for the order again.
  await setAnswer(page, {path: '/main/advisory/v5/transactions', status: 500});
  answer();
  await shows(page, 'audit_success');
  const [bulk, ...more] = await bodiesOf<Bulk>(page, BULK);
  // The button was pressed twice and the back key once while the answer was held up, yet a single
  // order may be sent.
  expect(more).toEqual([]);
  expect(bulk).toMatchObject({
    otp_scope: 'P_AUDIT_ORDER',
    nominee_compliance_otp: {otp_scope: 'P_AUDIT_ORDER'},
  });
  const orders = bulk?.rebalance_instructions ?? [];
  // The exits belong to two plans, so the one request holds an instruction for each.
  expect(orders.map(order => `${order.investor_id} ${order.offering.code}`)).toEqual([
    'member-ritu ala_carte',
    'member-ritu debt',
  ]);
  // An exit in full is sent as "ALL", and only the partial one needs an amount.
  expect(orders[0]?.instruction.withdraw.funds_split_withdraw).toMatchObject([
    {fund_scheme_code: '4106', withdraw_by: 'ALL'},
    {fund_scheme_code: '4107', withdraw_by: 'ALL', folio_number: expect.not.stringMatching('50038812')},
    {fund_scheme_code: '4108', withdraw_by: 'Amount', value: part},
  ]);
  expect(purchasesOf(orders)).toEqual(reinvested);

  await text(page, 'Successful for 1 plans. Failed for 1 plans.').first().waitFor();
  // The back key must not lead from the result to the finished order form, from which it could be
  // sent again.
  await back(page);
  await shows(page, 'audit_success');
  await button(page, 'See Other Recommendations').click();
  await expect(visible(page, 'sip-and-transactions')).toContainText('Scheduled Withdrawals');
  await toReport(page);
  await text(page, /in progress/i)
    .first()
    .waitFor();
  await back(page);
  await toExits(page, /Kovantra/);
  // The list fixes number and sequence as well: the fund that was swiped away is offered again,
  // next to one other.
  await expect(visible(page, 'recommended-exit-funds')).toHaveText([
    /Nippon India Focused/,
    /Short Term Money/,
  ]);
});

test('customising keeps at least one fund and its minimum, and no order is sent without a split or contacts', async ({
  page,
}) => {
  await logIn(page, RITU);
  await toExits(page, /Kovantra/);
  await button(page, 'Customise').click();
  for (const fund of ['Folio 50038812', 'Nippon India', 'SBI Large Cap', 'SBI Floater'])
    await keep(page, fund);
  // Four of five exits are gone by now. `press` needs a single match, so it also proves that one
  // card is left, and this one can't be removed.
  await visible(page, 'recommended-exit-funds-swipe').press('Delete');
  await button(page, 'Understood').click();
  // What remains is too little to sell, so confirming is refused as well.
  await visible(page, 'audit-customise-confirm-button').click();
  await button(page, 'Got it').click();
  await visible(page, 'audit-customise-back-button').click();
  await button(page, /^Yes$/).click();
  await shows(page, 'audit_recommended_exit');
  // Leaving with "Yes" brings back all five exits, including the four that were swiped away.
  await expect(visible(page, 'recommended-exit-funds')).toHaveCount(5);

  // An answer without any funds has to be treated as a failure, although its status is 200,
  // because there would be nothing to buy with the money.
  await setAnswer(page, {
    path: '/main/advisory/v3/investment-plans/funds-split',
    status: 200,
    body: {data: []},
  });
  await button(page, 'View Reinvestment Funds').click();
  await text(page, 'We couldn’t load the funds to reinvest in.').waitFor();
  await expect(button(page, 'View Summary')).toBeDisabled();
  await button(page, 'Try again').click();
  await passReinvestment(page);
  await setAnswer(page, {path: '/main/oms/v5/instructions/communication-details', status: 500});
  await button(page, 'Confirm Recommended Actions').click();
  await text(page, 'We couldn’t load the contact details for your OTP.').waitFor();
  await button(page, 'Try again').click();

  await enterPassword(page, 'Email');
  await confirm(page);
  // A second password is asked for after the first, for the withdrawal itself.
  await text(page, 'You will be receiving an OTP to confirm your withdrawal.').waitFor();
  await enterPassword(page, 'Email');
  await confirm(page);
  await text(page, 'Since the reinvestment amount exceeds your mandate').waitFor();
  // The nested password has a scope of its own here, while in the test before this one a single
  // password served both with the same scope.
  expect(await bodiesOf<Bulk>(page, BULK)).toMatchObject([
    {
      contact_detail: 'ritu.malhotra@example.com',
      nominee_compliance_otp: {otp_scope: 'invest_otp_with_nominee'},
    },
  ]);
});

test('selling outside funds needs two passwords, and the switch is sent once even if the next order fails', async ({
  page,
}) => {
  await logIn(page, RITU);
  await toExits(page, /External/);
  const total = rupees(await visible(page, 'text-recommended-exit-name').innerText());
  await button(page, 'View Reinvestment Funds').click();
  // Three outside exits go into two liquid funds, as the last two share one.
  await expect(visible(page, 'switch-in-fund-card')).toHaveText([
    /Nippon India Liquid/,
    /SBI Liquid/,
    /SBI Liquid/,
  ]);
  await visible(page, 'continue-external-recommendation-button').click();
  const reinvested = await passReinvestment(page);
  await expect(visible(page, 'text-confirm-bank-name').last()).toContainText('KNKB0000411');
  await button(page, 'Confirm and Continue').click();
  await expect(visible(page, 'audit-summary-switching')).toContainText(/Switch amount₹ [1-9]/);
  await button(page, 'Confirm Recommended Actions').click();

  // A wrong code is refused before anything is sent: the check below finds a single switch.
  await enterPassword(page, 'Email', '111111');
  await confirm(page);
  await text(page, 'Invalid OTP, please enter correct OTP').waitFor();
  await visible(page, 'button-resend-otp').click();
  await typeCode(page);
  await confirm(page);
  await text(page, 'You will be receiving an OTP to confirm your withdrawal.').waitFor();
  await enterPassword(page, 'Email');
  // By the time this failure strikes, the switch has gone through, so only the order after it is
  // left to finish.
  await setAnswer(page, {path: DRAFT, status: 500});
  await confirm(page);

  // The switch is still known after leaving and coming back, and a draft whose answer was lost isn't sent twice.
  await text(page, 'One step is left').waitFor();
  await back(page);
  await shows(page, 'audit_fund_type_selection');
  await button(page, 'Continue').click();
  await setAnswer(page, {path: DRAFT, drop: true});
  await visible(page, 'button-finish-switch').click();
  await text(page, 'It may have gone through').waitFor();
  const sent = (await bodiesOf<Order>(page, DRAFT)).length;
  await visible(page, 'button-finish-switch').click();
  await text(page, 'Switch Request Placed').waitFor();

  expect(await bodiesOf<Switch>(page, SWITCH)).toMatchObject([
    {
      otp_scope: 'P_AUDIT_EX_ORDER',
      contact_detail: 'ritu.malhotra@example.com',
      nominee_compliance_otp: {otp_scope: 'invest_otp_with_nominee', contact_detail: 'exits@example.com'},
      instruction: {
        switch_funds: [{from: 4107, to: 4209, switch_by: 'ALL_UNITS'}, {from: 4108, to: 4210}, {to: 4210}],
      },
    },
  ]);
  const drafts = await bodiesOf<Order>(page, DRAFT);
  expect(drafts).toHaveLength(sent);
  const lines = drafts.at(-1)?.instruction.withdraw.funds_split_withdraw ?? [];
  // Three switches lead to two sales, because both amounts that went into 4210 are sold together.
  expect(lines.map(line => line.fund_scheme_code)).toEqual(['4209', '4210']);
  // The values may contain fractions of a rupee, so their sum is rounded before it is compared
  // with the whole amount on the screen.
  expect(Math.round(lines.reduce((sum, {value}) => sum + value, 0))).toBe(total);
  // Earlier attempts may have left the same purchases in other drafts, so only the last one is
  // compared.
  expect(purchasesOf(drafts.slice(-1))).toEqual(reinvested);
});

/** Goes up to the order that sells somebody's outside funds, and returns what it sells and buys. */
async function toSwitch(page: Page) {
  await logIn(page, '9000000005');
  await toExits(page);
  const total = rupees(await visible(page, 'text-recommended-exit-name').innerText());
  await button(page, 'View Reinvestment Funds').click();
  await visible(page, 'continue-external-recommendation-button').click();
  const reinvested = await passReinvestment(page);
  await button(page, 'Confirm and Continue').click();
  await button(page, 'Confirm Recommended Actions').click();
  // Stops with the password typed but not sent, so that callers can prepare a failure before they
  // confirm.
  await enterPassword(page, 'Mobile');
  return {total, reinvested};
}

test('a switch whose answer was lost is found after a restart, and only the order after it is sent', async ({
  page,
}) => {
  const {total, reinvested} = await toSwitch(page);
  await setAnswer(page, {path: SWITCH, drop: true});
  await confirm(page);
  await shows(page, 'server_error');

  // Reloading discards what the page held in memory, so the switch has to be found again by other
  // means.
  await page.reload();
  await toReport(page);
  await button(page, 'View Recommended Actions').click();
  await visible(page, 'button-finish-switch').click();
  await text(page, 'Switch Request Placed').waitFor();
  expect(await bodiesOf(page, SWITCH)).toHaveLength(1);
  expect(purchasesOf(await bodiesOf<Order>(page, DRAFT))).toEqual(reinvested);
  await button(page, 'View Portfolio Health').click();
  await toReport(page);
  await text(page, 'All actions are taken. Check transactions').waitFor();
  const reviewed = shortRupeesOf(await text(page, /^Reviewed/).innerText());
  // The report shows a shortened amount, which has lost its last digits and can only be compared
  // roughly.
  expect(Math.abs(reviewed - total)).toBeLessThan(1000);
});

test('if the order after a switch is refused again, the investor learns where the money stays, and whom to ask', async ({
  page,
}) => {
  await toSwitch(page);
  // Two refusals are needed: the first meets the order right after the switch, the second the
  // attempt to finish it.
  await setAnswer(page, {path: DRAFT, status: 422, times: 2});
  await confirm(page);
  await visible(page, 'button-finish-switch').click();
  await text(page, /The money stays in these liquid funds. Please reach out to customer support/).waitFor();
  await button(page, 'Contact Us').click();
  expect((await openedLinks(page)).at(-1)).toMatch(/^tel:/);
  await button(page, 'View Portfolio Health').click();
  await shows(page, 'home_tab');
  // The exits still count as done, because the switch took the money out of those funds even
  // though the purchase failed.
  await expect(visible(page, 'audit-entry-card')).toContainText('100% is healthy');
});

test('on an exchange outside funds are sold by one order, which isn’t offered again after a lost answer', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await toExits(page);
  await button(page, 'View Reinvestment Funds').click();
  const reinvested = await passReinvestment(page);
  await button(page, 'Confirm and Continue').click();
  await visible(page, 'audit-summary-exiting').waitFor();
  await expect(visible(page, 'audit-summary-switching')).toHaveCount(0);
  await button(page, 'Confirm Recommended Actions').click();
  await enterPassword(page, 'Mobile');
  await setAnswer(page, {path: BULK, drop: true});
  await confirm(page);
  await shows(page, 'server_error');

  const [bulk] = await bodiesOf<Bulk>(page, BULK);
  expect(bulk).toMatchObject({
    intent: 'nse_audit',
    otp_scope: 'P_AUDIT_EX_ORDER',
    rebalance_instructions: [{offering: {code: 'ala_carte'}}],
  });
  expect(purchasesOf(bulk?.rebalance_instructions ?? [])).toEqual(reinvested);
  expect(await callsTo(page, SWITCH)).toEqual([]);
  // Opening the order's address directly leads home, so an order that may have gone through can't
  // be repeated that way.
  await open(page, 'audit_external_order');
  await shows(page, 'home_tab');
});

test('cancelling an exit cancels both parts of its purchase, and the exit is recommended again', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await toExits(page);
  await button(page, 'View Reinvestment Funds').click();
  await passReinvestment(page);
  await button(page, 'Confirm and Continue').click();
  await button(page, 'Confirm Recommended Actions').click();
  await enterPassword(page, 'Mobile');
  await confirm(page);
  await text(page, /your reinvest request will be split into 2 investments/).waitFor();
  await button(page, 'View Portfolio Health').click();
  const orders = visible(page, 'sip-and-transactions');
  // Each purchase is split in two. Cancelling one exit below takes both of its parts away, so 4
  // becomes 2, and the other purchase stays.
  await expect(orders).toContainText('Scheduled Investments (4)');
  await expect(visible(page, 'audit-entry-card')).toContainText('100% is healthy');

  await visible(page, 'button-all-transactions').click();
  await visible(page, /^card-transactions-/)
    .filter({hasText: 'Withdrawal'})
    .first()
    .click();
  await button(page, 'Cancel Transaction').click();
  await button(page, 'Confirm & Cancel All').click();
  await text(page, 'Transaction Cancelled').waitFor();
  await back(page);
  await expect(orders).toContainText('Scheduled Investments (2)');
  await expect(visible(page, 'audit-entry-card')).toContainText('See 1 recommended action');
});

async function askToCancel(page: Page, kind: 'Switch' | 'Withdrawal') {
  await visible(page, 'button-all-transactions').click();
  // There must be exactly one transaction of this kind, since a click fails if several match.
  await visible(page, /^card-transactions-/)
    .filter({hasText: kind})
    .click();
  await button(page, 'Cancel Transaction').click();
}

/** Has the outside funds sold, and goes on to the question before the switch is cancelled. */
async function toCancelledSwitch(page: Page) {
  await toSwitch(page);
  await confirm(page);
  await text(page, 'Switch Request Placed').waitFor();
  await button(page, 'View Portfolio Health').click();
  await askToCancel(page, 'Switch');
  await text(page, /the switch will also cancel the subsequent withdraw and investment/).waitFor();
}

test('cancelling an outside switch cancels the sale and the purchase after it, also if its answer is lost', async ({
  page,
}) => {
  await toCancelledSwitch(page);
  const carryOut = async (route: Route) => {
    // Fetching carries the request out, and aborting afterwards hides the answer from the page.
    // The switch is thus really cancelled while the page sees a failure.
    await route.fetch();
    await route.abort();
  };
  await page.route('**/cancel', carryOut, {times: 1});
  await button(page, 'Confirm & Cancel All').click();
  await shows(page, 'server_error');
  // The switch, the sale and the purchase are each cancelled. The error page may appear before the
  // last of these calls, hence the polling.
  await expect.poll(async () => (await callsTo(page, '/cancel')).length).toBe(3);
  await button(page, 'Home').click();
  await expect(visible(page, 'audit-entry-card')).toContainText('recommended action');
  await open(page, 'transactions_screen');
  await text(page, 'No Investments').waitFor();
});

test('a refused switch leaves its sale; a sale that may have been left is told, and can be cancelled', async ({
  page,
}) => {
  await toCancelledSwitch(page);
  const refusal = {status: 422, json: {errors: [{description: 'The switch is under way'}]}};
  // The route answers by itself and just once, so this refused call isn't in the list checked
  // below, and the next attempt goes through.
  await page.route('**/cancel', route => route.fulfill(refusal), {times: 1});
  await button(page, 'Confirm & Cancel All').click();
  await text(page, refusal.json.errors[0]?.description ?? '').waitFor();
  expect(await callsTo(page, '/cancel')).toEqual([]);

  await button(page, 'Cancel Transaction').click();
  // With this list failing, the sale after the switch can't be looked up, so the page has to warn
  // that it may remain.
  await page.route('**/v5/transactions', route => route.fulfill({status: 500}));
  await button(page, 'Confirm & Cancel All').click();
  await text(page, /may still be scheduled/).waitFor();
  await page.unroute('**/v5/transactions');
  // Only the switch was cancelled, and the sale is still there to be cancelled by hand.
  expect(await callsTo(page, '/cancel')).toHaveLength(1);
  await button(page, 'OK').click();
  await back(page);
  await askToCancel(page, 'Withdrawal');
  await button(page, 'Confirm & Cancel All').click();
  await text(page, 'No Investments').waitFor();
});
