/*
 * Goes through investing in mutual funds from the first press to the order that the service
 * receives, and checks that this order says what the screens showed. Typically a test picks member
 * and plan with choose or begin, enters an amount, reads funds and dates before paying, since the
 * payment leaves that screen, and compares them with the sent body through theOrder and
 * expectSent. Changes to a running SIP take a second path: openSip finds it in the loaded list,
 * and confirmChange expects one change and no new order. Further tests cover failed calls, other
 * time zones and midnight.
 */
import {button, text} from './finding';
import {
  amountField,
  enterAmount,
  fundsOnScreen,
  invest,
  orders,
  payBy,
  pressTwice,
  rising,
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
  retype,
  rupeesIn,
  setAnswer,
  shows,
  test,
  visible,
} from './walk';

// Applies to the tests of this whole file, which walk through many screens; waiting for a login's
// transactions alone may take up to a minute.
test.describe.configure({timeout: 120_000});

type Change = {
  investor_id: string;
  offering: string;
  instruction: {start_date: string; funds_splits: {amount: number; funds_split: {amount: number}[]}[]};
};

/**
 * Gives the calendar day in India, whatever zone the browser or the machine is in. An instalment
 * starts at midnight there: 2027-02-01T18:30:00Z becomes February 2, 2027, and would be February 1
 * in UTC. Several callers split the text into month, day and year, so they depend on the en-US
 * order.
 */
const dayInIndia = (instant: string, month: 'long' | 'short') =>
  new Date(instant).toLocaleDateString('en-US', {
    timeZone: 'Asia/Kolkata',
    day: 'numeric',
    month,
    year: 'numeric',
  });

const splits = (page: Page) => callsTo<{funds_splits: Record<string, unknown>[]}>(page, '/funds-split');
const answer = (page: Page, name: string) =>
  page.getByRole('alertdialog').getByRole('button', {name}).click();

/**
 * Doesn't wait for the amount field, unlike begin, for the test in which the growth strategy fails
 * to load at that point.
 */
async function choose(page: Page, member: string, plan = 'Core Mutual Fund Portfolio') {
  await button(page, 'Invest').first().click();
  await row(page, plan).click();
  await button(page, 'View Kovantra Recommendations').click();
  await row(page, member).click();
  await visible(page, 'button-continue').click();
}

async function begin(page: Page, member: string, plan?: string) {
  await choose(page, member, plan);
  await amountField(page).waitFor();
}

/**
 * The double press must not produce two orders, which the callers check with theOrder afterwards.
 * The final button is worded differently for a SIP and for a single payment, hence the pattern.
 */
async function payByMandate(page: Page) {
  await pressTwice(page, 'Proceed to Payment');
  await payBy(page, 'Bank Mandate');
  await button(page, /^(Continue|Confirm|Start SIP|Schedule)/).click();
  await shows(page, 'transaction_details_screen');
}

/**
 * Compares the total and the fund amounts, not which fund gets which. The sent amounts go through
 * rising, so funds has to come in that same order. A missing split turns into undefined and an
 * empty list, and fails.
 */
function expectSent({instruction}: Change, amount: number, funds: number[]) {
  const [sent] = instruction.funds_splits;
  expect([sent?.amount, rising(sent?.funds_split.map(fund => fund.amount) ?? [])]).toEqual([amount, funds]);
}

/**
 * Fails on no order as well as on two. It looks once, so a caller has to wait until the order has
 * arrived.
 */
async function theOrder(page: Page) {
  const sent = await orders(page);
  expect(sent).toHaveLength(1);
  return sent[0]?.body as Change;
}

test('a SIP is ordered with the member, funds, day and step-up that the screens showed', async ({page}) => {
  await logIn(page, '9000000001');
  // Investing goes on even if the draft can't be saved.
  await setAnswer(page, {method: 'PUT', path: '/main/advisory/v2/users/lead-1', status: 500});
  await begin(page, 'Anita Mehta');
  await expect(visible(page, 'button-continue').last()).toBeDisabled();
  // Each amount breaks just one rule: 900 is a multiple of 100 but too low, 5,050 is within the
  // limits but no multiple, and 10,000,100 is a multiple but 100 too high.
  for (const [amount, message] of [
    [900, 'Amount must be greater than or equal to 1000'],
    [5050, 'Amount must be multiple of 100'],
    [10_000_100, 'Amount must be less than or equal to 10000000'],
  ] as const) {
    await enterAmount(page, 'SIP', amount);
    await expect(text(page, message)).toBeVisible();
  }
  // Input is cut at the decimal point: dropping only the point and the letter would give 125.
  await retype(amountField(page), '12.5a');
  await expect(amountField(page)).toHaveValue('12');
  // Whoever deletes the first digit of a round amount begins anew: the 5 mustn't come back behind the 7.
  await retype(amountField(page), 50_000);
  for (const key of ['Home', 'Delete', '7']) await amountField(page).press(key);
  await expect(amountField(page)).toHaveValue('7');

  await enterAmount(page, 'SIP', 5200);
  await button(page, 'Skip Personalisation').click();
  await expect(text(page, /SIP of ₹\s5,200 for Anita/)).toBeVisible();
  await button(page, 'Invest ₹ 5,200').click();
  await visible(page, /^dropdown-sip-date/).click();
  await text(page, /^3 rd$/).click();
  await visible(page, 'button-sip-date-continue').click();
  // One step leads to the rate of 0.11 that the order has below. 11% of 5,200 is 572, which the
  // screen shows as 600.
  await page.getByRole('slider', {name: 'Step up'}).press('ArrowRight');
  await expect(text(page, /increase by ₹\s600/)).toBeVisible();

  // Goes all the way back, and on again with another amount.
  await expect(visible(page, 'bottomsheet-sip-date')).toHaveCount(0);
  // Back might only close the sheet for the date if it were still open, which is why its
  // disappearance was awaited.
  await back(page);
  await visible(page, 'FUND_SPLIT_PRIMARY').waitFor();
  await back(page);
  await expect(amountField(page)).toHaveValue('5,200');
  await enterAmount(page, 'SIP', 12_000);
  await button(page, 'Skip Personalisation').click();
  await button(page, 'Invest ₹ 12,000').click();
  // The day chosen for 5,200 has to survive the new amount, and so has the step-up.
  await expect(text(page, '3rd of every month')).toBeVisible();
  const start = await text(page, /^SIP will start from/).innerText();
  const funds = await fundsOnScreen(page);
  await payByMandate(page);

  const order = await theOrder(page);
  expect(order).toMatchObject({
    investor_id: 'member-anita',
    offering: 'ala_carte',
    instruction: {frequency: 'MONTHLY', form_type: 'one_click', annual_investment_increment_rate: 0.11},
  });
  expectSent(order, 12_000, funds);
  // The order's start reads like January 3, 2027. Taking out the day leaves January, 2027, to go
  // behind the 03 of the sentence.
  expect(start).toBe(
    `SIP will start from 03 ${dayInIndia(order.instruction.start_date, 'long').replace(' 3', '')} onwards.`,
  );
  expect(await splits(page)).toHaveLength(2);
});

test.describe('on a phone far from India', () => {
  // Los Angeles is more than twelve hours behind India, so for over half of the time the phone's
  // date is a day behind.
  test.use({timezoneId: 'America/Los_Angeles'});

  test('customised funds are paid for once, on the day that was shown', async ({page}) => {
    await logIn(page, '9000000001');
    // Runs in the page, where kovantra is a global. The value is set before the split is opened,
    // where the balancing of amounts is checked.
    await page.evaluate(() => {
      kovantra.device.remoteValues.fund_split_amount_recalculation = true;
    });
    await begin(page, 'Rohan Mehta');
    await enterAmount(page, 'One Time', 20_000);
    await button(page, 'Customise').click();

    const cards = visible(page, 'selected-fund');
    // Looks at the count before pressing, because the block is repeated until it passes: a second
    // Delete after a slow first one would remove a fund too many.
    const removeFirst = (left: number) =>
      expect(async () => {
        // The first cards are replaced as soon as they can be swiped, so a key press may be lost.
        if ((await cards.count()) > left) await cards.first().press('Delete');
        await expect(cards).toHaveCount(left, {timeout: 5000});
      }).toPass();
    await expect(cards).toHaveCount(5);
    await removeFirst(4);
    await expect(text(page, 'Fund amounts balanced')).toBeVisible();
    await expect(visible(page, 'invest-fund')).toHaveText('Invest ₹ 20,000');
    await button(page, 'Reset').click();
    await answer(page, 'Yes');
    await expect(cards).toHaveCount(5);

    await visible(page, 'test-get-value-of-4101').click();
    await visible(page, 'input-fund-amount').fill('900');
    await expect(text(page, 'Amount must be greater than or equal to 1000')).toBeVisible();
    await expect(visible(page, 'button-fund-amount')).toBeDisabled();
    await visible(page, 'input-fund-amount').fill('2500');
    await visible(page, 'button-fund-amount').click();
    await expect(text(page, 'Auto rebalance is disabled.')).toBeVisible();

    // The amounts are customised, so opening the recommendation again from the last step asks before it replaces them.
    await visible(page, 'invest-fund').click();
    await button(page, /View \d Funds?$/).click();
    await button(page, 'Customise').click();
    await expect(visible(page, 'bottomsheet-fund-details')).toHaveCount(0);
    await back(page);
    await answer(page, 'No');

    await button(page, 'Add Funds').click();
    await visible(page, 'textinput-fundsearch').fill('Axis Small Cap');
    await expect(visible(page, 'base-card-add-fund')).toHaveCount(1);
    await visible(page, 'base-card-add-fund').click();
    await button(page, 'Invest in this Fund').click();
    await page.getByRole('dialog').getByRole('textbox').fill('1500');
    await button(page, 'Add Fund').click();
    await expect(cards).toHaveCount(6);

    // With rebalancing off the total follows the single funds. Lowering one to 2,500 and adding
    // 1,500 has turned 20,000 into 18,000, so that fund held 6,000 before: 20,000 - 6,000 + 2,500
    // + 1,500.
    await button(page, 'Invest ₹ 18,000').click();
    await row(page, 'Schedule').click();
    // Confirming the date sheet without choosing must leave the earliest day as it was, so it is
    // read before the sheet opens.
    const earliest = await visible(page, 'dropdown-schedule-date').innerText();
    await visible(page, 'dropdown-schedule-date').click();
    await visible(page, 'button-date-continue').click();
    await expect(visible(page, 'button-date-continue')).toHaveCount(0);
    await expect(visible(page, 'dropdown-schedule-date')).toHaveText(earliest);
    const funds = await fundsOnScreen(page);
    await payByMandate(page);

    const order = await theOrder(page);
    expect(order).toMatchObject({instruction: {frequency: 'ONE_TIME', form_type: 'more_options'}});
    expectSent(order, 18_000, funds);
    // Jan 3, 2027 splits into Jan, 3 and 2027, and the screen writes it as 3 JAN, 2027, without a
    // leading zero.
    const [month, day, year] = dayInIndia(order.instruction.start_date, 'short').split(/,? /);
    expect(earliest.trim()).toBe(`${day} ${month?.toUpperCase()}, ${year}`);
  });
});

test('levelling changes the split, and the next investment starts without anything of this one', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await begin(page, 'Rohan Mehta');
  await enterAmount(page, 'One Time', 50_000);
  await visible(page, 'label-asset-allocation-optimised').click();
  await page.getByRole('switch', {name: 'Levelling'}).click();
  await expect(text(page, 'Funds Updated')).toBeVisible();
  await expect(text(page, 'Levelling enabled')).toBeVisible();
  // Switching levelling on must ask for a second split, with the amount unchanged.
  expect((await splits(page)).map(({body}) => body.funds_splits[0])).toMatchObject([
    {enforce_levelling: false, asset_allocation: {code: 'growth'}},
    {enforce_levelling: true, amount: 50_000},
  ]);

  await back(page);
  // An amount for which there are no recommendations must not leave the funds for 50,000 to be
  // ordered, so the button has to be disabled.
  await enterAmount(page, 'One Time', 2000);
  await expect(text(page, 'Oops! Fund recommendations are unavailable.')).toBeVisible();
  await expect(visible(page, 'FUND_SPLIT_PRIMARY')).toBeDisabled();
  await back(page);
  await amountField(page).waitFor();
  await back(page);
  await row(page, 'Anita Mehta').click();
  await visible(page, 'button-continue').first().click();
  await expect(amountField(page)).toHaveValue('');
  await enterAmount(page, 'SIP', 3000);
  await expect(button(page, 'Get Personalised Growth Strategy')).toBeVisible();
});

test('a failed call loses nothing, and never leaves the funds for another amount to be ordered', async ({
  page,
}) => {
  const failOnce = (path: string) => setAnswer(page, {path: `/main/${path}`, status: 500, times: 1});
  const SPLIT = 'advisory/v3/investment-plans/funds-split';
  // Beside the message it checks that no fund is listed and no enabled button leads on, so what
  // was loaded earlier can't be ordered. Disabled buttons may remain, which is why :enabled is
  // part of the search.
  async function tryAgain(what: string) {
    await text(page, `We couldn’t load your ${what}.`).waitFor();
    await expect(visible(page, 'recommended-fund')).toHaveCount(0);
    await expect(button(page, /^(Invest ₹|Continue)/).and(page.locator(':enabled'))).toHaveCount(0);
    await button(page, 'Try again').click();
  }
  await logIn(page, '9000000001');
  await failOnce('advisory/v2/asset-allocations/ala_carte');
  await choose(page, 'Rohan Mehta');
  await tryAgain('growth strategy');
  await enterAmount(page, 'One Time', 50_000);
  await expect(button(page, 'Invest ₹ 50,000')).toBeEnabled();

  await back(page);
  await failOnce(SPLIT);
  await enterAmount(page, 'SIP', 8000);
  await tryAgain('fund recommendations');
  await expect(button(page, 'Invest ₹ 8,000')).toBeEnabled();

  await failOnce(SPLIT);
  await visible(page, 'label-asset-allocation-optimised').click();
  await page.getByRole('switch', {name: 'Levelling'}).click();
  await tryAgain('fund recommendations');
  await expect(button(page, 'Invest ₹ 8,000')).toBeEnabled();
  expect((await splits(page)).at(-1)?.body.funds_splits).toMatchObject([
    {amount: 8000, recurring: true, enforce_levelling: true, asset_allocation: {code: 'growth'}},
  ]);

  // A failed check of the funds holds the payment back with a message, and a later press has to
  // check again.
  await setAnswer(page, {
    path: '/main/oms/v5.1/investors/member-rohan/investments/funds-status',
    status: 500,
    times: 2,
  });
  await button(page, 'Invest ₹ 8,000').click();
  await button(page, 'Proceed to Payment').click();
  await text(page, 'Couldn’t check your funds. Try again.').waitFor();
  await button(page, 'Proceed to Payment').click();
  await shows(page, 'payment_wizard');
});

test('pressing the tag beside a name selects that account', async ({page}) => {
  await logIn(page, '9000000008');
  const plan = {offeringCode: 'ala_carte', offeringTemplate: 'ala_carte'};
  await open(page, 'select_product_account', {flow: 'invest', ...plan});
  await row(page, 'Divya Pillai').click();
  await expect(row(page, 'Arjun Pillai')).not.toBeChecked();
  // With force, Playwright doesn't check that the tag itself would get the click, so the press may
  // land on what lies over it, as a finger's would.
  await row(page, 'Arjun Pillai').getByText('NRO').click({force: true});
  await expect(row(page, 'Arjun Pillai')).toBeChecked();
});

test('a link that skips the amount and the split opens the last step, with the first instalment today', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  const short =
    'skipFundSplitScreen=true&skipAmountScreen=true&amount=7000&sipDate=5&instructionType=recurring';
  await follow(
    page,
    `kovantra://go/select_product_account?offeringTemplate=ala_carte&offeringCode=ala_carte&flow=invest&${short}`,
  );
  await expect(visible(page, 'numinput-monthly-investment-amount')).toHaveValue('7,000');
  await expect(text(page, /^Your subsequent installments will start from 05 /)).toBeVisible();
  // The screen of the split is skipped, not its request: the funds are still asked for once.
  // Opening the link orders nothing.
  expect([(await splits(page)).length, await orders(page)]).toEqual([1, []]);
});

/**
 * The amount is text and needs Number before formatting. The field on is an instant and not a day,
 * so it goes through dayInIndia before it is compared with a screen.
 */
type Listed = {
  id: string;
  investor_id: string;
  offering: string;
  amount: string;
  on: string;
  instruction: {uuid: string; next_sip_increment_date: string};
};

/**
 * Runs `press`, waits for the transactions that this loads, and returns the next instalment of the member's
 * SIP in the core plan.
 */
async function nextOf(page: Page, member: string, press: () => Promise<unknown>) {
  // `press` may be a whole login, which takes long.
  const listed = page.waitForResponse(/v5\/transactions(\?|$)/, {timeout: 60_000});
  // The wait was started first, since a response that arrives during the press would be missed
  // otherwise.
  await press();
  const transactions: Listed[] = (await (await listed).json()).data.transactions;
  // Takes the last match, as the current instalment and the next may both be listed. Without a
  // match it is undefined, which the tests notice later, when no card or change is found.
  return transactions.findLast(one => one.investor_id === `member-${member}` && one.offering === 'ala_carte');
}

/** On the day of an instalment the list has two cards of its SIP: that one, which is under way, and the next. */
function openCard(page: Page, {amount = '', on = ''}: Partial<Pick<Listed, 'amount' | 'on'>> = {}) {
  // The text of a card begins with month and day, such as Jan3. The non-digit required after the
  // day keeps 1 from matching 12. Without a SIP the defaults give Invalid Date, which fits no
  // card, so the test fails here and doesn't open a wrong one.
  const [month, day] = dayInIndia(on, 'short').split(/,? /);
  return visible(page, /^card-transactions-/)
    .filter({hasText: Number(amount).toLocaleString('en-IN')})
    .filter({hasText: new RegExp(`^${month}${day}\\D`, 'i')})
    .first()
    .click();
}

/** Logs in and opens the next instalment of the member's SIP. */
async function openSip(page: Page, member: string) {
  const sip = await nextOf(page, member, () => logIn(page, '9000000001'));
  await text(page, /^Scheduled Investments/).click();
  await openCard(page, sip);
  return sip;
}

/**
 * A change goes by PUT to the running instruction, and no new order may come with it, or the user
 * would pay for two SIPs. Two presses must still make one change. The sent body is returned for
 * comparison with the screen.
 */
async function confirmChange(page: Page, sip?: Listed) {
  await button(page, 'Proceed to Payment').click();
  await shows(page, 'payment_wizard');
  await pressTwice(page, /^Confirm Investment/);
  await shows(page, 'transaction_details_screen');
  const changes = await callsTo<Change>(page, `/instructions/${sip?.instruction.uuid}`, 'PUT');
  expect([changes.length, await orders(page)]).toEqual([1, []]);
  return changes[0]?.body as Change;
}

test.describe('on a phone east of India', () => {
  // Auckland is ahead of India, so for part of the day the phone's date is already the next one.
  test.use({timezoneId: 'Pacific/Auckland'});

  test('a running SIP gets a new amount in the same funds, and starts on the day that was shown', async ({
    page,
  }) => {
    const sip = await openSip(page, 'rohan');
    await button(page, 'Modify Transaction').click();
    await button(page, 'Continue').click();
    await text(page, /^Change$/).click();
    await button(page, 'Continue with existing funds').click();
    await visible(page, 'test-get-value-of-4101').click();
    await visible(page, 'input-fund-amount').fill('4000');
    await visible(page, 'button-fund-amount').click();
    await expect(visible(page, 'test-get-value-of-4101')).toHaveText(/4,000/);
    const amount = await rupeesIn(visible(page, 'invest-fund'));
    await visible(page, 'invest-fund').click();
    const start = await text(page, /^SIP will start from/).innerText();
    const funds = await fundsOnScreen(page);

    const change = await confirmChange(page, sip);
    expect(change).toMatchObject({
      investor_id: 'member-rohan',
      instruction: {annual_investment_increment_rate: 0.1},
    });
    expect(funds).toContain(4000);
    expectSent(change, amount, funds);
    const [month, day, year] = dayInIndia(change.instruction.start_date, 'long').split(/,? /);
    expect(start).toBe(`SIP will start from ${day?.padStart(2, '0')} ${month}, ${year} onwards.`);
  });
});

test('a changed SIP continues after a skipped month, and steps up on the date that the screen shows', async ({
  page,
}) => {
  const skipped = await openSip(page, 'rohan');
  await button(page, 'Skip or Cancel Transaction').click();
  // Skipping loads the list again, so the press is handed to nextOf, which returns the instalment
  // after the skipped one.
  const sip = await nextOf(page, 'rohan', () => button(page, 'Skip Installment').click());
  expect(sip?.id).not.toBe(skipped?.id);
  await text(page, 'SIP Skipped').waitFor();
  await openCard(page, sip);
  await button(page, 'Modify Transaction').click();
  await button(page, 'Continue').click();
  // February 5, 2027 becomes a list of three; inWords drops its day and puts in the given one, for
  // 05 February, 2027.
  const due = dayInIndia(sip?.on ?? '', 'long').split(/,? /);
  const inWords = (day: string, [month, , year]: string[]) => `${day} ${month}, ${year}`;
  await text(page, `SIP will start from ${inWords('05', due)} onwards.`).waitFor();

  await visible(page, /^dropdown-sip-date/).click();
  await text(page, /^12 th$/).click();
  await visible(page, 'button-sip-date-continue').click();
  await text(page, `SIP will start from ${inWords('12', due)} onwards.`).waitFor();
  const stepUp = dayInIndia(sip?.instruction.next_sip_increment_date ?? '', 'long').split(/,? /);
  // The step-up date comes from the list as it was before the change: a new day for the SIP must
  // not move it.
  await expect(
    text(
      page,
      new RegExp(`increase by .* from ${inWords(stepUp[1]?.padStart(2, '0') ?? '', stepUp)} onwards`),
    ),
  ).toBeVisible();
  const {instruction} = await confirmChange(page, sip);
  // Month and year stay those of the instalment that follows the skipped one; only the day changes
  // to 12. Otherwise the skipped month could be charged after all.
  expect(dayInIndia(instruction.start_date, 'long').split(/,? /)).toEqual([due[0], '12', due[2]]);
  expect(instruction).toMatchObject({retain_stepup_date: true});
});

test('a running SIP is changed to the latest recommendation, with a higher amount', async ({page}) => {
  const sip = await openSip(page, 'anita');
  await visible(page, 'update-rund-recommendations').click();
  await button(page, 'See dropped funds').click();
  await expect(visible(page, 'dropped-fund')).toContainText('SBI Large Cap Fund');
  await button(page, 'Confirm & Continue').click();
  await button(page, 'Boost Investment').click();
  await expect(text(page, 'Investment Boosted')).toBeVisible();
  await expect(visible(page, 'numinput-monthly-investment-amount')).toHaveValue('8,800');
  const funds = await fundsOnScreen(page);

  const change = await confirmChange(page, sip);
  expect(change).toMatchObject({
    investor_id: 'member-anita',
    instruction: {annual_investment_increment_rate: 0.1},
  });
  expectSent(change, 8800, funds);
  expect((await splits(page))[0]?.body.funds_splits[0]).toMatchObject({exclude_transactions: [sip?.id]});
});

test('without a nominee only funds that are already held can be bought, even if the service answers late', async ({
  page,
}) => {
  await logInOnSharedNumber(page, 'Meera Nair');
  await button(page, 'Invest').first().click();
  await row(page, 'Personalised for you').click();
  await visible(page, 'button-path-continue').click();
  await enterAmount(page, 'SIP', 2000);
  await button(page, 'Skip Personalisation').click();
  await button(page, 'Invest ₹ 2,000').click();
  await button(page, 'Proceed to Payment').click();
  await button(page, 'Skip').click();
  await shows(page, 'payment_wizard');

  await visible(page, 'back-button').last().click();
  await shows(page, 'invest_mf');
  await back(page);
  await visible(page, 'FUND_SPLIT_PRIMARY').waitFor();
  await back(page);
  await enterAmount(page, 'SIP', 10_000);
  await button(page, 'Skip Personalisation').click();
  // The check for 2,000 allowed Skip. This one comes 1.5 seconds late, and in the meantime the
  // earlier result must not be used for 10,000.
  await setAnswer(page, {
    path: '/main/oms/v5.1/investors/member-meera/investments/funds-status',
    delay: 1500,
  });
  await button(page, 'Invest ₹ 10,000').click();
  await button(page, 'Proceed to Payment').click();
  await button(page, 'Update Nominee Details').waitFor();
  // Counted only after the button for the update has appeared, since Skip could also be absent
  // before the answer.
  await expect(button(page, 'Skip')).toHaveCount(0);
  await button(page, 'Update Nominee Details').click();
  await shows(page, 'nft_change');
});

test('a single fund bought from its factsheet is paid today', async ({page}) => {
  await logIn(page, '9000000001');
  // An investment into another plan is begun first and left.
  await begin(page, 'Anita Mehta', 'Tax Saver');
  await open(page, 'search_features');
  await page.getByRole('textbox').filter({visible: true}).last().fill('Axis Small Cap');
  await text(page, 'Axis Small Cap Fund').first().click();
  await visible(page, 'lumpsum').click();
  await page.getByRole('dialog').getByRole('textbox').fill('3000');
  await button(page, 'Add Fund').click();
  await expect(visible(page, 'selected-fund')).toHaveCount(1);
  await button(page, 'Invest ₹ 3,000').click();
  await expect(row(page, 'Today')).toBeChecked();
  await button(page, 'Proceed to Payment').click();
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  // No screen is awaited after this button, so the order is polled for before theOrder looks at
  // it.
  await expect.poll(async () => (await orders(page)).length).toBe(1);

  const order = await theOrder(page);
  // Rohan and ala_carte, although Anita and the tax saver plan were begun: nothing of the
  // abandoned investment may get in.
  expect(order).toMatchObject({
    investor_id: 'member-rohan',
    offering: 'ala_carte',
    instruction: {
      payment_type: 'immediate',
      funds_splits: [{funds_split: [{fund_scheme: 4106, amount: 3000}]}],
    },
  });
});

test('strategies are compared, one is customised and saved, and the split follows it', async ({page}) => {
  const saves = () => callsTo(page, '/asset-allocations/ala_carte', 'PUT');
  await logIn(page, '9000000001');
  await begin(page, 'Anita Mehta');
  await enterAmount(page, 'One Time', 20_000);
  await button(page, 'Get Personalised Growth Strategy').click();
  await expect(visible(page, 'label-recommended-growth-strategy')).toBeVisible();
  await expect(visible(page, 'performance_benchmark')).toHaveCount(0);
  await back(page);
  await row(page, 'Safe growth').click();
  await button(page, 'View Target Allocation').click();
  await page.getByRole('tab', {name: '10Y'}).click();
  await expect(visible(page, 'performance_benchmark')).toContainText(
    /past 10 years.*Safe Growth₹\s\d\d\.\d\d\sL/,
  );
  await pressTwice(page, 'Confirm and Invest');
  await expect(button(page, 'Invest ₹ 20,000')).toBeEnabled();
  expect(await saves()).toMatchObject([{body: {code: 'safe', investor_uuid: 'member-anita'}}]);

  await visible(page, 'label-asset-allocation-optimised').click();
  await visible(page, 'label-change').click();
  await visible(page, 'card-custom-allocation').click();
  await visible(page, 'textinput-equity').fill('50');
  await visible(page, 'textinput-precious-metals').fill('30');
  // 50 + 30 is 80, and the shares have to add up to 100.
  await expect(button(page, 'Confirm and Continue')).toBeDisabled();
  await visible(page, 'textinput-precious-metals').fill('50');
  await button(page, 'Confirm and Continue').click();
  await expect(row(page, 'Custom Allocation')).toBeChecked();
  await expect(row(page, 'Custom Allocation')).toBeInViewport();
  await button(page, 'Save & Continue').click();
  await expect(visible(page, 'recommended-fund').filter({hasText: 'Gold Fund'})).toContainText('10,000');
  expect((await splits(page)).map(({body}) => body.funds_splits[0])).toMatchObject([
    {investor_id: 'member-anita', asset_allocation: {code: 'safe'}},
    {amount: 20_000, asset_allocation: {code: 'custom'}},
  ]);
});

test('strategies that don’t load are requested three times, and one that can’t be saved leads nowhere', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  // The app asks three times by itself before it shows Try again, whose press makes the fourth
  // call.
  await setAnswer(page, {path: '/main/advisory/v3/asset-allocations', status: 500, times: 3});
  const outside = 'offeringCode=ala_carte&offeringTemplate=ala_carte&flow=asset_allocation&strategy=balanced';
  await follow(page, `kovantra://go/asset_allocation_activation?${outside}`);
  await button(page, 'Try again').click();
  await visible(page, 'performance_benchmark').waitFor();
  expect(await callsTo(page, '/v3/asset-allocations')).toHaveLength(4);
  // Without times the refusal stays, and the user must remain on the page rather than go on with a
  // strategy that wasn't saved.
  await setAnswer(page, {method: 'PUT', path: '/main/advisory/v2/asset-allocations/ala_carte', status: 500});
  await button(page, 'Confirm and Invest').click();
  await text(page, 'Couldn’t save your strategy. Try again.').waitFor();
  await shows(page, 'asset_allocation_activation');
});

/**
 * The service and the page have clocks of their own, and both must agree on the day. Only the date
 * jumps: setSystemTime fires no timers. The tests that use it install the page's clock beforehand.
 */
async function setTime(page: Page, now: string) {
  await page.request.post('/service/clock', {data: {now}});
  await page.clock.setSystemTime(now);
}

test('a SIP that is confirmed after midnight is ordered only after its new dates were shown', async ({
  page,
}) => {
  // Ten minutes before the new year in India
  await page.clock.install();
  await setTime(page, '2026-12-31T18:20:00Z');
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'SIP', 20_000);
  await back(page);
  await visible(page, /^dropdown-sip-date/).click();
  await text(page, /^3 rd$/).click();
  await visible(page, 'button-sip-date-continue').click();
  await text(page, 'SIP will start from 03 January, 2027 onwards.').waitFor();
  await button(page, 'Proceed to Payment').click();
  await payBy(page, 'Net Banking');

  // It is now 00:05 on 1 January in India. The 3rd was three days off when it was shown and is now
  // two days off, which is too near, so the start moves to 3 February.
  await setTime(page, '2026-12-31T18:35:00Z');
  await button(page, 'Open Netbanking').click();
  await text(page, 'A new day has begun. Please check the dates and confirm again.').waitFor();
  await text(page, 'SIP will start from 03 February, 2027 onwards.').waitFor();
  expect(await orders(page)).toEqual([]);

  // Go back a step and stay there for a month: the dates shown afterwards must not have passed.
  await back(page);
  await visible(page, 'FUND_SPLIT_PRIMARY').waitFor();
  // In India this is 00:05 on 2 February, a day before the start shown last; the next possible one
  // is 3 March.
  await setTime(page, '2027-02-01T18:35:00Z');
  await visible(page, 'FUND_SPLIT_PRIMARY').click();
  await text(page, 'SIP will start from 03 March, 2027 onwards.').waitFor();
  await button(page, 'Proceed to Payment').click();
  await payBy(page, 'Net Banking');
  // Net Banking pays the first instalment at once, so the 3rd of March is passed over and the
  // monthly ones begin on 3 April.
  await expect(row(page, 'Net Banking')).toContainText('first investment today, then from 03 Apr, 2027');
  await button(page, 'Open Netbanking').click();
  await expect.poll(async () => (await orders(page)).length).toBe(1);
  // Both are midnights in India: 2 February, the day of the payment, and 3 April.
  expect((await theOrder(page)).instruction).toMatchObject({
    start_date: '2027-02-01T18:30:00.000Z',
    sip_start_date: '2027-04-02T18:30:00.000Z',
    funds_splits: [{amount: 20_000}],
  });
});

test('a one-time payment can’t be changed any more on the day of its debit, also if the change began before', async ({
  page,
}) => {
  await page.clock.install();
  await logIn(page, '9000000001');
  await invest(page, 'rohan', 'One Time', 9000);
  await payBy(page, 'Bank Mandate');
  await button(page, /^(Continue|Confirm|Schedule)/).click();
  await shows(page, 'transaction_details_screen');
  const on = (await theOrder(page)).instruction.start_date;
  // Gives times around the start of the debit day: for 18:30Z, -10 gives 18:20Z, still the day
  // before in India, and 10 gives 18:40Z.
  const minutes = (count: number) => new Date(Date.parse(on) + count * 60_000).toISOString();

  await setTime(page, minutes(-10));
  await page.goto('/');
  await button(page, 'Manage').first().click();
  await openCard(page, {amount: '9000', on});
  await button(page, 'Modify Transaction').click();
  await button(page, 'Continue').click();
  // The change is still possible here, and waiting for the enabled button proves it before the
  // clock moves on.
  await button(page, 'Proceed to Payment').and(page.locator(':enabled')).waitFor();

  await setTime(page, minutes(10));
  // The page was opened in time, so the refusal has to come from a check at the press.
  await button(page, 'Proceed to Payment').click();
  await text(page, 'This investment is under way, and can’t be changed any more.').waitFor();
  await expect(button(page, 'Proceed to Payment')).toBeDisabled();
});
