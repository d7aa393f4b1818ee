/*
 * Walks through planning a goal, from the form over the computed SIP to the saved plan, and
 * through changing a plan that exists. begin and openPlan are the two ways in, and enterChild
 * fills the first form of a child's plan. shownSip reads the amount from the summary, and the
 * walks compare it with what is sent when the goal is confirmed. creations and replans keep new
 * plans and changed ones apart, so a walk can prove that a repeated press or a lost answer made no
 * second plan.
 */
import {button, pickYear, text} from './finding';
import {expectOneOrder, orders, payBy, pressTwice, row} from './paying';
import {back, callsTo, expect, follow, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';

/**
 * The rate is a fraction: 0.098 stands for 9.8%.
 */
type Entry = {type: string; amount: number; return_rate: number};
/**
 * The same shape is the whole body when a SIP is computed and the goal_details when the plan is
 * saved.
 */
type Goal = {goal: {amount: number}; current_portfolio: Entry[]; asset_allocation_code?: string};
type PlanRequest = {goal_details: Goal; monthly_investment_amount: number};

/**
 * Counts only requests that save a new plan. Computing a SIP goes to a different address and
 * leaves this list empty.
 */
const creations = (page: Page) => callsTo<PlanRequest>(page, '/v2/plans', 'POST');
const replans = (page: Page) => callsTo<PlanRequest>(page, /\/offerings\/replan\//, 'PUT');
/**
 * Screens below the present one can carry the same id, so the last visible match is taken.
 */
const press = (page: Page, testId: string) => visible(page, testId).last().click();
/**
 * Presses the button drawn on the screen, while the imported back stands for the back key. Some
 * walks need both, because the two can lead to different places.
 */
const goBack = (page: Page) => press(page, 'back-button');
/**
 * Drops everything but the digits, so "₹ 12,345" gives 12345. The amount must be in whole rupees,
 * as "12.50" would become 1250. A text without digits gives 0.
 */
const shownSip = async (page: Page) =>
  Number((await visible(page, 'goal-sip-amount').innerText()).replace(/\D/g, ''));

async function begin(page: Page, mobile: string, template: string) {
  await logIn(page, mobile);
  await follow(page, `kovantra://go/plan_intro?templateCode=${template}`);
  await press(page, 'goal-intro-continue');
}

/**
 * Makes the child two years old on the given day. A walk that moves the page's clock must pass the
 * same moment, because the default is the clock of the test process. The name is typed in lower
 * case, and the screens later show it with a capital.
 */
async function enterChild(page: Page, today = new Date()) {
  await visible(page, 'child-name').fill('mira');
  await pickYear(page, 'child-dob', today.getFullYear() - 2);
}

async function openPlan(page: Page, offering: string) {
  await logIn(page, '9000000001');
  await open(page, 'wealth_plan_screen', {offering, isGoalOffering: true});
}

test('a goal creates one plan, no matter how often it is confirmed, and its SIP is invested', async ({
  page,
}) => {
  await begin(page, '9000000001', 'financial_freedom');
  await expect(button(page, 'Continue')).toBeDisabled();
  await visible(page, 'goal-name').fill('rohan');
  await visible(page, 'goal-amount').fill('2000000');
  // Savings of 19 lakhs nearly cover the goal of 20, so their growth reaches it without a SIP.
  // There is nothing to invest then, and the journey can't be started.
  await visible(page, 'goal-existing-savings').fill('1900000');
  await press(page, 'goal-planning-continue');
  await expect(text(page, 'You have achieved your Goal!')).toBeVisible();
  await expect(button(page, 'Start your Journey')).toBeDisabled();

  await goBack(page);
  await expect(visible(page, 'goal-name')).toHaveValue('Rohan');
  // With only one lakh saved a SIP is needed, and the walk can go on to create the plan.
  await visible(page, 'goal-existing-savings').fill('100000');
  await page.getByRole('slider').press('ArrowRight');
  await page.getByRole('slider').press('ArrowRight');
  await expect(text(page, '7 yrs')).toBeVisible();
  await press(page, 'goal-planning-continue');
  await expect(text(page, "For Rohan's Retirement Plan")).toBeVisible();
  // Read now because the amount is gone from the screen once the goal is confirmed. The request,
  // the wizard and the order are all compared with it.
  const sip = await shownSip(page);

  // The wait starts before the press and is awaited only at the end, so that a quick answer can't
  // slip past it. It supplies the offering that the order must name.
  const created = page.waitForResponse('**/v2/plans');
  await pressTwice(page, 'Start your Journey');
  await expect(row(page, 'Rohan Mehta')).toBeVisible();
  await expect(visible(page, 'goal-sip-amount')).toHaveCount(0);
  // Going back and confirming once more must lead to the same choice of investor. The list
  // compared below has one entry, so neither this press nor the double one made another plan.
  await goBack(page);
  await shows(page, 'goal_planner');
  await button(page, 'Start your Journey').click();
  await row(page, 'Rohan Mehta').click();
  expect((await creations(page)).map(({body}) => body)).toMatchObject([
    {
      goal_details: {
        goal: {amount: 2_000_000},
        current_portfolio: [{amount: 100_000}],
        asset_allocation_code: 'growth',
      },
      monthly_investment_amount: sip,
      offering: {template: 'financial_freedom', title: "Rohan's Retirement Plan"},
    },
  ]);

  await press(page, 'button-continue');
  await shows(page, 'invest_mf');
  // The field groups digits in the Indian way, so 123456 is expected as "1,23,456".
  await expect(visible(page, 'input-investment-type')).toHaveValue(sip.toLocaleString('en-IN'));
  await press(page, 'button-continue');
  await press(page, 'FUND_SPLIT_PRIMARY');
  await press(page, 'button-choose-a-payment-mode');
  await payBy(page, 'Bank Mandate');
  await button(page, /^(Continue|Confirm|Start SIP|Schedule)/).click();
  await shows(page, 'transaction_details_screen');
  await expectOneOrder(page, 'rohan', sip, {frequency: 'MONTHLY'});
  expect((await orders(page))[0]?.body).toMatchObject({
    offering: (await (await created).json()).data.offering,
    instruction: {annual_investment_increment_rate: 0.1},
  });
});

test('a goal whose answer was lost keeps its screen, and is found by the next press, also with another amount', async ({
  page,
}) => {
  const creation = {method: 'POST', path: '/main/advisory/v2/plans'};
  const confirm = () => button(page, 'Start your Journey').click();
  const comeBack = async () => {
    await shows(page, 'server_error');
    await back(page);
  };
  await begin(page, '9000000001', 'financial_freedom');
  await visible(page, 'goal-name').fill('rohan');
  await visible(page, 'goal-amount').fill('2000000');
  await press(page, 'goal-planning-continue');
  // The plan gets saved, but the app never learns of it. The next press must therefore look for
  // the plan before it creates one.
  await setAnswer(page, {...creation, drop: true});
  await confirm();
  await comeBack();

  await goBack(page);
  await visible(page, 'goal-amount').fill('2500000');
  await press(page, 'goal-planning-continue');
  // With the list of plans failing too, the app can't tell whether the goal exists. It must say so
  // and send nothing, since creating it blindly could double the plan.
  await setAnswer(page, {path: '/main/advisory/v3/users/offerings', status: 500});
  await confirm();
  await expect(text(page, /^We couldn’t check whether your goal was saved/)).toBeVisible();
  // Read after the amount was raised to 25 lakhs, so it is the SIP that the change has to carry.
  const sip = await shownSip(page);
  await confirm();
  await expect(row(page, 'Rohan Mehta')).toBeVisible();
  // The press finds the plan saved earlier. The new amount thus reaches the service as a change to
  // that plan, and the number of creations stays at one.
  expect(await creations(page)).toHaveLength(1);
  expect((await replans(page)).map(({body}) => body)).toMatchObject([
    {goal_details: {goal: {amount: 2_500_000}}, monthly_investment_amount: sip},
  ]);
});

test('no goal is computed without a strategy’s rate of return', async ({page}) => {
  const failStrategies = (times: number) =>
    setAnswer(page, {path: '/main/advisory/v3/asset-allocations', status: 500, times});
  await logIn(page, '9000000004');
  // Both failures have to be used up by the end of the first press, since the second press is
  // expected to bring a SIP.
  await failStrategies(2);
  await open(page, 'goal_planner', {templateCode: 'crorepati', name: 'Asha'});
  await press(page, 'goal-planning-continue');
  await expect(text(page, 'We couldn’t work out your SIP')).toBeVisible();
  await press(page, 'goal-planning-continue');
  await expect(visible(page, 'goal-sip-amount')).toBeVisible();
  // One computation is recorded, and it carries the rate. Had the first press sent one without a
  // rate, the list would have two entries.
  expect(await callsTo(page, '/plans/new')).toMatchObject([{body: {kovantra_portfolio_return_rate: 0.098}}]);

  await open(page, 'plan_details', {templateCode: 'brookling'});
  await enterChild(page);
  // Set after the form is filled in, so that the failure meets the loading of the recommended
  // goals.
  await failStrategies(1);
  await press(page, 'plan-details-continue');
  await expect(text(page, 'We couldn’t load the recommended goals')).toBeVisible();
  expect(await callsTo(page, '/possibility/new')).toEqual([]);
  await expect(visible(page, 'custom-goal')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(visible(page, 'choose-bandOne')).toBeEnabled();
});

test('a summary without figures counts as a failure, and not as a goal that is reached', async ({page}) => {
  await begin(page, '9000000004', 'crorepati');
  // A missing amount is easily read as 0, and a SIP of 0 is how a reached goal looks. It must lead
  // to the error screen instead.
  await setAnswer(page, {path: '/main/advisory/v1/plans/new', body: {data: {monthly_investment: null}}});
  await visible(page, 'goal-name').fill('Asha');
  await press(page, 'goal-planning-continue');
  await shows(page, 'server_error');
});

test('changing a goal’s plan counts what the plan already holds, and keeps its year', async ({page}) => {
  await openPlan(page, 'retirement_dunmere_3f21');
  // Keeps the year as text, such as "by 2054", to compare it after the change. Only the amount is
  // changed in between.
  const [due = ''] = /by \d{4}/.exec(await text(page, /^Goal Amount .* by/).innerText()) ?? [];
  await button(page, 'Replan').click();
  await expect(visible(page, 'goal-name')).not.toBeEditable();
  await back(page);
  await shows(page, 'wealth_plan_screen');
  // The form must be removed and not just covered, because the next press on Replan opens it anew.
  await expect(page.getByTestId('goal-name')).toHaveCount(0);

  await button(page, 'Replan').click();
  await visible(page, 'goal-amount').fill('90000000');
  await press(page, 'goal-planning-continue');
  const sip = await shownSip(page);
  await pressTwice(page, 'Modify Goal');
  await expect(text(page, 'Dunmere has been updated!')).toBeVisible();
  // 90,000,000 is nine times ten million, hence 9.00 Cr, and the year must be the one read at the
  // start.
  await expect(text(page, new RegExp(`^Goal Amount ₹\\s9\\.00\\sCr ${due}`))).toBeVisible();

  const [asked] = await callsTo<Goal>(page, '/plans/new');
  // What the plan already holds comes as the last entry of the portfolio. Without it the SIP would
  // be computed as if the goal began at nothing.
  expect(asked?.body.current_portfolio.at(-1)).toMatchObject({type: 'kovantra_mf', return_rate: 0.098});
  expect((await replans(page)).map(({body}) => body)).toMatchObject([
    {monthly_investment_amount: sip, plan: {benefactor_name: 'Dunmere'}, offering: {title: 'Dunmere'}},
  ]);
});

test('a child’s plan is created, and names the same year from the details to its wealth screen', async ({
  page,
}) => {
  // Investing for a goal in January ends in the year before.
  const now = `${new Date().getFullYear() + 1}-01-29T06:00:00Z`;
  // The service and the page are set to the same moment before the login. With only one of them
  // moved, the years they work out could differ.
  await page.request.post('/service/clock', {data: {now}});
  await page.clock.setSystemTime(now);
  await begin(page, '9000000004', 'brookling');
  // The clock of the test process hasn't moved, so the shifted date is passed in. In a run during
  // 2030 the page is in January 2031, and the child is born in 2029.
  await enterChild(page, new Date(now));
  // The first year shown is kept and looked for on each later screen, which fails if one of them
  // computes the year in its own way.
  const [year = ''] = /20\d\d/.exec(await text(page, /^Planning for 20\d\d/).innerText()) ?? [];
  await row(page, 'Yes').click();
  await button(page, 'Continue Planning').click();
  await visible(page, 'child-existingSavingAmount').fill('300000');
  await button(page, 'See Recommended Options').click();

  await text(page, 'Premier Indian College').click();
  await expect(visible(page, 'college-info')).toContainText(/90\.00\sL/);
  await back(page);
  await press(page, 'choose-bandTwo');
  await expect(visible(page, 'plan-breakdown')).toContainText(`Marigo goal amount for ${year}`);
  await press(page, 'see-goal-summary');
  await expect(visible(page, 'projection-graph')).toContainText('Cr');
  const sip = await shownSip(page);

  await pressTwice(page, 'Create Goal');
  await expect(text(page, 'Focus on growth')).toBeVisible();
  await expect(page.getByText('Experience 3 distinct investment phases')).toContainText(
    `withdrawals from ${year}`,
  );
  await expect(visible(page, 'projection-graph').last().getByLabel(`by ${year}`)).toBeVisible();
  expect((await creations(page)).map(({body}) => body)).toMatchObject([
    {
      goal_details: {current_portfolio: [{amount: 300_000}], asset_allocation_code: 'growth_v1'},
      monthly_investment_amount: sip,
      meta: {child_plan_v3: {name: 'Mira', plan_name: 'Marigo'}},
    },
  ]);

  // The plan exists now, so the back key leads on to its confirmation, and not back into the form.
  await back(page);
  await expect(text(page, 'Mira’s Brookling Plan is now live')).toBeVisible();
  await expect(page.getByTestId('child-existingSavingAmount')).toHaveCount(0);
  await expect(visible(page, 'goal-summary')).toContainText(`by ${year}`);
});

test('a parent who goes back is offered a smaller goal, and can decline it and leave', async ({page}) => {
  await begin(page, '9000000004', 'brookling');
  await enterChild(page);
  await press(page, 'plan-details-continue');
  await expect(visible(page, 'choose-bandOne')).toBeEnabled();
  await back(page);
  await row(page, 'Quillan').click();
  // The amount filled in next is rounded to thousands: 2,100,000 × 1.05^15 ≈ 4,365,749, which
  // becomes 43,66,000.
  await press(page, 'loan-continue');
  // 70% of 30 lakhs after 15 years of 5% inflation
  await expect(visible(page, 'child-goalAmount')).toHaveValue('43,66,000');
  // Tries both sides of the lower limit: 999,999 is refused and 1,000,000, shown as 10.00 L, is
  // accepted.
  await visible(page, 'child-goalAmount').fill('999999');
  await expect(visible(page, 'custom-goal-continue')).toBeDisabled();
  await visible(page, 'child-goalAmount').fill('1000000');
  await press(page, 'custom-goal-continue');
  await expect(visible(page, 'plan-breakdown')).toContainText(/10\.00\sL/);
  await back(page);
  await expect(page.getByTestId('plan-breakdown')).toHaveCount(0);

  await goBack(page);
  await expect(visible(page, 'choose-bandOne')).toBeVisible();
  await goBack(page);
  // The button on the screen brings up the offer of a smaller goal. The back key then declines it
  // and returns to the details, where the name is still filled in.
  await expect(text(page, 'Does the goal seem too high?')).toBeVisible();
  await back(page);
  await shows(page, 'plan_details');
  await expect(visible(page, 'child-name')).toHaveValue('Mira');
});

test('a child’s plan is changed to another of the suggested goals', async ({page}) => {
  await openPlan(page, 'child_brookling_ishaan_9c04');
  await button(page, 'Replan').click();
  await expect(visible(page, 'child-name')).toHaveValue('Ishaan');
  await button(page, 'Continue Planning').click();
  await expect(visible(page, 'child-existingSavingAmount')).toHaveValue('6,00,000');
  // If the plan's present strategy can't be loaded, the recommended one must not be shown in its place.
  await setAnswer(page, {
    path: '/main/advisory/v2/asset-allocations/child_brookling_ishaan_9c04',
    body: {},
    times: 1,
  });
  await button(page, 'See Recommended Options').click();
  // Only the first request gets the empty answer, so trying again loads the strategy, and the
  // present goal can be marked as the current one.
  await button(page, 'Try again').click();
  await expect(visible(page, 'choose-bandOne')).toHaveText('Continue with Current');
  await press(page, 'choose-bandThree');
  // What the plan holds must be shown as savings, and not as their growth.
  await expect(visible(page, 'plan-breakdown')).toContainText(/savings of ₹\s(?!6\.00)\d/);
  await button(page, 'See New Goal Summary').click();
  await expect(visible(page, 'projection-graph')).toBeVisible();
  const sip = await shownSip(page);
  await button(page, 'See Goal Strategy').click();
  await expect(text(page, 'Withdrawal Phase')).toBeVisible();
  // Looking at the summary and the strategy must not change the plan. Only Update Goal may send
  // the change, and once in spite of the double press.
  expect(await replans(page)).toEqual([]);

  await pressTwice(page, 'Update Goal');
  await expect(text(page, 'Ishaan’s Brookling Plan has been updated!')).toBeVisible();
  await expect(visible(page, 'goal-summary')).toContainText('Vorelan');
  expect((await replans(page)).map(({body}) => body.monthly_investment_amount)).toEqual([sip]);
  // A change must reach the existing plan and never leave a second one beside it.
  expect(await creations(page)).toEqual([]);
});
