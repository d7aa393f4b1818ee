/*
 * Lets one person work on two phones at once: two browser contexts, each with its own storage, log
 * in to the same local service. The tests bring both phones to the same point before either saves,
 * so that the second save starts from outdated data. They then check on the screens and in what
 * was saved that neither phone's change overwrites the other's without being asked for.
 */
import {text} from './finding';
import {choose, press, savedPlans} from './planning';
import {
  back,
  callsTo,
  expect,
  logIn,
  open,
  type Page,
  setAnswer,
  setClock,
  shows,
  test,
  visible,
} from './walk';

// Each walk begins with two logins.
test.slow();

// The `page` fixture closes only its own context, so those made by `otherPhone` are closed here.
// Left open, they would go on in the browser that the next test shares.
test.afterEach(async ({page}) => {
  const own = page.context();
  await Promise.all((own.browser()?.contexts() ?? []).map(context => context !== own && context.close()));
});

/** Somebody else's phone, on which the same person is logged in. */
async function otherPhone(page: Page, mobile: string) {
  const context = await page.context().browser()?.newContext();
  if (!context) throw new Error('There is no browser for another phone.');
  await setClock(context);
  // The local service knows its visitors by their cookie.
  await context.addCookies(await page.context().cookies());
  const other = await context.newPage();
  await logIn(other, mobile);
  return other;
}

async function openFinancialPlan(page: Page) {
  await page.getByTestId('bottom-tab-financial-plan').click();
  await text(page, 'Your Goals').waitFor();
}

async function openPlan(page: Page, title: string) {
  await page.getByTestId('bottom-tab-wealth').click();
  await visible(page, 'summary-click-card').filter({hasText: title}).click();
  await shows(page, 'wealth_plan_screen');
}

/**
 * Returns without waiting for the outcome, because one caller expects success and another an
 * error. The title is made of both answers: Goa and Vacation give Goa Vacation.
 */
async function addGoal(page: Page, name: string) {
  await page.getByTestId('button-add-custom-goals').click();
  await choose(page, 'Vacation');
  await page.getByTestId('textinput-planfor').fill(name);
  await page.getByTestId('textinput-custom-goal-amount').fill('500000');
  await page.getByTestId('textinput-goalYear').fill('3');
  await page.getByTestId('button-custom-goal-save').click();
}

test('a couple works on its financial plan from two phones, and nothing of it is lost', async ({page}) => {
  await logIn(page, '9000000010');
  const other = await otherPhone(page, '9000000010');
  await Promise.all([page, other].map(openFinancialPlan));
  await addGoal(page, 'Goa');
  await expect(text(page, 'Goal Created')).toBeVisible();

  // Each try first looks whether the card is there already, so that `wealth-value` isn't pressed
  // again once the card shows. The short timeouts let a failed try end soon and begin anew.
  await expect(async () => {
    if (!(await visible(other, 'card-bankSavings').isVisible()))
      await visible(other, 'wealth-value').click({timeout: 2000});
    await visible(other, 'card-bankSavings').click({timeout: 2000});
  }).toPass();
  await visible(other, 'textinput-edit-bankSavings').fill('750000');
  await press(other, 'Save');
  // This phone loaded the plan before Goa was added. Three goals and Goa make four, so its save
  // has kept the new one.
  await expect(text(other, '(3 of 4)')).toBeVisible();

  // While the plan can't be loaded, nothing is saved and nothing typed is lost.
  await setAnswer(page, {path: '/main/advisory/v3/users/offerings', status: 500});
  await addGoal(page, 'Europe');
  await expect(text(page, 'Something went wrong')).toBeVisible();
  await expect(page.getByTestId('textinput-planfor')).toHaveValue('Europe');
  expect(await savedPlans(page)).toHaveLength(2);
  await page.getByTestId('button-custom-goal-save').click();
  await expect(text(page, '(3 of 5)')).toBeVisible();
  const saved = (await savedPlans(page)).at(-1);
  expect(saved?.form_data.bankSavings).toBe('750000');
  expect(saved?.api_payload.goals.slice(3)).toMatchObject([
    {title: 'Goa Vacation'},
    {title: 'Europe Vacation'},
  ]);

  // A goal that was closed on one phone doesn't come back when the other one saves its change.
  for (const phone of [other, page]) {
    // Both phones have the goal open before one closes it, so the other holds a form for a goal
    // that is gone.
    await visible(phone, 'list-goals-button').click();
    await text(phone, 'Goa Vacation').click();
  }
  await press(page, 'Close Goal');
  await press(page, 'Confirm');
  await expect(text(page, 'Goal Deleted')).toBeVisible();
  await other.getByTestId('textinput-custom-goal-amount').fill('600000');
  await press(other, 'Save Plan');
  await expect(text(other, 'Something went wrong')).toBeVisible();
  await back(other);
  await expect(text(other, '(3 of 4)')).toBeVisible();
  // Goa, bank savings, Europe and the closing make four. The refused change of the closed goal
  // added no fifth.
  expect(await savedPlans(page)).toHaveLength(4);
});

test('a first plan is replaced by one from another phone only if the investor wants that', async ({page}) => {
  await logIn(page, '9000000004');
  const other = await otherPhone(page, '9000000004');
  const answer = async (phone: Page, age: string) => {
    await phone.getByTestId('bottom-tab-financial-plan').click();
    await visible(phone, 'goal-intro-continue').click();
    await visible(phone, 'checkpoint-screen-cta').click();
    await visible(phone, 'textinput-retirement').fill(age);
    await press(phone, 'Next');
    await choose(phone, 'No kids');
    await press(phone, 'Next');
    await open(phone, 'monthly_spends');
    await visible(phone, 'textinput-monthly_spends').fill('60000');
    await press(phone, 'Next');
    await open(phone, 'bank_balance');
  };
  // Different ages show whose plan is on a screen. Both phones finish the questions before either
  // saves, so neither starts from the other's plan.
  await Promise.all([answer(page, '60'), answer(other, '55')]);
  const generate = (phone: Page) => press(phone, 'Generate my personalised plan');
  await generate(page);
  await expect(text(page, 'Your retirement at 60')).toBeVisible();
  await generate(other);
  await expect(text(other, 'You already have a financial plan.')).toBeVisible();
  expect(await savedPlans(page)).toHaveLength(1);
  await press(other, 'Replace');
  await expect(text(other, 'Your retirement at 55')).toBeVisible();
});

test('targets that are set on two phones all stay', async ({page}) => {
  await logIn(page, '9000000001');
  const other = await otherPhone(page, '9000000001');
  const plans = [
    [page, 'Short Term Money', '150000'],
    [other, 'Core Mutual Fund Portfolio', '6000000'],
  ] as const;
  await Promise.all(plans.map(([phone, title]) => openPlan(phone, title)));
  // One after the other, so that the second phone saves while its screen dates from before the
  // first one's target.
  for (const [phone, , amount] of plans) {
    await press(phone, 'Set Target Amount');
    await phone.getByTestId('input-target-amount').fill(amount);
    await press(phone, 'Save');
    await expect(text(phone, 'Target Updated')).toBeVisible();
  }
  type Write = {user: {user_data: {data: {data: {targets: {amount: number}[]}}[]}}};
  const last = (await callsTo<Write>(page, '/api/users/lead-1', 'PUT')).at(-1);
  const amounts = last?.body.user.user_data.data[0]?.data.targets.map(({amount}) => amount);
  // The first two targets were there before. The last write comes from the second phone, and must
  // carry the 150,000 set on the first besides its own 6,000,000.
  expect(amounts).toEqual([20_000_000, 5_100_000, 150_000, 6_000_000]);
});
