import {back, expect, logIn, shows, test} from './walk';

for (const [who, mobile, greeting, button, route] of [
  ['a family with funds', '9000000001', 'My Mutual Fund Wealth', 'Invest', 'offering_list'],
  ['a newcomer', '9000000002', 'Welcome to Kovantra', 'Create Account', 'complete_registration'],
  [
    'who has begun to sign up',
    '9000000003',
    'Welcome to Kovantra',
    'Complete Signup',
    'complete_registration',
  ],
  ['who is registered', '9000000004', 'Welcome to Kovantra', 'Start Investing', 'invest_path'],
  ['who holds funds elsewhere', '9000000005', 'My Mutual Fund Wealth', 'Start Investing', 'invest_path'],
] as const)
  test(`home of ${who} offers "${button}"`, async ({page}) => {
    await logIn(page, mobile);
    await expect(page.getByText(greeting)).toBeVisible();
    await expect(page.getByTestId('button-invest')).toHaveText(button);
    await page.getByTestId('button-invest').click();
    await shows(page, route);
  });

test('a customer of a relationship manager sees their funds’ worth, and nothing to press', async ({page}) => {
  await logIn(page, '9000000007');
  await expect(page.getByText('My Mutual Fund Wealth')).toBeVisible();
  await expect(page.getByTestId('button-invest')).toBeHidden();
  await expect(page.getByText('SIPs & Transactions')).toBeHidden();
  await expect(page.getByTestId('icon-bell')).toBeHidden();
});

test('home and the wealth tab name the same sum; a to-do is paid; back leaves the app at the second press', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  const worth = await page
    .getByText(/^₹\s[\d.]+\sL$/)
    .first()
    .innerText();
  await page.getByTestId('bottom-tab-wealth').click();
  await page.getByRole('tab', {name: 'Products'}).click();
  const funds = page.getByTestId('summary-click-card').filter({hasText: 'Mutual Funds'});
  const bare = (text: string) => text.replace(/\s/g, '');
  await expect.poll(async () => bare(await funds.innerText())).toContain(bare(worth));

  await page.getByTestId('bottom-tab-mutual-funds').click();
  await page.getByText('Fix investment').click();
  await shows(page, 'payment_wizard');
  await back(page);
  await shows(page, 'home_tab');

  const exits = () => page.evaluate(() => kovantra.events.filter(({call}) => call === 'exitApp').length);
  await page.keyboard.press('Escape');
  await expect(page.getByText('Press again to exit')).toBeVisible();
  expect(await exits()).toBe(0);
  await page.keyboard.press('Escape');
  expect(await exits()).toBe(1);
});

test('the link that launched the app is opened once home stands, and only then', async ({page}) => {
  await logIn(page, '9000000001', '/?link=kovantra%3A%2F%2Fgo%2Ftransactions_screen');
  await shows(page, 'transactions_screen');
  await back(page);
  await shows(page, 'home_tab');
  await page.getByTestId('bottom-tab-wealth').click();
  await page.getByTestId('bottom-tab-mutual-funds').click();
  await expect(page.getByText('SIPs & Transactions')).toBeVisible();
  await shows(page, 'home_tab');
});
