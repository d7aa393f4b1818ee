import {back, callsTo, expect, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';

const PLANNER = '/main/advisory/public/v1/possibility/new';
const PLAN = '/main/advisory/v3/users/lead-10';

type Goal = {id?: number; title: string; goal: {amount: number}};
type Plan = {form_data: Record<string, unknown>; api_payload: {goals: Goal[]}; draft_fp?: boolean};

const savedPlans = async (page: Page) =>
  (await callsTo<{user: {financial_data: Plan}}>(page, PLAN, 'PUT')).map(
    ({body}) => body.user.financial_data,
  );
const lastSaved = async (page: Page) => (await savedPlans(page)).at(-1) as Plan;
const titlesOf = (plan: Plan) => plan.api_payload.goals.map(({title}) => title);
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true});
const rupeesIn = async (page: Page, id: string) =>
  Number((await visible(page, id).innerText()).replace(/\D/g, ''));

async function toPlan(page: Page) {
  await page.getByTestId('bottom-tab-financial-plan').click();
  await page.getByText('Your Goals', {exact: true}).waitFor();
}

/** From now on the planning service answers that this SIP is needed. */
function needs(page: Page, amount: number) {
  const titles = [
    'Your retirement at 60',
    "Anika's Reputed college in India",
    "Kabir's Reputed college in India",
  ];
  const goals = titles.map((title, place) => ({
    title,
    investment_end_date: `${2060 - place}-12-01`,
    total_future_goal_amount_on_goal_date: 50_000_000,
    total_shortfall_amount_on_goal_date: amount && !place ? 20_000_000 : 0,
  }));
  const body = {data: {min_monthly_investment: {amount}, goals}};
  return setAnswer(page, {path: PLANNER, body, times: 50});
}

/** Changes the stored plan that the app loads, until it saves one. Call it before the login. */
const storedAs = (page: Page, change: (plan: Plan) => void) =>
  page.route('**/advisory/v3/users/offerings*', async route => {
    const response = await route.fetch();
    const json = await response.json();
    if (!(await savedPlans(page)).length) change((json.data ?? json).financial_data);
    await route.fulfill({response, json});
  });

async function fillGoal(page: Page, name: string, amount: string, years: string) {
  await page.getByTestId('textinput-planfor').fill(name);
  await page.getByTestId('textinput-custom-goal-amount').fill(amount);
  await page.getByTestId('textinput-goalYear').fill(years);
}

test('the plan shows the SIP that it needs, leads to investing it, and has its videos', async ({page}) => {
  await logIn(page, '9000000010');
  await needs(page, 24_000);
  await toPlan(page);
  await expect(page.getByText('OFF TRACK')).toBeVisible();
  expect(await rupeesIn(page, 'dashboard-required-sip-amount')).toBe(24_000);
  expect(await rupeesIn(page, 'dashboard-start-small-amount')).toBe(12_000);

  await button(page, 'Video: Shorts Goals').click();
  await shows(page, 'video_landing_page');
  await back(page);
  await shows(page, 'financial_planner_tab');

  await page.getByTestId('button-share-plan').click();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(kovantra.events)))
    .toMatch(/I just took a financial plan.*Share Button Click/);

  await page.getByTestId('dashboard-start-small-amount').click();
  await shows(page, 'select_product_account');
  await page.getByRole('radio', {name: /Priya Desai/}).click();
  await button(page, 'Continue').filter({visible: true}).click();
  await shows(page, 'invest_mf');
  await expect(
    page
      .getByText(/12,000/)
      .filter({visible: true})
      .first(),
  ).toBeVisible();
  expect(await callsTo(page, 'generate_video')).toHaveLength(1);
  expect(await savedPlans(page)).toEqual([]);
});

test('goals are added, changed and closed, and no save overwrites another', async ({page}) => {
  await logIn(page, '9000000010');
  await toPlan(page);
  await page.getByTestId('button-add-custom-goals').click();
  await expect(page.getByRole('radio')).toHaveText(['Emergency', 'Home', 'Vacation', 'Other goals']);
  await page.getByRole('radio', {name: 'Vacation'}).click();
  await fillGoal(page, 'Goa', '500000', '3');

  await setAnswer(page, {method: 'PUT', path: PLAN, status: 422});
  await page.getByTestId('button-custom-goal-save').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(page.getByTestId('textinput-planfor')).toHaveValue('Goa');
  await expect(page.getByText('Goal Created')).toBeHidden();

  // The plan is saved, but the phone doesn't learn of it: pressing again adds no second goal.
  await setAnswer(page, {method: 'PUT', path: PLAN, drop: true});
  await page.getByTestId('button-custom-goal-save').click();
  await shows(page, 'server_error');
  await back(page);
  await page.getByTestId('button-custom-goal-save').click();
  await expect(page.getByText('Goal Created')).toBeVisible();
  await expect(page.getByText('(3 of 4)')).toBeVisible();
  await expect(page.getByText('Choose a Goal')).toBeHidden();
  expect(await savedPlans(page)).toHaveLength(3);

  await page.getByTestId('base-card-primary-edit-retirement').click();
  const before = await rupeesIn(page, 'playground-required-sip');
  await page.getByTestId('retire-at-input').fill('71');
  await expect(page.getByTestId('button-save-retirement-plan')).toBeDisabled();
  await page.getByTestId('retire-at-input').fill('52');
  await expect.poll(() => rupeesIn(page, 'playground-required-sip')).toBeGreaterThan(before);
  const tried = await rupeesIn(page, 'playground-required-sip');
  await page.getByTestId('button-save-retirement-plan').click();
  await expect(page.getByText('Your retirement at 52')).toBeVisible();
  expect(await rupeesIn(page, 'dashboard-required-sip-amount')).toBe(tried);

  // A changed age whose answer was lost may be stored, so setting it back is a change too.
  await page.getByTestId('base-card-primary-edit-retirement').click();
  await setAnswer(page, {method: 'PUT', path: PLAN, drop: true});
  await page.getByTestId('retire-at-input').fill('55');
  await page.getByTestId('button-save-retirement-plan').click();
  await shows(page, 'server_error');
  await back(page);
  await page.getByTestId('retire-at-input').fill('52');
  await page.getByTestId('button-save-retirement-plan').click();
  await expect(page.getByTestId('retire-at-input')).toBeHidden();
  expect((await savedPlans(page)).at(-1)?.form_data.retirement).toMatchObject({key: '52'});

  await page.getByText("Kabir's Education").click();
  await page.getByTestId('textinput-kidsage').fill('7');
  await page.getByRole('radio', {name: 'Premier college in India'}).click();
  await button(page, 'Ok, Got it!').click();
  await page.getByTestId('button-save-kids-plan').click();
  await expect(page.getByTestId('textinput-kidsage')).toBeHidden();

  await page.getByTestId('list-goals-button').click();
  await page.getByTestId('base-card-primary-custom-goal').click();
  await expect(page.getByTestId('textinput-goalYear')).toHaveValue('3');
  await fillGoal(page, 'Europe', '900000', '4');
  await page.getByTestId('button-custom-goal-save').click();
  await expect(page.getByTestId('textinput-planfor')).toBeHidden();
  const changed = await lastSaved(page);
  expect(titlesOf(changed)).toEqual([
    'Your retirement at 52',
    "Anika's Premier college in India",
    "Kabir's Premier college in India",
    'Europe Vacation',
  ]);
  expect(changed.api_payload.goals[3]?.goal.amount).toBe(900_000);
  expect(changed.form_data).toMatchObject({
    kidOneDetails: {olderKidAge: '9'},
    kidTwoDetails: {youngerKidAge: 7},
    monthlyExpense: '120000',
  });

  await page.getByTestId('list-goals-button').click();
  await page.getByText('Europe Vacation').click();
  await page.getByTestId('button-custom-close-goal').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Goal Deleted')).toBeVisible();
  await expect(page.getByText('(3 of 3)')).toBeVisible();
  expect((await lastSaved(page)).form_data).toEqual(changed.form_data);
});

type Years = {now: number; retirement: number; older: number; younger: number};

for (const [when, dayOf, status] of [
  ['next January', ({now}: Years) => `${now + 1}-01-05`, 'ON TRACK'],
  ['after the first child’s college began', ({older}: Years) => `${older + 1}-03-05`, 'Met'],
  ['in the year of retirement', ({retirement}: Years) => `${retirement}-02-01`, 'Met'],
] as const)
  test(`a plan keeps its target years while the children grow older: ${when}`, async ({page}) => {
    await logIn(page, '9000000010');
    await toPlan(page);
    const planned = async () =>
      (await callsTo<{goals: {outflow: {first_date: string}}[]}>(page, PLANNER)).map(({body}) =>
        body.goals.map(({outflow}) => Number.parseInt(outflow.first_date, 10)),
      );
    const [years = []] = await planned();
    const [retirement = 0, older = 0, younger = 0] = years;
    const day = dayOf({now: new Date().getFullYear(), retirement, older, younger});

    const now = `${day}T06:00:00Z`;
    await page.request.post('/service/clock', {data: {now}});
    await page.clock.setSystemTime(now);
    await page.reload();
    await toPlan(page);
    expect((await planned()).at(-1)).toEqual(years);
    const card = page.getByTestId('base-card-primary-edit-child-education-1');
    await expect(card).toContainText(`${older}`);
    await expect(card).toContainText(status);
    await page.getByTestId('base-card-primary-edit-child-education-2').click();
    const age = 17 - (younger - Number.parseInt(day, 10));
    await expect(page.getByTestId('textinput-kidsage')).toHaveValue(`${age}`);
    await expect(page.getByTestId('button-save-kids-plan')).toBeEnabled();
  });

test('a plan that needs nothing more suggests the next goal, and a failed call gives no verdict', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await setAnswer(page, {path: PLANNER, body: {data: {min_monthly_investment: {amount: 0}, goals: []}}});
  await page.getByTestId('bottom-tab-financial-plan').click();
  await expect(page.getByText('We couldn’t load your plan.')).toBeVisible();
  await expect(page.getByText(/Awesome!|on track!|What’s next/)).toBeHidden();

  await needs(page, 0);
  await button(page, 'Try again').click();
  await expect(page.getByText('All your goals are covered')).toBeVisible();
  await page.getByTestId('pitch-add-custom-goal').click();
  await expect(page.getByTestId('textinput-planfor')).toHaveAttribute('placeholder', 'Ex: Medical');
  await back(page);
  await button(page, 'Cancel').click();
  await expect(page.getByText('Choose a Goal')).toBeHidden();
  await open(page, 'financial_planner_tab', {isWealthUpdated: true});
  await page.getByRole('button', {name: 'Ok got it!'}).click();
  await expect(page.getByText('Recalculating Your Financial Plan')).toBeHidden();
  await back(page);
  await shows(page, 'home_tab');
});

test('if trying out a goal fails, that is shown, nothing is saved, and the next try works', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await toPlan(page);
  const required = await rupeesIn(page, 'dashboard-required-sip-amount');
  await setAnswer(page, {path: PLANNER, status: 500});
  await page.getByTestId('base-card-primary-edit-retirement').click();
  await shows(page, 'server_error');
  await button(page, 'Home').click();
  await toPlan(page);
  await page.getByTestId('base-card-primary-edit-retirement').click();
  await expect.poll(() => rupeesIn(page, 'playground-required-sip')).toBe(required);
  await expect(page.getByTestId('button-save-retirement-plan')).toBeEnabled();
  expect(await savedPlans(page)).toEqual([]);
});

test('a goal that is being tried out is still open after a lost connection, and can be computed again', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await toPlan(page);
  const tried = page.waitForResponse(answer => answer.url().includes(PLANNER));
  await page.getByTestId('base-card-primary-edit-retirement').click();
  await (await tried).finished();
  await setAnswer(page, {path: PLANNER, drop: true});
  await visible(page, 'retire-at-input').fill('58');
  await shows(page, 'server_error');
  await back(page);
  await expect(visible(page, 'retire-at-input')).toHaveValue('58');
  await page.getByText('Try again', {exact: true}).click();
  await expect.poll(() => rupeesIn(page, 'playground-required-sip')).toBeGreaterThan(0);
});

test('a draft asks to be completed, and adding a first child makes it a full plan', async ({page}) => {
  await storedAs(page, plan => {
    plan.draft_fp = true;
    plan.form_data.kidsCount = {key: '0'};
  });
  await logIn(page, '9000000010');
  await open(page, 'financial_planner_tab', {isFpCreatedViaContextual: true});
  await page.getByTestId('close-icon').click();
  await page.getByText('Create your goals').click();
  await page.getByRole('radio', {name: "Kid's college education"}).click();
  await page.getByTestId('textinput-kids-name').fill('Tara ');
  await page.getByTestId('textinput-kidsage').fill('0');
  await page.getByTestId('button-save-kids-plan').click();
  await expect(page.getByText("Tara's Education")).toBeVisible();
  await expect(page.getByText(/Complete your financial plan|Choose a Goal/)).toBeHidden();
  expect(await lastSaved(page)).toMatchObject({
    draft_fp: false,
    form_data: {kidsCount: {key: '1'}, kidOneDetails: {olderKidName: 'Tara', olderKidAge: 0}},
  });
  await page.getByTestId('button-replan-custom-goals').click();
  await shows(page, 'retirement');
});
