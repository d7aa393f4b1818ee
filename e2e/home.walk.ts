/*
 * Drives the app's home screen in a browser and checks what it offers to customers at different
 * stages, how its to-do and the back key behave, when a launch link opens and when the figures are
 * loaded again. Each test logs in with a mobile number, and that number decides which customer
 * state it sees. From there it acts through texts and test ids and checks the route with shows.
 * Later tests also steer the surroundings: the service's clock, requests held back in the browser,
 * a fake browser clock and forced answers.
 */
import {
  back,
  callsTo,
  expect,
  leaveAndReturn,
  logIn,
  type Page,
  type Route,
  restart,
  returnInDays,
  setAnswer,
  shows,
  test,
} from './walk';

// A row holds the label, the login number, the greeting, the button's text and the route it must
// open. The button has the same test id in all states, so its text and its target are what tell
// them apart.
for (const [who, mobile, greeting, button, route] of [
  ['a family with funds', '9000000001', 'My Mutual Fund Wealth', 'Invest', 'offering_list'],
  ['a newcomer', '9000000002', 'Welcome to Kovantra', 'Create Account', 'get_started'],
  ['who has begun to sign up', '9000000003', 'Welcome to Kovantra', 'Complete Signup', 'get_started'],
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

test('an assisted customer sees the value of their funds, but no buttons', async ({page}) => {
  await logIn(page, '9000000007');
  // This has to come first: toBeHidden also passes while nothing is drawn yet, so the absence
  // checks mean something only once home is on the screen.
  await expect(page.getByText('My Mutual Fund Wealth')).toBeVisible();
  await expect(page.getByTestId('button-invest')).toBeHidden();
  await expect(page.getByText('SIPs & Transactions')).toBeHidden();
  await expect(page.getByTestId('icon-bell')).toBeHidden();
});

test('home and the wealth tab show the same amount, a to-do can be paid, and pressing back twice leaves the app', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  // The pattern must match a whole text such as "₹ 12.3 L". An amount in another unit, or one
  // inside a longer sentence, is not found.
  const worth = await page
    .getByText(/^₹\s[\d.]+\sL$/)
    .first()
    .innerText();
  await page.getByTestId('bottom-tab-wealth').click();
  await page.getByRole('tab', {name: 'Products'}).click();
  const funds = page.getByTestId('summary-click-card').filter({hasText: 'Mutual Funds'});
  // The two places may space the amount differently, so whitespace is dropped on both sides: "₹
  // 12.3 L" becomes "₹12.3L".
  const bare = (text: string) => text.replace(/\s/g, '');
  await expect.poll(async () => bare(await funds.innerText())).toContain(bare(worth));

  await page.getByTestId('bottom-tab-mutual-funds').click();
  await page.getByText('Fix investment').click();
  await shows(page, 'payment_wizard');
  await back(page);
  await shows(page, 'home_tab');

  // Counts the exitApp calls that the app has recorded in the browser. The first Escape must leave
  // the count at 0 and show the hint, the second must bring it to 1.
  const exits = () => page.evaluate(() => kovantra.events.filter(({call}) => call === 'exitApp').length);
  await page.keyboard.press('Escape');
  await expect(page.getByText('Press again to exit')).toBeVisible();
  expect(await exits()).toBe(0);
  await page.keyboard.press('Escape');
  expect(await exits()).toBe(1);
});

test('a to-do for an order that has lapsed says so, and disappears', async ({page}) => {
  await logIn(page, '9000000001');
  await expect(page.getByText('Fix investment')).toBeVisible();
  const now = new Date(Date.now() + 5 * 86_400_000).toISOString();
  // This moves the service's clock five days ahead, while the page still shows the to-do it loaded
  // before. The app therefore learns of the lapse only when the to-do is tapped.
  await page.request.post('/service/clock', {data: {now}});
  await page.getByText('Fix investment').click();
  await expect(page.getByText('This order has lapsed. Please place a new one.')).toBeVisible();
  await expect(page.getByText('Fix investment')).toBeHidden();
  await shows(page, 'home_tab');
});

test('the link that launched the app opens only after home is shown', async ({page}) => {
  await logIn(page, '9000000001', '/?link=kovantra%3A%2F%2Fgo%2Ftransactions_screen');
  await shows(page, 'transactions_screen');
  await back(page);
  await shows(page, 'home_tab');
  // Switching tabs brings home up again, which must not open the launch link a second time.
  await page.getByTestId('bottom-tab-wealth').click();
  await page.getByTestId('bottom-tab-mutual-funds').click();
  await expect(page.getByText('SIPs & Transactions')).toBeVisible();
  await shows(page, 'home_tab');
});

test('after a restart home appears after three answers in a row, and waits for no others', async ({page}) => {
  await logIn(page, '9000000001');
  // Leaving for a blank page ends the running app but keeps the browser's storage, so the handler
  // below is in place before the app starts again and asks for anything.
  await page.goto('about:blank');
  let held: Route[] = [];
  // A matching request gets no answer until continue is called on it, so the app stands still
  // between two rounds.
  await page.route('**/main/**', route => void held.push(route));
  const names = () => held.map(route => new URL(route.request().url()).pathname.split('/').at(-1));
  /** Waits until all of these calls have been sent, and only then answers them. */
  async function answer(...calls: string[]) {
    // Other calls may be waiting too, and they are released with the round. Since none is answered
    // before all the named ones have been sent, the test fails if one of them depends on another's
    // answer.
    await expect.poll(names).toEqual(expect.arrayContaining(calls));
    const round = held;
    // The list is replaced before anything is released, so requests that these answers set off
    // land in the next round and none is continued twice.
    held = [];
    await Promise.all(round.map(route => route.continue()));
  }
  await page.goto('/');
  await answer('check-expiry');
  await answer('session');
  // Nothing is released after this third round. If home needed one more answer, the texts below
  // would not appear.
  await answer('offerings', 'profile', 'feature', 'graph', 'action-items', 'transactions');
  await expect(page.getByText('My Mutual Fund Wealth')).toBeVisible();
  await expect(page.getByText('Fix investment')).toBeVisible();
  await expect(page.getByTestId('sip-and-transactions')).toBeVisible();
});

const worthOf = (page: Page) =>
  page
    .getByText(/^₹\s[\d.]+\sL$/)
    .first()
    .innerText();

test('an app that stays open for weeks shows current figures when it comes back, and keeps what was typed', async ({
  page,
}) => {
  // The fake clock must be there before the app loads, so that its timers and dates follow it.
  await page.clock.install();
  await logIn(page, '9000000001');
  const before = await worthOf(page);
  const loads = async () => (await callsTo(page, '/v5/transactions')).length;
  // A short absence must not load anything again, which is why the count is still 1 below.
  await leaveAndReturn(page);
  await page.getByText('Search').first().click();
  const field = page.getByRole('textbox').filter({visible: true});
  await field.fill('HDFC');
  expect(await loads()).toBe(1);

  await returnInDays(page, 40);
  await expect.poll(loads).toBe(2);
  await expect(field).toHaveValue('HDFC');
  await back(page);
  await expect.poll(() => worthOf(page)).not.toBe(before);
  const shown = await worthOf(page);
  await restart(page, []);
  await expect.poll(() => worthOf(page)).toBe(shown);

  // A day on which loading fails keeps the old figures on the screen, and they are loaded again soon.
  const known = await loads();
  await setAnswer(page, {path: '/main/advisory/v5/transactions', status: 503});
  await returnInDays(page, 41);
  // The failed attempt counts as a call as well, hence one more here and a second one after five
  // seconds of fake time.
  await expect.poll(loads).toBe(known + 1);
  await expect(page.getByTestId('sip-and-transactions')).toBeVisible();
  await page.clock.runFor(5000);
  await expect.poll(loads).toBe(known + 2);
});
