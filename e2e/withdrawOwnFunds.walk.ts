import {
  back,
  callsTo,
  expect,
  type Locator,
  logIn,
  open,
  type Page,
  rupeesIn,
  shows,
  test,
  visible,
} from './walk';
import {chooseAmount, choosePlan, confirmByPassword} from './withdrawing';

type Line = {fund_scheme_code: string; folio_number: string; withdraw_by: string; value: number};
type Order = {investor_id: string; offering: string; recurring: string; funds_split_withdraw: Line[]};

const CORE = 'Core Mutual Fund Portfolio';
const OLD_FOLIO = '50021734';

const cards = (page: Page) => visible(page, /^card-fund-/);
const fact = async (page: Page, name: string) =>
  (await visible(page, 'chevron-down').filter({hasText: name}).innerText()).replace(name, '').trim();

async function toFundList(page: Page) {
  await logIn(page, '9000000012');
  await page.getByRole('button', {name: 'Withdraw', exact: true}).click();
  await choosePlan(page, 'Kavya', CORE);
  await visible(page, 'button-choose-my-funds').click();
  await expect(page.getByText('Showing 5 mutual funds')).toBeVisible();
}

/** Opens a fund from the list, chooses an amount and adds it to the order. */
async function take(page: Page, card: Locator, choice: Parameters<typeof chooseAmount>[1]) {
  await card.click();
  const folio = await fact(page, 'Folio Number');
  const value = Number((await fact(page, 'Current Value')).replace(/[^\d.]/g, ''));
  await visible(page, 'button-withdraw-fund').click();
  return {folio, value, rupees: await chooseAmount(page, choice)};
}

const addMore = (page: Page) => visible(page, 'button-add-withdrawable-funds').click();

async function order(page: Page) {
  await confirmByPassword(page);
  await shows(page, 'transaction_details_screen');
  const orders = await callsTo<Order>(page, '/transactions/withdraw', 'POST');
  expect(orders).toHaveLength(1);
  return orders[0]?.body;
}

test('each line of the order has the scheme, folio and amount that the screens showed', async ({page}) => {
  test.slow();
  await toFundList(page);
  const largeCap = visible(page, 'card-fund-4101');
  const old = await take(page, largeCap.filter({hasText: OLD_FOLIO}), 'all units');
  await addMore(page);
  await expect(largeCap.filter({hasText: OLD_FOLIO})).toContainText('Added');
  await expect(visible(page, 'tag-filter-plan')).toBeDisabled();
  const recent = await take(page, largeCap.filter({hasNotText: 'Added'}), 5000);
  await addMore(page);
  const value = await take(page, visible(page, 'card-fund-4104'), 2000);

  await addMore(page);
  await visible(page, 'textinput-search-fund').click();
  await visible(page, 'textinput-filter-funds').fill('FOCUS');
  await expect(page.getByText('1 mutual funds')).toBeVisible();
  const focused = await take(page, cards(page).filter({hasText: 'Focused'}).last(), 1000);
  await addMore(page);
  const taxSaver = await take(page, visible(page, 'card-fund-4109'), 'all units');
  expect(recent.folio).not.toBe(old.folio);
  expect(focused.folio).toBe(value.folio);
  expect(taxSaver.rupees, 'locked units are not offered').toBeLessThan(taxSaver.value - 20_000);

  // Changing one of two schemes in the same folio leaves the other alone, even after a look at the summary.
  await visible(page, 'button-withdraw-confirmation').click();
  await visible(page, 'withdraw-summary-amount').waitFor();
  await back(page);
  await visible(page, 'textinput-customise-amount-3').click();
  await expect(visible(page, 'textinput-custom-amount')).toHaveValue('1,000');
  await chooseAmount(page, 3000);

  const total = old.rupees + 5000 + 2000 + 3000 + taxSaver.rupees;
  expect(await rupeesIn(visible(page, 'button-withdraw-confirmation'))).toBeCloseTo(total, 1);
  await visible(page, 'button-withdraw-confirmation').click();
  expect(Math.abs((await rupeesIn(visible(page, 'withdraw-summary-amount'))) - total)).toBeLessThan(1);

  const sent = await order(page);
  const lines = [
    {fund_scheme_code: '4101', folio_number: OLD_FOLIO, withdraw_by: 'ALL', value: old.rupees},
    {fund_scheme_code: '4101', folio_number: recent.folio, withdraw_by: 'Amount', value: 5000},
    {fund_scheme_code: '4104', folio_number: value.folio, withdraw_by: 'Amount', value: 2000},
    {fund_scheme_code: '4107', folio_number: value.folio, withdraw_by: 'Amount', value: 3000},
    {
      fund_scheme_code: '4109',
      folio_number: taxSaver.folio,
      withdraw_by: 'Long Term',
      value: taxSaver.rupees,
    },
  ];
  expect(sent).toMatchObject({
    investor_id: 'member-kavya',
    offering: 'ala_carte',
    funds_split_withdraw: lines,
  });
  expect((await callsTo<Order>(page, '/tax-on-withdraw')).at(-1)?.body.funds_split_withdraw).toMatchObject(
    lines,
  );
  await expect(visible(page, 'text-transaction-status-name')).toBeVisible();
  expect(Math.abs((await rupeesIn(visible(page, 'text-transaction-status-name'))) - total)).toBeLessThan(2);
});

test('filters shorten the list, changing the plan changes the order, and a removed fund isn’t sold', async ({
  page,
}) => {
  await toFundList(page);
  async function filter(option: string) {
    await visible(page, 'tag-filter-gains').click();
    await page.getByRole('checkbox', {name: option}).click();
    await visible(page, 'button-apply-filter').click();
    await expect(visible(page, 'button-apply-filter')).toHaveCount(0);
  }
  await filter('Short Term Capital');
  await expect(cards(page)).toHaveText([/Focused/]);
  await visible(page, 'tag-filter-gains').click();
  await visible(page, 'button-reset-filter').click();
  await expect(cards(page)).toHaveCount(5);
  await expect(visible(page, 'button-reset-filter')).toHaveCount(0);

  await filter('Short Term Money');
  await expect(visible(page, 'tag-filter-plan')).toHaveText('Short Term Money');
  await take(page, visible(page, 'card-fund-4203'), 1500);
  await visible(page, 'card-withdraw-fund-amount-0').press('Delete');
  await expect(page.getByText('0 Mutual Fund', {exact: true})).toBeVisible();
  await expect(visible(page, 'button-withdraw-confirmation')).toBeDisabled();

  await addMore(page);
  await visible(page, 'card-fund-4203').click();
  const units = Number(await fact(page, 'Units Holding'));
  await visible(page, 'button-withdraw-fund').click();
  await chooseAmount(page, 'long term');
  await visible(page, 'button-withdraw-confirmation').click();
  expect(await order(page)).toMatchObject({
    offering: 'debt',
    funds_split_withdraw: [
      {fund_scheme_code: '4203', withdraw_by: 'Long Term', value: expect.closeTo(units, 1)},
    ],
  });
});

test('opened for one fund, the wizard goes straight to its amount', async ({page}) => {
  await logIn(page, '9000000012');
  await open(page, 'withdraw_mf', {
    intent: 'withdraw',
    isFromFundDetailsPage: true,
    member_id: 'member-kavya',
    product_account_id: 'account-member-kavya',
    offering: 'ala_carte',
    fund_id: 'fund-4107',
  });
  await expect(page.getByRole('radio', {name: 'long term'})).toBeDisabled();
  await chooseAmount(page, 600);
  await expect(visible(page, 'card-withdraw-fund-amount-0')).toContainText('Focused');
  await addMore(page);
  await expect(visible(page, 'tag-filter-plan')).toHaveText(CORE);
  await expect(cards(page)).toHaveCount(5);
});

test('an assisted customer isn’t asked for a plan, and the order names the one that was listed', async ({
  page,
}) => {
  await logIn(page, '9000000007');
  await open(page, 'withdraw_mf');
  await page.getByRole('radio', {name: 'Farida'}).click();
  await visible(page, 'button-select-product-account').click();
  await expect(visible(page, 'tag-filter-plan')).toHaveText(CORE);
  await take(page, visible(page, 'card-fund-4101'), 2000);
  await visible(page, 'button-withdraw-confirmation').click();
  expect(await order(page)).toMatchObject({investor_id: 'member-farida', offering: 'ala_carte'});
});
