import {
  callsTo,
  expect,
  follow,
  type Locator,
  logIn,
  type Page,
  setAnswer,
  shows,
  test,
  visible,
} from './walk';

const PLANNING = '/main/advisory/public/v1/possibility/new';
const PRIYAS_PLAN = '/main/advisory/v3/users/lead-10';

type Request = {current_portfolio: {type: string; amount: number}[]; goals: {title: string}[]};
type Saved = {user: {financial_data: {form_data: object; api_payload: Request; draft_fp?: boolean}}};

const lastRequest = async (page: Page) => (await callsTo<Request>(page, PLANNING)).at(-1)?.body;
const saves = async (page: Page) =>
  (await callsTo<Saved>(page, /advisory\/v3\/users\/lead-/, 'PUT')).map(({body}) => body.user.financial_data);

/** Waits for an element, and moves the clock on meanwhile: the guide takes a second and a half for each message. */
async function reach(page: Page, seen: Locator) {
  const hasCome = async () => (await seen.isVisible()) || void (await page.clock.fastForward(1500));
  await expect.poll(hasCome, {intervals: [30], timeout: 20_000, message: String(seen)}).toBe(true);
  return seen;
}

const hear = (page: Page, words: string | RegExp) =>
  reach(page, page.getByText(words).filter({visible: true}).last());

/** Only the newest card can be pressed. */
const choose = async (page: Page, name: string) =>
  (await reach(page, page.getByRole('button', {name, disabled: false}).filter({visible: true}))).click();

async function answer(page: Page, field: string, text: string) {
  await (await reach(page, page.getByRole('textbox', {name: field}))).fill(text);
  await visible(page, 'survey-icon-button').click();
}

async function openChat(page: Page) {
  await page.clock.install();
  await logIn(page, '9000000010');
  await page.getByTestId('bottom-tab-financial-plan').click();
  await page.getByTestId('open-chat').click();
  await hear(page, 'This is your Kovantra guide');
}

async function beginDraft(page: Page, mobile: string) {
  await page.clock.install();
  await logIn(page, mobile);
  await visible(page, 'without-fp').click();
  await choose(page, 'Sure, let’s proceed');
}

test('an earlier retirement is computed, saved at the second try, and invested for', async ({page}) => {
  await openChat(page);
  await choose(page, 'What does it take to retire early?');
  await (await reach(page, visible(page, 'what-if-user-input'))).fill('60');
  await expect(page.getByText(/Retire age must be between \d+ and 60/)).toBeVisible();
  await expect(visible(page, 'survey-icon-button')).toBeDisabled();
  await answer(page, 'Retirement age', '58');
  const sip = (await (await hear(page, 'A new SIP of')).innerText()).split('of ')[1] ?? '';
  expect((await lastRequest(page))?.goals[0]?.title).toBe('Your retirement at 58');

  await setAnswer(page, {method: 'PUT', path: PRIYAS_PLAN, status: 422, body: {}, times: 1});
  await choose(page, 'Update my plan');
  await hear(page, 'Your plan was not saved');
  await expect(page.getByText('Financial Plan updated')).toHaveCount(0);
  await choose(page, 'Update my plan');
  await hear(page, `Required SIP: ${sip}`);
  expect(await saves(page)).toHaveLength(2);
  expect((await saves(page))[1]?.form_data).toMatchObject({
    retirement: {key: '58'},
    monthlyExpense: '120000',
  });

  await choose(page, 'Invest now');
  await shows(page, 'select_product_account');
  await page.getByRole('button', {name: 'Continue'}).filter({visible: true}).click();
  const rupees = Math.round(Number(sip.replace(/[^\d.]/g, '')) * (sip.endsWith('L') ? 100_000 : 1000));
  await shows(page, 'invest_mf');
  await hear(page, rupees.toLocaleString('en-IN'));
});

test('the plan can be computed without real estate, and nothing is saved', async ({page}) => {
  await openChat(page);
  await choose(page, 'Excluding real estate');
  await hear(page, /My real estate is worth ₹\s60\sL/);
  expect(JSON.stringify(await lastRequest(page))).not.toContain('REAL_ESTATE');
  await choose(page, 'Understood. End chat');
  await shows(page, 'financial_planner_tab');
  expect(await saves(page)).toEqual([]);
});

test('an answer without figures counts as a failure, and not as a plan that needs nothing', async ({
  page,
}) => {
  await openChat(page);
  await setAnswer(page, {method: 'POST', path: PLANNING, body: {data: {}}});
  await choose(page, 'Excluding real estate');
  await shows(page, 'server_error');
  expect(await page.getByText('My real estate is worth').count()).toBe(0);
});

test('the chat shows how a withdrawal affects the goals, and what would help', async ({page}) => {
  await openChat(page);
  await choose(page, 'How will withdrawing today');
  await hear(page, '(Mutual Funds, Stocks, Fixed deposits, Savings bank)');
  await answer(page, 'Amount to withdraw', '2500050');
  await expect(page.getByText('Amount must be multiple of 100')).toBeVisible();
  await answer(page, 'Amount to withdraw', '2500000');
  await hear(page, /Withdrawing ₹\s25\sL means you’re taking out \d+% of/);
  const held = (await lastRequest(page))?.current_portfolio;
  expect(held).toContainEqual(
    expect.objectContaining({type: 'NON_TRACKED_BANK_SAVINGS_ACCOUNTS', amount: 0}),
  );

  await choose(page, 'For emergencies');
  await choose(page, 'Sure, let’s proceed');
  await hear(page, /Your retirement at 60: [1-9]\d*% covered before --> \d+% after withdrawal/);
  for (const button of ['Sure, let’s see!', 'Tell me more!', 'Ok, Got it.', 'Explore other options'])
    await choose(page, button);
  await choose(page, 'What does it take to retire early?');
  await visible(page, 'back-button').click();
  await shows(page, 'financial_planner_tab');
});

test('with the plan’s videos made, the SIP is explained by a video and a story', async ({page}) => {
  const videos_list = [
    {rank: 100, link: encodeURIComponent(`${test.info().project.use.baseURL}/site/videos/sip`)},
  ];
  await page.route('**/users/offerings*', async route => {
    const body = await (await route.fetch()).json();
    await route.fulfill({json: {...body, financial_data: {...body.financial_data, videos_list}}});
  });
  await openChat(page);
  await choose(page, 'How is my required SIP calculated?');
  await choose(page, 'Click to watch!');
  await expect(page.frameLocator('iframe').getByText('Watch to the end')).toBeVisible();
  await page.getByRole('button', {name: 'Close'}).last().click();
  const story = await reach(page, visible(page, 'what-if-story'));
  await expect(story).toContainText('Hello Priya');
  await story.getByRole('button', {name: 'Next page'}).click();
  await expect(story).not.toContainText('Hello Priya');
  await story.getByRole('button', {name: 'Close'}).click();
  await choose(page, 'Invest now');
  await shows(page, 'select_product_account');
});

test('a new user makes a draft plan from home, which is confirmed only after it is saved', async ({page}) => {
  await beginDraft(page, '9000000002');
  await (await reach(page, visible(page, 'dropdown-family-member-dob'))).click();
  await page.getByRole('dialog', {name: 'Date'}).getByRole('radio', {name: '1992'}).click();
  await visible(page, 'button-date-continue').click();
  await visible(page, 'button-select-purchaseyear').click();
  await answer(page, 'Retirement age', '60');
  await answer(page, 'Monthly expense', '50000');
  await answer(page, 'Savings so far', '1500000');
  await hear(page, /Your savings of ₹\s15\sL would be about .* leaving a gap of ₹/);

  await setAnswer(page, {
    method: 'PUT',
    path: '/main/advisory/v3/users/lead-2',
    status: 422,
    body: {},
    times: 1,
  });
  await choose(page, 'Yes');
  await hear(page, 'Your plan was not saved');
  await expect(page.getByText('is all you need')).toHaveCount(0);
  await choose(page, 'Yes');
  await choose(page, 'Help me get a complete picture');
  await shows(page, 'financial_planner_tab');
  expect((await saves(page))[1]).toMatchObject({
    draft_fp: true,
    form_data: {retirement: {key: '60'}, monthlyExpense: '50000', externalMutualFund: '1500000'},
    api_payload: {goals: [{title: 'Your retirement at 60'}]},
  });
});

test('a draft doesn’t replace a plan that was made on another phone meanwhile, but leads to it', async ({
  page,
}) => {
  await page.route('**/users/offerings*', async route => {
    const {financial_data, ...others} = await (await route.fetch()).json();
    await route.fulfill({json: others});
  });
  await beginDraft(page, '9000000010');
  await page.unrouteAll({behavior: 'wait'});
  await answer(page, 'Retirement age', '55');
  await answer(page, 'Monthly expense', '300000');
  await choose(page, 'Yes');
  await hear(page, 'You already have a complete financial plan');
  await choose(page, 'Take me to my plan');
  await shows(page, 'financial_planner_tab');
  await expect(page.getByText('Your retirement at 60')).toBeVisible();
  await expect(page.getByText('30% completed')).toBeHidden();
  expect(await saves(page)).toEqual([]);
});

test('tracked wealth counts without being asked for, and isn’t stored in the draft', async ({page}) => {
  await beginDraft(page, '9000000001');
  await answer(page, 'Retirement age', '55');
  await answer(page, 'Monthly expense', '300000');
  await hear(page, 'We see that you have saved');
  await choose(page, 'Yes');
  await choose(page, 'take me to the funds to invest');
  await shows(page, 'select_product_account');
  expect((await lastRequest(page))?.current_portfolio).not.toEqual([]);
  expect((await saves(page)).map(plan => plan.api_payload.current_portfolio)).toEqual([[]]);
});

test('a calculator gets the user’s session, and its button opens the app', async ({page}) => {
  await logIn(page, '9000000010');
  const deeplink = encodeURIComponent('kovantra://go/notifications');
  await follow(page, `kovantra://go/calculators?slug=sip-calculator&title=SIP&deeplink=${deeplink}`);
  const calculator = page.frameLocator('iframe');
  await expect(calculator.getByText('You are calculating as Priya Desai')).toBeVisible();
  await calculator.locator('[data-deeplink]').click();
  await shows(page, 'notifications');
});

test('a link can’t replace a finished plan by a draft, or show another page as a calculator', async ({
  page,
}) => {
  await page.clock.install();
  await logIn(page, '9000000010');
  await follow(page, 'kovantra://go/what_if?contextualType=fp-creation&fpGoalDetails=junk');
  await hear(page, 'What does it take to retire early?');
  await expect(page.getByText('Shall we start?')).toHaveCount(0);
  await follow(page, 'kovantra://go/calculators?slug=..');
  await shows(page, 'home_tab');
});
