import {exactText} from './finding';
import {
  back,
  callsTo,
  expect,
  type Locator,
  logIn,
  open,
  type Page,
  setAnswer,
  shows,
  test,
  visible,
} from './walk';

const DPV = '/main/portfolios/v2/dpv';
type Dpv = {
  dimension: {managed_by: string; offering: string | null};
  granularity: string;
  investor_id: string | null;
};

const tab = (page: Page, name: string) => page.getByRole('tab', {name, exact: true});
const row = (page: Page, name: string) =>
  page
    .getByRole('button')
    .and(page.getByTestId('summary-click-card'))
    .filter({hasText: new RegExp(`^${name}`)});
/** Home has such a list too, and stays visible until the next screen has slid over it. */
const cards = (page: Page) =>
  visible(page, 'holdings-list')
    .last()
    .getByTestId(/^card-\d+$/);
const amountOf = async (element: Locator) =>
  /₹\s[\d.]+\s\w+?(?=[A-Z]|\b)/.exec(await element.innerText())?.[0] ?? 'none';

async function openWealth(page: Page, mobile: string, view: string) {
  await logIn(page, mobile);
  await page.getByTestId('bottom-tab-wealth').click();
  await tab(page, view).click();
}

/** Presses a row of a breakdown, and checks that the screen it opens shows the same amount. */
async function descend(page: Page, name: string, headline: string) {
  const amount = await amountOf(row(page, name));
  await row(page, name).click();
  await expect(visible(page, headline).last()).toContainText(amount);
}

test('from a plan to its investor and her funds, each screen shows the amount of the row that was pressed', async ({
  page,
}) => {
  await openWealth(page, '9000000001', 'Plans');
  await descend(page, 'Core Mutual Fund Portfolio', 'current-value');
  await shows(page, 'wealth_plan_screen');
  await tab(page, 'Investors').click();
  const hers = await amountOf(row(page, 'Anita Mehta'));
  await descend(page, 'Anita Mehta', 'current-value');
  await expect(exactText(page, 'Asset Allocation')).toBeHidden();
  await expect(visible(page, 'card-monthly-committed')).toContainText('₹ 8,000');
  await descend(page, 'Mutual Funds', 'product-value');
  await expect(visible(page, 'current-value-details')).toContainText(hers);
  await expect(cards(page)).toHaveCount(2);
  await expect
    .poll(async () => (await callsTo<Dpv>(page, DPV)).at(-1)?.body)
    .toMatchObject({dimension: {managed_by: 'KOVANTRA', offering: 'ala_carte'}, investor_id: 'member-anita'});

  // Plan and investor are known, so the wizard doesn't ask for them.
  await page.getByRole('button', {name: 'Invest More'}).click();
  await shows(page, 'invest_mf');
});

test('for a fund in several folios the app asks which one, and outside funds can be moved', async ({
  page,
}) => {
  await openWealth(page, '9000000001', 'Products');
  await descend(page, 'Mutual Funds', 'product-value');
  await expect(exactText(page, 'Move to Kovantra')).toBeHidden();
  await visible(page, 'card-0').click();
  const folio = page.getByTestId('mf-folio-list').last();
  const number = /Folio (\S+)/.exec(await folio.innerText())?.[1] ?? 'none';
  await folio.click();
  await shows(page, 'instrument_summary');
  await expect(exactText(page, new RegExp(number.slice(-4))).first()).toBeVisible();
  await back(page);

  await tab(page, 'External').click();
  await expect(exactText(page, 'External Investments')).toBeVisible();
  await visible(page, 'card-migrate-to-kovantra').click();
  await shows(page, 'steps_move_to_kovantra');
});

test('with net investment switched on, the cards show the same figures as the breakdown', async ({page}) => {
  await openWealth(page, '9000000001', 'Plans');
  await page.evaluate(() => Object.assign(kovantra.device.remoteValues, {is_net_investment_enabled: true}));
  await row(page, 'Core Mutual Fund Portfolio').click();
  await shows(page, 'wealth_plan_screen');
  await descend(page, 'Mutual Funds', 'product-value');
  for (const [card, caption, section] of [
    ['card-invested', 'Net Invested', 'net-invested-details'],
    ['card-gains', 'Total Returns', 'total-abs-details'],
  ] as const) {
    await expect(visible(page, card)).toContainText(caption);
    await expect(visible(page, section).last()).toContainText(await amountOf(visible(page, card)));
  }
  // Some money was withdrawn from this plan, so the net figures differ from the plain ones.
  await visible(page, 'net-invested-details').last().click();
  await expect(visible(page, 'total-withdrawn')).toContainText('₹');
});

test('the chart shows the chosen range, after late, failed and short answers too', async ({page}) => {
  await openWealth(page, '9000000001', 'Products');
  await row(page, 'Mutual Funds').click();
  await shows(page, 'wealth_product_screen');
  const chart = visible(page, 'performance-chart');
  await expect(chart.locator('svg text').first()).toBeVisible();
  const point = (trade_date: string, current_value: string) => ({
    trade_date,
    current_value,
    net_investment: '5000',
  });
  const answer = (data: object[], delay = 0) =>
    setAnswer(page, {method: 'POST', path: DPV, body: {data}, delay});
  const old = [point('2001-01-31', '4900'), point('2002-12-31', '3000')];

  const asked = (await callsTo(page, DPV)).length;
  await answer(old, 1000);
  const late = page.waitForResponse(
    async response => response.url().endsWith(DPV) && (await response.text()).includes('2001-01'),
  );
  await tab(page, '5Y').click();
  await expect.poll(async () => (await callsTo(page, DPV)).length).toBe(asked + 1);
  await tab(page, '3M').click();
  await late;
  await expect(chart.locator('svg text').first()).toBeVisible();
  await expect(chart).not.toContainText('200');

  await setAnswer(page, {method: 'POST', path: DPV, status: 500, body: {}});
  await tab(page, '1Y').click();
  await expect(chart).toContainText('We couldn’t load the chart.');
  await answer(old.slice(0, 1));
  await chart.getByRole('button', {name: 'Try again'}).click();
  await expect(chart).toHaveText('3M1Y3Y5YMAX');

  await answer(old);
  await tab(page, 'MAX').click();
  await expect(chart).toContainText('2002');
  // The chart on home must not have taken over this chart's data.
  await back(page);
  await page.getByTestId('bottom-tab-mutual-funds').click();
  await expect(chart.locator('svg text').first()).toBeAttached();
  await expect(chart).not.toContainText('2002');
});

test('of two thousand holdings only those near the screen are drawn', async ({page}) => {
  await logIn(page, '9000000009');
  const toEnd = async (last: string | RegExp) =>
    expect(async () => {
      await page.mouse.move(200, 400);
      await page.mouse.wheel(0, 200_000);
      await expect(visible(page, last).first()).toBeAttached({timeout: 500});
    }).toPass();

  await tab(page, 'External').click();
  const count = Number.parseInt(
    await page.getByRole('heading', {name: /\d{3} Mutual Funds/}).innerText(),
    10,
  );
  await toEnd(`card-${count - 1}`);
  expect(await cards(page).count()).toBeLessThan(40);

  await page.getByTestId('bottom-tab-wealth').click();
  await tab(page, 'Products').click();
  await descend(page, 'Stocks', 'product-value');
  await visible(page, 'card-0').waitFor();
  expect(await cards(page).count()).toBeLessThan(40);
  await toEnd(/^card-1\d{3}$/);
  expect(await cards(page).count()).toBeLessThan(40);

  // The list keeps its scroll position while one of its holdings is open.
  const last = cards(page).last();
  const pressed = (await last.getAttribute('data-testid')) ?? '';
  await last.click();
  await shows(page, 'instrument_summary');
  await back(page);
  await expect(visible(page, pressed)).toBeInViewport();
});

test('a deleted property is confirmed and leaves the total, and a new one is added for the member on the screen', async ({
  page,
}) => {
  await logIn(page, '9000000009');
  await open(page, 'wealth_product_screen', {product_group: 'REAL_ESTATE'});
  const before = await visible(page, 'product-value').innerText();
  await expect(page.getByTestId('product-holdings')).toBeHidden();
  await expect(cards(page)).toHaveCount(3);
  await cards(page).first().click();
  await page.getByRole('button', {name: /^Delete/}).click();
  await page.getByRole('button', {name: 'Yes'}).click();
  await shows(page, 'wealth_product_screen');
  await expect(exactText(page, 'Real Estate deleted')).toBeVisible();
  await expect(cards(page)).toHaveCount(2);
  await expect(visible(page, 'product-value')).not.toHaveText(before, {useInnerText: true});

  await visible(page, 'button-add').click();
  await shows(page, 'select_product_account');
  await open(page, 'wealth_product_screen', {product_group: 'REAL_ESTATE', member_id: 'member-suresh'});
  await shows(page, 'wealth_product_screen');
  await visible(page, 'button-add').click();
  await shows(page, 'real_estate');
});

test('“My Funds” on home opens the tab with holdings, and an empty tab invites people to start', async ({
  page,
}) => {
  await logIn(page, '9000000005');
  await expect(tab(page, 'External')).toHaveAttribute('aria-selected', 'true');
  await expect(cards(page).first()).toBeVisible();
  await tab(page, 'Kovantra').click();
  await expect(exactText(page, 'No investments')).toBeVisible();
  await expect(cards(page)).toHaveCount(0);
  await page.getByTestId('product-holdings').getByRole('button', {name: 'Start Investing'}).click();
  await shows(page, 'invest_path');
});

test('the one-step transfer sends the chosen member’s folios once', async ({page}) => {
  await logIn(page, '9000000001');
  await open(page, 'migrate_to_kovantra');
  const choose = async (name: string) => {
    await visible(page, 'dropdown-select-pan').click();
    await page.getByRole('radio', {name}).click();
    await expect(page.getByRole('radio', {name})).toBeHidden();
  };
  await choose('Rohan Mehta');
  await expect(page.getByText("We can't find any eligible funds")).toBeVisible();
  await expect(visible(page, 'button-invest-more')).toBeDisabled();
  await choose('Anita Mehta');
  const folio = /Folio (\S+)/.exec(await visible(page, 'base-card-0').innerText())?.[1];
  await visible(page, 'button-invest-more').click();
  await shows(page, 'wealth_product_screen');
  await expect
    .poll(async () => (await callsTo(page, '/transfer-request')).map(({body}) => body))
    .toEqual([
      {
        transfer_request: {
          customer_id: 'lead-1',
          investor_id: 'member-anita',
          payload: {investments: [{folio_number: folio, fund_id: '4108'}]},
        },
      },
    ]);
  await back(page);
  await shows(page, 'home_tab');
});
