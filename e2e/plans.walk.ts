import {back, expect, follow, logIn, open, type Page, shows, test, visible} from './walk';

const row = (page: Page, name: string) => page.getByRole('radio', {name}).filter({visible: true});
const press = (page: Page, name: string) =>
  page.getByRole('button', {name, exact: true}).filter({visible: true}).first().click();

test('a family takes a plan and an investor into the wizard, and comes back to choose another', async ({
  page,
}) => {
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

test('somebody with one account and no plans chooses a path, and is not asked who invests', async ({
  page,
}) => {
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

test('accounts that are barred say why, and an unfinished one leads to its registration', async ({page}) => {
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

test('links open the lists of plans to start; a next step that does not exist leads home', async ({page}) => {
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
