import {shortRupeesOf} from './finding';
import {expect, logIn, type Page, setAnswer, shows, test, typeLogin} from './walk';

const sumOfRows = async (page: Page) => {
  const rows = await page.getByTestId('summary-click-card').allTextContents();
  return rows.reduce((sum, row) => sum + shortRupeesOf(row), 0);
};

test('products and investors add up to the family’s wealth, and open their own pages', async ({page}) => {
  await logIn(page, '9000000001');
  await page.getByTestId('bottom-tab-wealth').click();
  await page.getByText('Total Family Wealth').waitFor();
  const total = page.getByText(/^₹\s[\d.]+\sL$/).first();
  const wealth = shortRupeesOf(await total.innerText());
  expect(wealth).toBeGreaterThan(0);
  for (const view of ['Products', 'Investors']) {
    await page.getByRole('tab', {name: view}).click();
    // Each row is rounded on its own, so the sum may differ a little.
    await expect(page.getByRole('tab', {name: view})).toHaveAttribute('aria-selected', 'true');
    await expect.poll(async () => Math.abs((await sumOfRows(page)) - wealth)).toBeLessThan(2000);
  }
  await page.getByText('Anita Mehta').click();
  await shows(page, 'wealth_investor_screen');
});

test('if the labels don’t load, the wealth tab shows the products’ codes in words', async ({page}) => {
  const path = '/main/instruments/v1/general/labels';
  await setAnswer(page, {method: 'GET', path, status: 500, body: {}, times: 9});
  await typeLogin(page, '9000000001');
  await page.getByTestId('bottom-tab-wealth').click();
  await page.getByRole('tab', {name: 'Products'}).click();
  await expect(page.getByText(/^bank.accounts?$/i)).toBeVisible();
  await expect(page.getByText('Bank Deposits')).toBeHidden();
});
