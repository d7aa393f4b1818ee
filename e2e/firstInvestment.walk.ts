/*
 * Follows one new user from sign-up to logout and checks that the amounts agree from screen to
 * screen and with the calls sent to the service. The helpers each cover one stage and return what
 * later stages need, such as the funds bought, the investor's id or an instalment's date. Their
 * order is fixed, since each starts on the screen where the one before ended and builds on the
 * money already moved. Time passes by moving the clocks of the service and the browser together.
 */
import {button, text} from './finding';
import {
  answerBank,
  endsOn,
  enterAmount,
  fundsOnScreen,
  orders,
  payBy,
  paymentStarts,
  rising,
  row,
} from './paying';
import {toProfile} from './profile';
import {
  addBankAccount,
  describeNominee,
  enterPan,
  giveBasicDetails,
  giveKycDetails,
  press,
  signUp,
  verifyEmail,
} from './registering';
import {
  callsTo,
  expect,
  type Page,
  restart,
  rupeesIn,
  rupeesOf,
  setAnswer,
  shows,
  test,
  visible,
} from './walk';
import {chooseAmount, confirmByPassword} from './withdrawing';

/**
 * All later totals are built from these amounts. The invested sum on home goes from 48,700 to
 * 46,400 after the withdrawal, to 55,400 after the first instalment and to 65,400 after the raised
 * one.
 */
const INVESTED = 48_700;
const WITHDRAWN = 2300;
const MONTHLY = 9000;
const MORE = 1000;
const DAY = 86_400_000;

/**
 * Allows a difference of less than one rupee, because screens round differently. The message shows
 * both figures when the check fails.
 */
const expectSameRupee = (shown: number, due: number) =>
  expect(Math.abs(shown - due), `${shown} for ${due}`).toBeLessThan(1);
/**
 * Gives "₹ 48.70 K" for 48,700. It suits amounts below one lakh, from which the app's short form
 * changes to L, so larger constants would need another format.
 */
const thousands = (rupees: number) => `₹ ${(rupees / 1000).toFixed(2)} K`;
/**
 * Reads the amount that follows the first occurrence of a label in the page's rendered text. The
 * text ends at the label's next occurrence, so a label that is repeated before its amount would
 * leave nothing to read.
 */
const after = async (page: Page, label: string) =>
  rupeesOf((await page.locator('body').innerText()).split(label)[1] ?? '');

/**
 * The steps follow the order of the registration's screens. The name given here returns in the
 * titles and summaries that later steps expect.
 */
async function openAccount(page: Page) {
  await signUp(page, '9811100009');
  await press(page, 'button-minor-details');
  await enterPan(page);
  await press(page, 'button-investment-account');
  await press(page, 'button-kyc-success');
  await giveKycDetails(page, 'Asha Rao');
  await giveBasicDetails(page);
  await addBankAccount(page);
  await describeNominee(page, 'Ravi Rao');
  await visible(page, 'textinput-enter-pincode').fill('411001');
  await press(page, 'button-add-nominee-details');
  await press(page, 'button-continue-nominee-details');
  await verifyEmail(page);
  await press(page, 'button-kyc-cancel');
}

/** Invests as recommended, pays, and returns the funds with their amounts, the largest first. */
async function investAndPay(page: Page) {
  await press(page, 'button-invest');
  await row(page, 'Personalised for you').click();
  await press(page, 'button-path-continue');
  await enterAmount(page, 'One Time', INVESTED);
  await button(page, 'Skip Personalisation').click();
  await expect(text(page, /^One time of ₹\s48,700 for Asha Rao$/)).toBeVisible();
  await visible(page, 'recommended-fund').first().waitFor();
  // The first line of a card is the fund's name. Sorting puts the largest fund first, and the
  // withdrawal relies on that to have enough to draw from.
  const funds = (await visible(page, 'recommended-fund').allInnerTexts())
    .map(card => ({name: card.trim().split('\n')[0] ?? '', amount: rupeesOf(card)}))
    .sort((a, b) => b.amount - a.amount);
  const amounts = rising(funds.map(({amount}) => amount));

  await button(page, 'Invest ₹ 48,700').click();
  await expect(visible(page, 'numinput-investment-amount')).toHaveValue('48,700');
  // The amounts must survive the way from the recommendation to the editable list, and further
  // down they are compared once more with the order itself.
  expect(await fundsOnScreen(page)).toEqual(amounts);
  await button(page, 'Proceed to Payment').click();
  await payBy(page, 'Net Banking');
  await expect(visible(page, 'text-payment-name')).toHaveText('One Time of ₹ 48,700 for Asha Rao');
  await expect(row(page, 'Net Banking')).toContainText('KONKAN BANK 9012');
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Succeed');
  await endsOn(page, 'Money transfer requested');
  await expect(visible(page, 'text-transaction-status-name')).toHaveText(
    'Investment of ₹ 48,700 for Asha Rao',
  );

  const placed = (await orders(page)).map(({body}) => body);
  const terms = {payment_type: 'immediate', frequency: 'ONE_TIME', funds_splits: [{amount: INVESTED}]};
  // An array of one element also demands that exactly one order was placed, while fields that
  // aren't named here are ignored.
  expect(placed).toMatchObject([{instruction: terms}]);
  const sent = placed[0]?.instruction.funds_splits[0]?.funds_split ?? [];
  expect(rising(sent.map(({amount}) => amount))).toEqual(amounts);
  expect(await paymentStarts(page)).toMatchObject([{body: {investmentAmount: INVESTED}}]);
  return {investor: placed[0]?.investor_id, funds};
}

/** Checks home's figures after an investment, and returns what they say the funds are worth. */
async function worthOnHome(page: Page, invested: number) {
  await shows(page, 'home_tab');
  await expect(visible(page, 'product-holdings')).toContainText('My Funds');
  await expect(visible(page, 'net-invested-details')).toContainText(thousands(invested));
  const worth = await rupeesIn(visible(page, 'fund-figures'));
  // Units are rounded to thousandths, which in a money market fund are worth some rupees. The returns show that difference.
  // From a thousand on they are shown in steps of ten.
  const shown = await visible(page, 'total-abs-details').innerText();
  // Takes the sign, the figure and the unit apart: "₹ +1.23 K" becomes 1230 and "₹ 0.4" stays 0.4.
  // Text that doesn't match leads to NaN, which fails the comparison below.
  const [, figure, isLarge] = /₹\s*([+-]?[\d.]+)\s*(K)?/.exec(shown) ?? [];
  const returns = Number(figure) * (isLarge ? 1000 : 1);
  // Worth less returns must give the invested sum. Steps of ten can be off by up to 5 rupees, and
  // other rounding adds less than one, hence the limit of 6 for large returns.
  expect(Math.abs(worth - returns - invested), `${worth} with ${shown}`).toBeLessThan(isLarge ? 6 : 1);
  await expect(text(page, thousands(worth)).first()).toBeVisible();
  return worth;
}

const closeTransaction = (page: Page) => button(page, 'Close').click();

/** The date in "SIP will start from 01 February, 2027 onwards." */
const startOnScreen = async (page: Page) =>
  Date.parse(`${/\d+ \w+, \d+/.exec(await text(page, /^SIP will start from/).innerText())?.[0]} GMT+0530`);

/** Orders a SIP with a new mandate, and returns the date of its first instalment. */
async function startSip(page: Page) {
  await button(page, 'Invest').first().click();
  await row(page, 'Personalised for you').click();
  await press(page, 'button-path-continue');
  await enterAmount(page, 'SIP', MONTHLY);
  await button(page, 'Skip Personalisation').click();
  await button(page, 'Invest ₹ 9,000').click();
  // Has to be read before going on to the payment, as the sentence stands on this screen. The
  // result is midnight in India in milliseconds, so days can be added to it.
  const start = await startOnScreen(page);
  await button(page, 'Proceed to Payment').click();
  await payBy(page, 'Bank Mandate');
  await button(page, 'Register Bank Mandate').click();
  await press(page, 'e-mandate-initiated');
  await answerBank(page, 'Succeed');
  await press(page, 'mandate-status-continue');
  // The order's page and its "Close" each get a list from before the order.
  const before = {data: {transactions: []}};
  await setAnswer(page, {path: '/main/advisory/v5/transactions', body: before, times: 2});
  await button(page, 'Confirm Investment of ₹ 9,000').click();
  await endsOn(page, 'Transaction Scheduled');
  return start;
}

/** Starts at home. Raises the amount of one fund of the SIP, and returns the date of the next instalment, the first to change. */
async function raiseSip(page: Page) {
  await text(page, /^Scheduled Investments/).click();
  await visible(page, /^card-transactions-/)
    .filter({hasText: '₹ 9,000'})
    .first()
    .click();
  await button(page, 'Modify Transaction').click();
  await button(page, 'Continue').click();
  const start = await startOnScreen(page);
  await text(page, /^Change$/).click();
  await button(page, 'Continue with existing funds').click();
  const fund = visible(page, /^test-get-value-of-/).first();
  // Only one fund is raised, by 1,000, so the whole instalment goes from 9,000 to the 10,000
  // confirmed below.
  const amount = (await rupeesIn(fund)) + MORE;
  await fund.click();
  await visible(page, 'input-fund-amount').fill(String(amount));
  await press(page, 'button-fund-amount');
  await expect(fund).toContainText(amount.toLocaleString('en-IN'));
  await press(page, 'invest-fund');
  // A new amount must not shift the date of the next instalment.
  expect(await startOnScreen(page)).toBe(start);
  await button(page, 'Proceed to Payment').click();
  await button(page, 'Confirm Investment of ₹ 10,000').click();
  await endsOn(page, 'Transaction Scheduled');
  return start;
}

/** Opens the app again two days after a date. */
async function returnAfter(page: Page, date: number) {
  // Two days are added so that the instalment due on that date has been carried out when the app
  // opens.
  const now = new Date(date + 2 * DAY).toISOString();
  // Both clocks get the same time, or the app and the service would disagree on which instalments
  // are past. The restart comes last, so that the app loads its figures at the new time.
  await page.request.post('/service/clock', {data: {now}});
  await page.clock.setSystemTime(now);
  await restart(page, []);
}

/** Goes from "My Funds" to one of the funds. */
async function openHolding(page: Page, name: string) {
  const card = visible(page, /^card-\d+$/).filter({hasText: name});
  await visible(page, 'holdings-list').scrollIntoViewIfNeeded();
  await card.click();
  await shows(page, 'instrument_summary');
  // Value and cost come back in rupees. The folio number is kept so that the withdrawal order can
  // be matched to the holding it was started from.
  return {
    value: await rupeesIn(visible(page, 'holding-value')),
    cost: await rupeesIn(visible(page, 'holding-cost_value')),
    folio: /\d+/.exec(await visible(page, 'holding-instrument_id').innerText())?.[0],
  };
}

test('a new user opens an account, invests, withdraws a part, starts a SIP, changes it and leaves, and every figure agrees with the one before', async ({
  page,
}) => {
  test.setTimeout(300_000);
  // Comes before every other use of the clock, and before the app is opened, so that its timers
  // run on the clock that is moved later.
  await page.clock.install();
  await openAccount(page);
  const {investor, funds} = await investAndPay(page);

  await closeTransaction(page);
  const worth = await worthOnHome(page, INVESTED);
  await expect(text(page, `${funds.length} Mutual Funds`)).toBeVisible();
  const holdings = [];
  for (const {name} of funds) {
    holdings.push(await openHolding(page, name));
    await button(page, 'Back').click();
    // Waits until the summary has gone. Otherwise the next round could read the figures of the
    // fund before.
    await expect(visible(page, 'holding-value')).toHaveCount(0);
  }
  // The holdings were visited in the order of the funds, so the costs can be compared one by one
  // with the amounts bought.
  expect(holdings.map(({cost}) => cost)).toEqual(funds.map(({amount}) => amount));
  // Each value is rounded to the rupee, so their sum may differ from the total.
  const total = holdings.reduce((sum, {value}) => sum + value, 0);
  // Rounding shifts each value by half a rupee at most, so with 4 funds the sum may be 2 rupees
  // off.
  expect(Math.abs(total - worth)).toBeLessThanOrEqual(funds.length / 2);

  const name = funds[0]?.name ?? '';
  const held = await openHolding(page, name);
  await press(page, 'button-switch');
  await button(page, 'Withdraw').click();
  await visible(page, 'button-withdraw-fund').waitFor();
  expectSameRupee(await after(page, 'Withdrawable Amount'), held.value);
  await chooseAmount(page, WITHDRAWN);
  await expect(visible(page, 'card-withdraw-fund-amount-0')).toContainText(name);
  await button(page, 'Withdraw ₹ 2,300').click();
  expect(await rupeesIn(visible(page, 'withdraw-summary-amount'))).toBe(WITHDRAWN);
  await expect(text(page, /X012$/)).toBeVisible();
  // The payout is the amount withdrawn less the exit load, both read from the same summary.
  expectSameRupee(await after(page, 'You will Get'), WITHDRAWN - (await after(page, 'Exit Load')));
  await confirmByPassword(page);
  await endsOn(page, 'Withdrawal of ₹ 2,300 for Asha Rao');
  // The folio ties the order to the fund that was opened, so a sale from another holding would be
  // noticed.
  const line = {folio_number: held.folio, withdraw_by: 'Amount', value: WITHDRAWN};
  expect(await callsTo(page, '/transactions/withdraw', 'POST')).toMatchObject([
    {body: {investor_id: investor, funds_split_withdraw: [line]}},
  ]);

  await closeTransaction(page);
  // The invested sum and the worth must both fall by the full 2,300.
  expectSameRupee(await worthOnHome(page, INVESTED - WITHDRAWN), worth - WITHDRAWN);
  await expect(visible(page, 'sip-and-transactions')).toContainText(`Withdrawals${thousands(WITHDRAWN)}`);
  const rest = await openHolding(page, name);
  // Both values are rounded to the rupee, each by up to a half, so together they may differ by
  // one.
  expect(Math.abs(rest.value - (held.value - WITHDRAWN))).toBeLessThanOrEqual(1);
  await button(page, 'Back').click();

  const first = await startSip(page);
  await closeTransaction(page);
  await shows(page, 'home_tab');
  // Lets the app's timers run for five seconds, so that it can get past the outdated lists set in
  // startSip and show the new SIP.
  await page.clock.runFor(5000);
  await expect(visible(page, 'sip-and-transactions')).toContainText(thousands(MONTHLY));
  // A SIP that is merely scheduled must not change the invested sum yet.
  await worthOnHome(page, INVESTED - WITHDRAWN);
  await returnAfter(page, first);
  await worthOnHome(page, INVESTED - WITHDRAWN + MONTHLY);
  const second = await raiseSip(page);
  // The shortest month has 28 days, so a smaller gap would mean that the change applies to the
  // wrong instalment.
  expect(Math.round((second - first) / DAY)).toBeGreaterThanOrEqual(28);
  await closeTransaction(page);
  await returnAfter(page, second);
  await worthOnHome(page, INVESTED - WITHDRAWN + MONTHLY + MONTHLY + MORE);

  await toProfile(page);
  await press(page, 'button-logout');
  await button(page, 'Yes').click();
  await expect(button(page, 'Login')).toBeVisible();
  // Searches hidden elements as well, unlike the text helper, so neither a name nor an amount may
  // remain in a screen kept below the login.
  await expect(page.getByText(/Asha|₹/)).toHaveCount(0);
});
