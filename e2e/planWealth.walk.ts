import {idFor} from '../local-service/household/ids';
import {text} from './finding';
import {back, callsTo, expect, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name});

async function openPlan(page: Page, title: string) {
  await page.getByTestId('bottom-tab-wealth').click();
  await visible(page, 'summary-click-card').filter({hasText: title}).click();
  await shows(page, 'wealth_plan_screen');
}

test('a goal that is off track suggests the missing SIP, and can be changed but not closed', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  const path = '/main/advisory/v1/offerings/track/retirement_dunmere_3f21';
  await setAnswer(page, {path, status: 500, body: {}, times: 1});
  await openPlan(page, 'Dunmere');
  await expect(text(page, /couldn’t load the status of this goal/)).toBeVisible();
  await button(page, 'Try again').click();
  await expect(text(page, 'Off track')).toBeVisible();
  await expect(text(page, /Goal Amount ₹\s2.00\sCr by \d{4}/)).toBeVisible();
  await expect(page.getByRole('progressbar', {name: 'Current Value'})).toHaveAttribute(
    'aria-valuenow',
    /^[1-9]\d?$/,
  );
  // The app must not ask before it knows the plan's value.
  const asked = await callsTo<{current_portfolio_value: number}>(page, /offerings\/track\//);
  expect(asked.map(({body}) => body.current_portfolio_value > 0)).toEqual(asked.map(() => true));

  await visible(page, 'button-close-goal-or-plan').click();
  await expect(text(page, 'Close Goal Unavailable')).toBeVisible();
  await expect(page.getByTestId('close-goal-or-plan')).toBeHidden();
  await back(page);
  await visible(page, 'edit-goal').click();
  await shows(page, 'goal_planner');
  await back(page);
  await shows(page, 'wealth_plan_screen');

  const advice = button(page, /Get back on track with a SIP/);
  const amount = /₹([\d,]+) today/.exec(await advice.innerText())?.[1] ?? 'none';
  await advice.click();
  await shows(page, 'select_product_account');
  await page.getByRole('radio', {name: 'Rohan Mehta'}).click();
  await button(page, 'Continue').click();
  await shows(page, 'invest_mf');
  await expect(page.getByRole('textbox').filter({visible: true}).first()).toHaveValue(amount);
});

test('a plan’s target is saved once without changing the others, and a refused one stays in its sheet', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await openPlan(page, 'Short Term Money');
  await button(page, 'Set Target Amount').click();
  const field = page.getByTestId('input-target-amount');
  await expect(button(page, 'Save')).toBeDisabled();
  await field.fill('150000');
  await expect(field).toHaveValue('1,50,000');
  await setAnswer(page, {path: '/legacy/api/users/lead-1', status: 500, times: 1});
  await button(page, 'Save').click();
  await expect(text(page, 'Something went wrong')).toBeVisible();
  await expect(field).toHaveValue('1,50,000');
  await button(page, 'Save').dblclick();
  await expect(text(page, 'Target Updated')).toBeVisible();
  await expect(text(page, /^Target ₹\s1.50\sL$/)).toBeVisible();
  await expect(page.getByRole('progressbar', {name: 'Current Value'})).toHaveAttribute(
    'aria-valuenow',
    '100',
  );
  type Write = {user: {user_data: {data: {data: {targets: {offering: string; amount: number}[]}}[]}}};
  const writes = await callsTo<Write>(page, '/api/users/lead-1', 'PUT');
  expect(writes.map(({body}) => body.user.user_data.data[0]?.data.targets.map(({amount}) => amount))).toEqual(
    Array(2).fill([20_000_000, 5_100_000, 150_000]),
  );
});

test('a child’s new plan is announced, gets advice, can be shared, and can be closed while it is empty', async ({
  page,
}) => {
  await logIn(page, '9000000014');
  await page.getByTestId('bottom-tab-wealth').click();
  await expect(visible(page, 'summary-click-card').filter({hasText: 'Mira’s Brookling'})).toContainText(
    'New',
  );
  const params = {offering: 'child_brookling_mira', isGoalOffering: true, showSuccessModal: true};
  await open(page, 'wealth_plan_screen', params);
  await expect(text(page, 'Mira’s Brookling Plan is now live')).toBeVisible();
  await button(page, 'I’ll do it later').click();
  await expect(button(page, 'I’ll do it later')).toBeHidden();
  await expect(button(page, /Start investing now/)).toBeVisible();
  await expect(button(page, /Get started with a lump sum/)).toBeVisible();
  await button(page, 'Share').click();
  await expect
    .poll(() =>
      page.evaluate(() =>
        kovantra.events.filter(({service}) => service === 'share').map(({args}) => args[1]),
      ),
    )
    .toEqual(['Check out this screenshot!']);
  await button(page, /Strategy Focus on growth \d+% Equity/).click();
  await shows(page, 'goal_plan_glide_path');
  await back(page);
  await shows(page, 'wealth_plan_screen');

  // If the answer doesn't name the plan, the app must not take it as closed.
  await setAnswer(page, {
    method: 'PUT',
    path: `/legacy/api/plans/${idFor('plan child_brookling_mira')}/close`,
    body: {data: {}},
  });
  const close = async () => {
    await button(page, 'Close Goal').click();
    await button(page, 'Confirm Goal Closure').click();
  };
  await close();
  await expect(text(page, /^We couldn’t confirm this/)).toBeVisible();
  await button(page, 'Home').click();
  await open(page, 'wealth_plan_screen', {...params, showSuccessModal: false});
  // The plan is closed, even if the list of plans can't be loaded after that.
  await setAnswer(page, {path: '/main/advisory/v3/users/offerings', status: 500});
  await close();
  await shows(page, 'home_tab');
  await expect(text(page, 'Goal Closed')).toBeVisible();
  await open(page, 'wealth_plan_screen', {...params, showSuccessModal: false});
  await expect(text(page, 'This plan is closed.')).toBeVisible();
  await expect(button(page, /Close Goal|Invest Now|Share/)).toHaveCount(0);
});
