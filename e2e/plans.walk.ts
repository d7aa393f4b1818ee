import {back, callsTo, expect, follow, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';

const row = (page: Page, name: string) => page.getByRole('radio', {name}).filter({visible: true});
const press = (page: Page, name: string) =>
  page.getByRole('button', {name, exact: true}).filter({visible: true}).first().click();

test('a family chooses a plan and an investor, and can go back and choose others', async ({page}) => {
  await logIn(page, '9000000001');
  await press(page, 'Invest');
  await expect(row(page, 'Core Mutual Fund Portfolio')).toBeChecked();
  await row(page, 'Short Term Money').click();
  await press(page, 'View Kovantra Recommendations');

  await expect(row(page, 'Rohan Mehta')).toBeChecked();
  await expect(row(page, 'Ishaan Mehta')).toContainText(/With Kovantra\s₹\s0\b/);
  for (const [name, member] of [
    ['Anita Mehta', 'member-anita'],
    ['Rohan Mehta', 'member-rohan'],
  ] as const) {
    await row(page, name).click();
    const form = page.waitForRequest(/transactions\/new/);
    await visible(page, 'button-continue').click();
    const query = new URL((await form).url()).searchParams;
    expect([query.get('investor_id'), query.get('offering')]).toEqual([member, 'debt']);
    await shows(page, 'invest_mf');
    await back(page);
    await shows(page, 'select_product_account');
  }
});

test('somebody with one account and no plans isn’t asked who invests', async ({page}) => {
  await logIn(page, '9000000004');
  await press(page, 'Start Investing');
  await expect(visible(page, 'button-path-continue')).toBeDisabled();
  await row(page, 'Personalised for you').click();
  await visible(page, 'button-path-continue').click();
  await shows(page, 'invest_mf');
  await back(page);
  await shows(page, 'invest_path');

  await row(page, 'Use Kovantra curated funds').click();
  await expect(row(page, 'Personalised for you')).not.toBeChecked();
  await visible(page, 'button-path-continue').click();
  await shows(page, 'add_fund');
});

test('accounts that can’t invest say why, and an unfinished one leads to its registration', async ({
  page,
}) => {
  await logIn(page, '9000000011');
  await press(page, 'Invest');
  await press(page, 'View Kovantra Recommendations');
  await expect(row(page, 'Amal Bose')).toBeDisabled();
  await expect(row(page, 'Amal Bose')).toContainText('New investments are paused');
  await expect(row(page, 'Uma Bose')).toBeDisabled();
  await back(page);
  await expect(row(page, 'Uma Bose')).toHaveCount(0);

  await press(page, 'I want to choose on my own');
  await expect(row(page, 'Uma Bose')).toBeEnabled();
  await expect(row(page, 'Amal Bose')).toBeDisabled();
  await row(page, 'Registration incomplete').click();
  await visible(page, 'button-continue').click();
  await shows(page, 'get_started');
});

test('“Invest More” for somebody who can’t invest shows the reason, and never orders for somebody else', async ({
  page,
}) => {
  await logIn(page, '9000000011');
  const investMore = async (name: string) => {
    await open(page, 'wealth_product_screen', {product_group: 'MUTUAL_FUNDS', member_id: `member-${name}`});
    await press(page, 'Invest More');
    await press(page, 'View Kovantra Recommendations');
    await shows(page, 'select_product_account');
  };
  await investMore('amal');
  await expect(row(page, 'Amal Bose')).toContainText('New investments are paused');
  await expect(visible(page, 'button-continue')).toBeDisabled();
  await investMore('tara');
  await expect(row(page, 'Tara Bose')).toBeChecked();
  await visible(page, 'button-continue').click();
  await shows(page, 'get_started');
});

test('home shows all investors again after any investment that was begun for one of them', async ({page}) => {
  test.slow();
  async function backHome() {
    const route = () => page.evaluate(() => kovantra.route());
    await expect(async () => {
      if ((await route()) !== 'home_tab') await back(page);
      await expect.poll(route, {timeout: 1000}).toBe('home_tab');
    }).toPass();
    await expect(page.getByText('All Investors (3)')).toBeVisible();
  }
  await logIn(page, '9000000001');
  await expect(page.getByText('All Investors (3)')).toBeVisible();
  await page.getByText('Fix investment').click();
  await shows(page, 'payment_wizard');
  await backHome();

  await press(page, 'Invest');
  await press(page, 'View Kovantra Recommendations');
  await row(page, 'Anita Mehta').click();
  await visible(page, 'button-continue').click();
  await shows(page, 'invest_mf');
  // Leave for home at once, as the button of an error page does.
  await open(page, 'home');
  await backHome();

  await open(page, 'wealth_investor_screen', {member_id: 'member-anita'});
  await press(page, 'Invest More');
  await press(page, 'View Kovantra Recommendations');
  await shows(page, 'invest_mf');
  await backHome();

  await open(page, 'wealth_product_screen', {product_group: 'MUTUAL_FUNDS', member_id: 'member-anita'});
  await shows(page, 'wealth_product_screen');
  await expect(page.getByTestId('bottom-tab-wealth')).toBeHidden();
  await visible(page, 'card-0').click();
  await shows(page, 'instrument_summary');
  await press(page, 'Invest More');
  await press(page, 'Continue');
  await page.getByRole('button', {name: 'One Time'}).waitFor();
  await backHome();

  await open(page, 'add_fund', {
    investorId: 'member-anita',
    productAccountId: 'account-member-anita',
    isInvestDIY: true,
  });
  await shows(page, 'add_fund');
  await backHome();
});

test('links open the lists of plans to start, and a link to an unknown step leads home', async ({page}) => {
  await logIn(page, '9000000001');
  await follow(page, 'kovantra://go/offering_list_goal');
  await expect(visible(page, 'continue-to-goal-intro')).toBeDisabled();
  await row(page, 'Talvio').click();
  await visible(page, 'continue-to-goal-intro').click();
  await shows(page, 'plan_intro');

  await open(page, 'select_product_account', {flow: 'track', nextStep: 'nowhere'});
  await row(page, 'Anita Mehta').click();
  await visible(page, 'button-continue').click();
  await shows(page, 'home_tab');
});

test('the long-term portfolio’s introduction shows its strategies, also after going back', async ({page}) => {
  test.slow();
  await logIn(page, '9000000008');
  await press(page, 'Invest');
  await row(page, 'Core Mutual Fund Portfolio').click();
  await press(page, 'View Kovantra Recommendations');
  await shows(page, 'plan_intro');
  const graph = visible(page, 'performance_benchmark');
  await expect(graph).toContainText('Active Growth vs Inflation');
  await row(page, 'Balanced Growth').click();
  await expect(graph).toContainText('Balanced Growth vs Inflation');
  const asked = await callsTo(page, /benchmark/);
  expect(asked.map(({query}) => query.asset_allocation_code)).toEqual(['growth', 'balanced']);

  await visible(page, 'goal-intro-continue').click();
  await row(page, 'Arjun Pillai').click();
  const form = page.waitForRequest(/transactions\/new/);
  await visible(page, 'button-continue').click();
  expect(new URL((await form).url()).searchParams.get('offering')).toBe('ala_carte');
  await shows(page, 'invest_mf');
  await back(page);
  await shows(page, 'select_product_account');
  await back(page);
  await expect(graph).toContainText('Balanced Growth vs Inflation');
});

test('every plan’s introduction leads to its own next screen', async ({page}) => {
  test.slow();
  await logIn(page, '9000000001');
  for (const [code, shown, next] of [
    ['debt', 'Minimum Risk vs Inflation', 'select_product_account'],
    ['liquid', 'Liquidity First Allocation', 'select_product_account'],
    ['cash_management_plan', 'Cash Management Allocation', 'select_product_account'],
    ['elss', 'save tax under Sec 80C.', 'select_product_account'],
    ['financial_freedom', 'Get Started in 3 Steps', 'goal_planner'],
    ['crorepati', 'Get Started in 3 Steps', 'goal_planner'],
    ['lifestyle_goals', 'Get Started in 3 Steps', 'goal_planner'],
    ['brookling', 'Why a separate child plan?', 'plan_details'],
    ['constructor', 'Choose a plan to invest in', 'offering_list'],
  ] as const) {
    await follow(page, `kovantra://go/plan_intro?templateCode=${code}`);
    await expect(page.getByText(shown).filter({visible: true}).first()).toBeVisible();
    await visible(page, 'goal-intro-continue').click();
    await shows(page, next);
    await open(page, 'home_tab');
    await expect(page.getByTestId('goal-intro-continue')).toHaveCount(0);
  }

  await follow(page, 'kovantra://go/plan_intro?templateCode=financial_plan');
  await visible(page, 'goal-intro-continue').click();
  await visible(page, 'checkpoint-screen-cta').click();
  await shows(page, 'retirement');
});

test('somebody who already has the goal can invest more in it, even if the strategies don’t load', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await setAnswer(page, {path: '/main/advisory/v3/asset-allocations', status: 500, body: {}});
  await follow(page, 'kovantra://go/plan_intro?templateCode=financial_freedom&source=explore');
  await visible(page, 'goal-intro-continue').click();
  await expect(page.getByRole('button', {name: 'Invest More'})).toBeDisabled();
  await expect(page.getByText('% CAGR')).toHaveCount(0);
  await row(page, 'Dunmere').click();
  await press(page, 'Invest More');
  await row(page, 'Rohan Mehta').click();
  const form = page.waitForRequest(/transactions\/new/);
  await visible(page, 'button-continue').click();
  expect(new URL((await form).url()).searchParams.get('offering')).toBe('retirement_dunmere_3f21');
});

test('principal protection is compared with a deposit, shows its funds, and starts at five lakh', async ({
  page,
}) => {
  test.slow();
  await logIn(page, '9000000001');
  await follow(page, 'kovantra://go/plan_intro?templateCode=principal_protection');
  await expect(visible(page, 'test-graph')).toContainText(/FD: ₹\s6.22\sL.*PPG: ₹\s6.80\sL/);
  await visible(page, 'modal-change-amount').click();
  await row(page, '10 L').click();
  await expect(row(page, '10 L')).toHaveCount(0);
  await visible(page, 'tab-item-1').click();
  await visible(page, 'modal-change-duration').click();
  await row(page, '10 Years').click();
  await visible(page, 'see-breakdown').click();
  await expect(visible(page, 'fd-vs-ppg-breakdown')).toContainText(
    /TDS- 93\sK0\sTax on Withdrawal- 1.86\sL- 2.10\sLTotal tax₹\s2.80\sL₹\s2.10\sL/,
  );
  await back(page);

  await page.getByRole('button', {name: 'STEP 2'}).click();
  await visible(page, 'test-ppg-funds-1').click();
  await expect(visible(page, 'factsheet')).toContainText('UTI Nifty 50 Index Fund');
  await expect(visible(page, 'test-ppg-funds-1')).toHaveCount(0);
  await back(page);

  await press(page, 'Start Investing');
  await row(page, 'Rohan Mehta').click();
  await visible(page, 'button-continue').click();
  await shows(page, 'invest_mf');
  await expect(page.getByText('5,00,000').or(page.locator('input[value="5,00,000"]')).first()).toBeVisible();
});
