import {back, callsTo, expect, follow, logIn, type Page, setAnswer, shows, test, visible} from './walk';

const LAYOUT = '/main/advisory/v3/users/fetch_widgets';

async function toTab(page: Page, mobile: string) {
  await logIn(page, mobile);
  await page.getByTestId('bottom-tab-advisory').click();
  await expect(page.getByText('Invest with Kovantra.')).toBeAttached();
}

const headings = (page: Page) => page.getByRole('heading').filter({hasText: /\S/});
const button = (page: Page, name: string) => page.getByRole('button', {name}).first();

const SHARED = [
  'Invest in strategies managed by experts',
  'Finance questions? Ask Kovantra',
  'Monthly Investment Streak',
];
const END = [
  'Are you insured enough?',
  '23 reasons to choose Kovantra',
  'Learn with Kovantra',
  'Tax Advisory',
  'Don’t just take our word for it.',
];
const PLAN = 'Choose Regular or Direct funds';

for (const [who, mobile, own, checklist] of [
  ['invests', '9000000001', ['Insight in focus'], 'Wealth Checklist'],
  ['has stopped', '9000000019', [PLAN, 'Opportunity lost', 'Insight in focus'], 'Wealth Checklist'],
  [
    'holds everything elsewhere',
    '9000000005',
    [PLAN, 'Are you investing right?', 'Insight in focus'],
    'Not sure where to start?',
  ],
  [
    'holds nothing',
    '9000000004',
    [PLAN, 'Are you investing right?', 'Your wealth insights'],
    'Not sure where to start?',
  ],
] as const)
  test(`somebody who ${who} gets their widgets in the service’s order`, async ({page}) => {
    await toTab(page, mobile);
    await expect(headings(page)).toHaveText([
      'Advisory',
      'My wealth journey',
      ...own,
      ...SHARED,
      checklist,
      ...END,
    ]);
  });

async function leadsTo(page: Page, presses: [ReturnType<Page['locator']>, string][]) {
  for (const [press, route] of presses) {
    await press.click();
    await shows(page, route);
    await back(page);
    await shows(page, 'explore');
  }
}

test('an investor’s widgets open their screens, and the back key returns to the tab', async ({page}) => {
  await toTab(page, '9000000019');
  await leadsTo(page, [
    [visible(page, 'insights-see-all'), 'insights_view_all'],
    [visible(page, 'button-see-all'), 'wealth_checklist'],
    [visible(page, 'learn-with-kovantra').first(), 'video_landing_page'],
    [visible(page, 'tax-saving-statement'), 'summary_screen'],
    [visible(page, 'are-you-ensured-enough'), 'landing_page'],
    [button(page, 'Manage plan'), 'pricing_page'],
  ]);
  await page.getByRole('group', {name: '1 of 5'}).evaluate(row => row.scrollBy(250, 0));
  await expect(page.getByTestId('strategy-graph-balanced')).toBeAttached();
  await visible(page, 'startegy-go-to-invest').filter({hasText: 'Balanced'}).click();
  await shows(page, 'asset_allocation_activation');
  await expect(page.getByText('Balanced growth').filter({visible: true}).first()).toBeVisible();
  await follow(page, 'kovantra://go/explore');
  await shows(page, 'explore');
  await expect(visible(page, 'startegy-go-to-invest')).toHaveCount(5);
  await page.getByRole('button', {name: 'Resume your SIP of ₹20,000'}).click();
  await shows(page, 'invest_mf');
  await expect(page.getByRole('textbox').filter({visible: true}).last()).toHaveValue(/20,000/);
});

test('a beginner’s widgets open their screens, and the back key returns to the tab', async ({page}) => {
  await toTab(page, '9000000003');
  await expect(page.getByText('143', {exact: false}).first()).toBeAttached();
  await leadsTo(page, [
    [visible(page, 'card-survey'), 'survey'],
    [visible(page, 'card-asset-allocation'), 'landing_page'],
    [button(page, 'Access wealth insights'), 'add_mf'],
  ]);
  await visible(page, 'card-audit-entry').click();
  await expect.poll(() => page.evaluate(() => kovantra.route())).toMatch(/^audit_/);
  await follow(page, 'kovantra://go/explore');
  await button(page, 'You are just few steps away').click();
  await expect.poll(() => page.evaluate(() => kovantra.route())).not.toBe('explore');
});

test('the section bar and a link scroll to a widget, and a question is sent only once', async ({page}) => {
  await toTab(page, '9000000001');
  await button(page, 'Navigate to Get Expert Answers').click();
  const question = page.getByLabel('Your question');
  await expect(question).toBeInViewport();
  await question.fill('Gold now?');
  await expect(page.getByTestId('ama-icon-button')).toBeDisabled();
  await question.fill('Should I buy gold now?');
  await setAnswer(page, {path: '/main/advisory/ticket', delay: 500});
  await page.getByTestId('ama-icon-button').dblclick();
  await expect(page.getByText('We have noted your question')).toBeVisible();
  expect((await callsTo(page, '/advisory/ticket')).map(({body}) => body)).toEqual([
    {api_version: '1.0', data: {kind: 'ticket', attributes: {description: 'Should I buy gold now?'}}},
  ]);

  await page.getByTestId('bottom-tab-mutual-funds').click();
  await follow(page, 'kovantra://go/explore?sectionId=tax_advisory');
  await expect(page.getByRole('heading', {name: 'Tax Advisory'})).toBeInViewport();
});

test('a failed layout can be loaded again, and invalid entries don’t affect the other widgets', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await setAnswer(page, {path: LAYOUT, status: 500, times: 1});
  await page.getByTestId('bottom-tab-advisory').click();
  await expect(page.getByText('We couldn’t load your advice.')).toBeVisible();
  const widgets = [
    {widget: 'TaxAdvisory'},
    {widget: 'Horoscope'},
    null,
    {widget: 'constructor'},
    {widget: 'FutureSipCalcDormant'},
    {widget: 'SipStreak', props: null},
  ];
  await setAnswer(page, {path: LAYOUT, status: 200, body: {widgets}});
  await button(page, 'Try again').click();
  await expect(headings(page)).toHaveText(['Advisory', 'Tax Advisory', 'Monthly Investment Streak']);
  await expect(page.getByRole('button', {name: /^Navigate to/})).toHaveText([
    'Tax Advisory',
    'Investment Streak',
  ]);
});

test('a milestone that was reached is replaced by the next', async ({page}) => {
  await logIn(page, '9000000019');
  const path = '/main/advisory/v2/users/lead-lapsed';
  const data = [{type: 'user_properties', data: {milestone: {next_milestone: 200_000}}}];
  await setAnswer(page, {method: 'PUT', path, status: 200, body: {data}, times: 1});
  await page.getByTestId('bottom-tab-advisory').click();
  const written = async () => (await callsTo(page, path, 'PUT')).map(({body}) => JSON.stringify(body));
  await expect.poll(written).toEqual(Array(2).fill(expect.stringContaining('"next_milestone":1000000')));
});
