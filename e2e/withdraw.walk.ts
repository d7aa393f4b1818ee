import {
  back,
  callsTo,
  expect,
  logIn,
  type Page,
  retype,
  rupeesIn,
  rupeesOf,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';
import {askForPassword, choosePlan, confirmByPassword} from './withdrawing';

type Line = {folio_number: string; fund_scheme_id: number; withdraw_by: string; value: number};
type Order = {investor_id: string; offering: string; funds_split_withdraw: Line[]};

const RECOMMENDATION = '/main/oms/v6/transactions/recommend-withdraw';

const field = (page: Page) => visible(page, 'textinput-withdraw-amount');
const withdraw = (page: Page) => visible(page, 'button-withdraw-amount');
const confirmSplit = (page: Page) => visible(page, 'button-withdraw-fund-split-confirmation');
const asked = async (page: Page) =>
  (await callsTo(page, RECOMMENDATION)).map(({query}) => Number(query.amount));

/** Units are rounded to three decimals, so a split may miss its amount by some paise. */
const expectAbout = (shown: number, amount: number) => expect(Math.abs(shown - amount)).toBeLessThan(1.5);

async function toAmount(page: Page, investor: string) {
  await logIn(page, '9000000001');
  await page.getByRole('button', {name: 'Withdraw', exact: true}).click();
  await choosePlan(page, investor, 'Core Mutual Fund Portfolio');
  await visible(page, 'button-continue-withdraw').click();
  await expect(field(page)).toBeFocused();
}

async function enter(page: Page, amount: number) {
  await retype(field(page), amount);
  await visible(page, 'button-confirm-amount').click();
}

/** Chooses Anita's whole plan with the ruler. A third of it is less than a year old. */
async function pickAll(page: Page) {
  const ruler = visible(page, 'ruler-picker-component');
  await ruler.hover();
  await page.mouse.wheel(2000, 0);
  await expect(visible(page, 'tax-to-be-optimized-card')).toBeVisible();
  return rupeesOf(await field(page).inputValue());
}

test('the investor follows the advice to withdraw less, and the order sells what the split showed', async ({
  page,
}) => {
  await toAmount(page, 'Anita');
  const all = await pickAll(page);
  const [longTerm = 0, own] = (await asked(page)).slice(-2);
  expect(own).toBe(all);

  const saving = await rupeesIn(visible(page, 'tax-to-be-optimized-card'));
  await visible(page, 'tax-to-be-optimized-card').click();
  expect(await rupeesIn(page.getByRole('dialog').getByRole('heading'))).toBe(saving);
  await visible(page, 'button-withdraw-tax-to-be-optimised').click();
  await expect(visible(page, 'tax-optimized-card')).toContainText('No STCG or exit load');
  await expect(field(page)).toHaveValue(`₹${Math.round(longTerm).toLocaleString('en-IN')}`);
  await withdraw(page).click();

  await expect(visible(page, 'banner-tax-optimised')).toContainText('Reduced your costs');
  const total = await rupeesIn(confirmSplit(page));
  expectAbout(total, longTerm);
  const funds = await visible(page, 'recommended-withdrawal-fund').count();
  await confirmSplit(page).click();
  expectAbout(await rupeesIn(visible(page, 'withdraw-summary-amount')), total);
  await confirmByPassword(page);
  await shows(page, 'transaction_details_screen');

  const orders = await callsTo<Order>(page, '/transactions/withdraw', 'POST');
  const [taxed] = await callsTo<Order>(page, '/tax-on-withdraw');
  expect(orders.map(({body}) => body)).toMatchObject([
    {
      investor_id: 'member-anita',
      offering: 'ala_carte',
      funds_split_withdraw: taxed?.body.funds_split_withdraw,
    },
  ]);
  expect(orders[0]?.body.funds_split_withdraw.map(line => line.withdraw_by)).toEqual(
    Array(funds).fill('Long Term'),
  );
  // The service has computed this amount from the units in the order.
  const status = visible(page, 'text-transaction-status-name');
  await expect(status).toContainText('Anita Mehta');
  expectAbout(await rupeesIn(status), total);
});

test('the investor can keep their own amount, and the split offers the advised one again', async ({page}) => {
  await toAmount(page, 'Anita');
  const all = await pickAll(page);
  await withdraw(page).click();
  expectAbout(await rupeesIn(confirmSplit(page)), all);

  const banner = visible(page, 'banner-tax-optimised');
  const advised = await rupeesIn(banner);
  await banner.click();
  await visible(page, 'button-withdraw-tax-to-be-optimised').click();
  await expect(banner).toContainText('Reduced your costs');
  expectAbout(await rupeesIn(confirmSplit(page)), advised);

  await back(page);
  await expect(field(page)).toHaveValue('₹0');
  await page.keyboard.type('12300.00');
  await page.keyboard.press('Enter');
  await withdraw(page).click();
  await expect(banner).toContainText('Tax Optimised Withdrawal');
  expectAbout(await rupeesIn(confirmSplit(page)), 12_300);

  await visible(page, 'button-withdraw-customise').click();
  expectAbout(await rupeesIn(visible(page, 'button-withdraw-confirmation')), 12_300);
});

test('a reduced amount is checked again, and nothing can be withdrawn if the check fails', async ({page}) => {
  await toAmount(page, 'Rohan');
  await retype(field(page), 150);
  await expect(page.getByText('Amount must be greater than or equal to 500')).toBeVisible();
  await expect(visible(page, 'button-confirm-amount')).toBeDisabled();
  await enter(page, 10_10_000);

  await visible(page, 'potential-loss-card').click();
  await expect(page.getByText('If you stay invested')).toBeVisible();
  await expect(visible(page, 'button-update-withdraw-amount')).toBeDisabled();
  await page.getByRole('slider', {name: 'Percent of the amount'}).press('ArrowLeft');
  await setAnswer(page, {path: RECOMMENDATION, status: 500, body: {}});
  await visible(page, 'button-update-withdraw-amount').click();

  await expect(page.getByText('We couldn’t load the tax on this amount')).toBeVisible();
  await expect(field(page)).toHaveValue('₹7,57,500');
  await expect(withdraw(page)).toBeDisabled();
  await expect(page.getByTestId('tax-optimized-card')).toHaveCount(0);
  await page.getByRole('button', {name: 'Try again'}).click();
  await withdraw(page).click();
  expectAbout(await rupeesIn(confirmSplit(page)), 7_57_500);
  expect(await asked(page)).toEqual([10_10_000, 7_57_500, 7_57_500]);
});

test('a non-resident confirms only by e-mail, and an order without a transaction doesn’t ask for another', async ({
  page,
}) => {
  await logIn(page, '9000000008');
  await page.getByRole('button', {name: 'Withdraw', exact: true}).click();
  await choosePlan(page, 'Divya', 'Short Term Money');
  await visible(page, 'button-continue-withdraw').click();
  await enter(page, 2000);
  await withdraw(page).click();
  await confirmSplit(page).click();
  await visible(page, 'button-withdraw-place-order').click();
  await expect(page.getByRole('radio', {name: 'SMS not supported'})).toBeDisabled();
  await back(page);

  await setAnswer(page, {method: 'POST', path: '/main/oms/v5/transactions/withdraw', status: 200, body: {}});
  await confirmByPassword(page);
  await expect(page.getByText('please check your transactions before you try again')).toBeVisible();
  await expect(page.getByTestId('button-confirm-order')).toHaveCount(0);
  expect(await callsTo(page, '/transactions/withdraw', 'POST')).toMatchObject([
    {body: {investor_id: 'member-divya', otp_channel: 'email', value: 'abroad@example.com'}},
  ]);
});

test('a one-time password that is faster than the answer to its sending confirms the withdrawal', async ({
  page,
}) => {
  await toAmount(page, 'Anita');
  await enter(page, 2000);
  await withdraw(page).click();
  await confirmSplit(page).click();
  await setAnswer(page, {method: 'POST', path: '/main/oms/v5/instructions/otp', delay: 3000});
  await askForPassword(page);
  await typeCode(page);
  await visible(page, 'button-confirm-order').click();
  await shows(page, 'transaction_details_screen');
  expect(await callsTo(page, '/transactions/withdraw', 'POST')).toHaveLength(1);
});

test('a plan that can’t be loaded leaves the wizard open, also for somebody who has gone back meanwhile', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await page.getByRole('button', {name: 'Withdraw', exact: true}).click();
  await choosePlan(page, 'Anita', 'Core Mutual Fund Portfolio');
  const fails = {method: 'GET', path: '/main/oms/v5/transactions/withdraw', status: 500};
  await setAnswer(page, fails);
  await visible(page, 'button-continue-withdraw').click();
  await expect(page.getByText('Please try again after sometime.')).toBeVisible();

  await setAnswer(page, {...fails, delay: 1500});
  const answered = page.waitForResponse('**/transactions/withdraw?*');
  await visible(page, 'button-continue-withdraw').click();
  await back(page);
  await (await answered).finished();
  await choosePlan(page, 'Rohan', 'Core Mutual Fund Portfolio');
  await visible(page, 'button-continue-withdraw').click();
  await expect(field(page)).toBeFocused();
});
