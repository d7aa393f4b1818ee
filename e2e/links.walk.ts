import {button, text} from './finding';
import {invest, orders, payBy, paymentStarts} from './paying';
import {enterAsManager, toProfile} from './profile';
import {
  type Answer,
  back,
  callsTo,
  expect,
  follow,
  logIn,
  open,
  type Page,
  type Route,
  restart,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

const startWith = (page: Page, link: string, answers: Answer[] = []) =>
  restart(page, answers, `/?link=${encodeURIComponent(link)}`);
const managerLink = async (page: Page, mobile: string) =>
  (await page.request.get(`/service/manager-link?mobile=${mobile}`)).text();

/** From the next start on the app is locked, and the phone's sensor refuses to unlock it. */
async function lockApp(page: Page) {
  await page.evaluate(() => {
    for (const [key, text] of Object.entries(localStorage))
      localStorage.setItem(key, text.replace(/(is_biometric_enabled\W+)false/, '$1true'));
  });
  await page.addInitScript(() =>
    Object.assign(window, {kovantra: {device: {biometrics: 'fingerprint', biometricsAccepted: false}}}),
  );
}

/** Turns the lock on in the running app; after that the phone's sensor refuses. */
async function lockOpenApp(page: Page) {
  const device = {biometrics: 'fingerprint', permissions: {notifications: 'granted'}};
  await page.evaluate(found => Object.assign(kovantra.device, found, {biometricsAccepted: true}), device);
  await open(page, 'enable_biometrics');
  await visible(page, 'button-enable-biometrics').click();
  await page.getByRole('button', {name: 'Allow', exact: true}).click();
  await shows(page, 'home_tab');
  await page.evaluate(() => Object.assign(kovantra.device, {biometricsAccepted: false}));
}

async function unlock(page: Page) {
  await page.evaluate(() => Object.assign(kovantra.device, {biometricsAccepted: true}));
  await page.getByRole('button', {name: 'Try Again'}).last().click();
}

/** The screens that were in front, in this order. */
const screensSeen = (page: Page) =>
  page.evaluate(() =>
    kovantra.events
      .filter(({call}) => call === 'logScreenView')
      .map(({args}) => (args[0] as {screen_name: string}).screen_name),
  );

test('the intro shows its four pages, leads to the sign-up, and isn’t shown again', async ({page}) => {
  // Stop the clock: the pages also turn by themselves.
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.goto('/');
  const titles = ['Invest Right.', 'Stay Invested Right.', 'Exit Right.', 'Invest with confidence.'];
  for (const title of [...titles, 'Invest Right.']) {
    await expect(page.getByRole('heading')).toHaveText(title);
    await page.mouse.click(300, 400);
  }
  await page.clock.fastForward(5000);
  await expect(page.getByRole('heading')).toHaveText('Exit Right.');
  await page.clock.resume();
  await page.getByRole('button', {name: 'Sign Up'}).click();
  await expect(page.getByText('Create an account')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Welcome back!')).toBeVisible();
});

test('a relationship manager logs in by a valid link; an invalid one changes nothing', async ({page}) => {
  await page.goto('/');
  await page.getByRole('button', {name: 'Login'}).waitFor();
  await startWith(page, await managerLink(page, '9000000001'));
  await shows(page, 'home_tab');
  await expect(page.getByText('My Mutual Fund Wealth')).toBeVisible();

  await follow(page, await managerLink(page, '9000000004'));
  await expect(page.getByText('Welcome to Kovantra')).toBeVisible();
  await expect(page.getByTestId('bottom-tab-wealth')).toBeHidden();

  await follow(page, 'kovantra://go/accounts');
  await shows(page, 'accounts');
  await follow(page, 'kovantra://go/impersonate?access_token=rubbish');
  await page.getByRole('button', {name: 'OK'}).click();
  await shows(page, 'accounts');

  await startWith(page, 'kovantra://go/impersonate?access_token=rubbish');
  await page.getByRole('button', {name: 'OK'}).click();
  await expect(page.getByText('Welcome back!')).toBeVisible();
});

test('a link that only looks like a manager’s login doesn’t get past the app lock', async ({page}) => {
  await logIn(page, '9000000001');
  await lockApp(page);
  await startWith(page, 'kovantra://go/accounts?from=impersonate');
  await expect(page.getByText('Authentication Required')).toBeVisible();
  await follow(page, 'kovantra://go/accounts');
  await shows(page, 'authentication');
  await page.evaluate(() => {
    kovantra.device.biometricsAccepted = true;
  });
  await page.getByRole('button', {name: 'Try Again'}).last().click();
  await shows(page, 'accounts');
});

test('a push that locks the app in the middle of an order leaves nothing open, and no order is sent twice', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await lockOpenApp(page);
  await invest(page, 'vikram', 'One Time', 8000);
  await payBy(page, 'Net Banking');
  const held: Route[] = [];
  await page.route('**/v5/instructions', route => held.push(route), {times: 1});
  await button(page, 'Open Netbanking').click();
  await expect.poll(() => held.length).toBe(1);
  const message = {push_from: 'moengage', gcm_webUrl: 'kovantra://go/transactions_screen'};
  await page.evaluate(data => kovantra.push(data, {userInteraction: true}), message);
  await expect(page.getByText('Authentication Required')).toBeVisible();
  await held[0]?.continue();
  for (const screen of ['notifications', 'payment_wizard', 'accounts'])
    await follow(page, `kovantra://go/${screen}`);

  await unlock(page);
  await shows(page, 'accounts');
  await back(page);
  await expect(text(page, 'Pay now for your investment in Short Term Money')).toBeVisible();
  const seen = await screensSeen(page);
  const after = seen.slice(seen.lastIndexOf('authentication') + 1);
  expect(after.filter(name => !['redirect', 'home_tab'].includes(name))).toEqual(['accounts']);
  expect([(await orders(page)).length, (await paymentStarts(page)).length]).toEqual([1, 0]);

  // Nor does a link turn the lock off.
  await follow(page, 'kovantra://go/accounts');
  await shows(page, 'accounts');
  await follow(page, 'kovantra://go/enable_biometrics');
  await shows(page, 'home_tab');
  await page.evaluate(() => Object.assign(kovantra.device, {biometricsAccepted: false}));
  // Nor does a question that was still open.
  await open(page, 'personal_info');
  await page.getByRole('switch', {name: 'App Lock'}).click();
  await follow(page, 'kovantra://go/authentication?is_logged_in=true');
  await shows(page, 'authentication');
  await button(page, 'Yes').click();
  await button(page, 'Try Again').click();
  await expect(page.getByText('Authentication Required')).toBeVisible();
});

test('the link that opened a locked app isn’t followed for somebody else who logs in', async ({page}) => {
  await logIn(page, '9000000001');
  await lockApp(page);
  await startWith(page, 'kovantra://go/accounts');
  await expect(page.getByText('Authentication Required')).toBeVisible();
  await back(page);
  await page.getByRole('button', {name: 'Login'}).click();
  await visible(page, 'textinput-login-mobile-email').fill('9000000004');
  await page.keyboard.press('Enter');
  await typeCode(page);
  await expect(page.getByText('Welcome to Kovantra')).toBeVisible();
  await follow(page, 'kovantra://go/notifications');
  await shows(page, 'notifications');
  expect(await screensSeen(page)).not.toContain('accounts');
});

test('a manager’s link logs nobody out without asking, and a second link doesn’t get past the app lock', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  const link = await managerLink(page, '9000000004');
  await follow(page, link);
  await expect(page.getByRole('alertdialog')).toContainText('You are logged in as Rohan Mehta.');
  await page.getByRole('button', {name: 'No', exact: true}).click();
  await shows(page, 'home_tab');
  await expect(page.getByText('My Mutual Fund Wealth')).toBeVisible();

  await lockApp(page);
  await startWith(page, link, [{path: '/main/portfolios/users/graph', delay: 3000}]);
  await page.getByRole('button', {name: 'Yes', exact: true}).click();
  await expect.poll(() => callsTo(page, '/users/graph')).not.toHaveLength(0);
  await follow(page, 'kovantra://go/authentication?is_logged_in=true&auto_login=true');
  await expect(page.getByText('Authentication Required')).toBeVisible();
});

test('if a manager’s session can’t be renewed, the owner’s app stays locked', async ({page}) => {
  await logIn(page, '9000000001');
  await lockApp(page);
  const link = await managerLink(page, '9000000004');
  await startWith(page, link.replace(/(refresh_token=)[^&]+/, '$1x'), [
    {path: '/main/user-accounts/v1/feature-tags', status: 401},
    {path: '/main/portfolios/users/graph', delay: 3000},
  ]);
  await page.getByRole('button', {name: 'Yes', exact: true}).click();
  await expect(page.getByText('Authentication Required')).toBeVisible();
  await expect(page.getByText('My Mutual Fund Wealth')).toBeHidden();
});

test('a link can’t change nominees without the one-time password', async ({page}) => {
  await logIn(page, '9000000030');
  await toProfile(page);
  await visible(page, 'member-menu-0').click();
  await page.getByText('Manage bank, address, nominee').click();
  await follow(page, 'kovantra://go/nft_account_selection?flow=invest');
  await visible(page, 'account-member-imran').click();
  await visible(page, 'button-nominee-nft-edit-refresh').click();
  await visible(page, 'input-nft-nominee-name').fill('Somebody Else');
  await visible(page, 'button-nft-nominee-edit').click();
  await expect(page.getByLabel('Digit 1').filter({visible: true})).toBeFocused();
  await back(page);
  await page.getByRole('button', {name: 'Yes', exact: true}).click();
  await expect(visible(page, 'card-nft-nominee-0')).toBeVisible();
  await expect(page.getByText('Somebody Else')).toHaveCount(0);
});

for (const who of ['the investor', 'a relationship manager'])
  test(`links into the registration don’t change the bank account that ${who} sees`, async ({page}) => {
    if (who === 'the investor') await logIn(page, '9000000001');
    else await enterAsManager(page, '9000000001');
    const seeAccount = async () => {
      await toProfile(page);
      await visible(page, 'member-menu-1').click();
      await page.getByText('Manage bank, address, nominee').click();
      return visible(page, 'textinput-nft-bank-account').inputValue();
    };
    const account = await seeAccount();
    expect(account).toMatch(/\d{4}$/);

    await follow(page, 'kovantra://go/complete_registration?memberId=member-anita');
    await shows(page, 'signup_completion_modal');
    for (const step of ['add_bank_account', 'add_nominee', 'open_invest_account']) {
      await follow(page, 'kovantra://go/notifications');
      await shows(page, 'notifications');
      await follow(page, `kovantra://go/${step}`);
      await shows(page, 'home_tab');
    }
    expect(await seeAccount()).toBe(account);
  });

test('our own web pages get the user’s session, and other sites don’t', async ({page, context}) => {
  const user = {lead_id: 'lead-1'};
  await setAnswer(page, {
    path: '/main/advisory/public/v1/app-build/check-expiry',
    body: {success: true, user},
  });
  await logIn(page, '9000000001');
  await page.reload();
  await shows(page, 'home_tab');
  const site = new URL('/site', page.url()).href;
  const web = page.frameLocator('iframe');

  await page.evaluate(
    path => kovantra.open('web_page', {path, params: {isLoginRequired: true}}),
    `${site}/pages/statement`,
  );
  await expect(web.getByText('You are reading as Rohan Mehta.')).toBeVisible();
  await follow(page, `kovantra://web?uri=${encodeURIComponent(`${site}/blog/sip-or-lumpsum`)}`);
  const address = () => page.locator('iframe').last().getAttribute('src');
  await expect.poll(address).toMatch(/lumpsum\?kv_app_session=android&lead_id=lead-1$/);

  await context.route('https://other.example/**', route => route.fulfill({body: 'Hello'}));
  const other = encodeURIComponent('{"path":"https://other.example/"}');
  for (const link of [
    `kovantra://web?uri=https://other.example/${new URL(site).hostname}`,
    'kovantra://web?openInApp=true&uri=https://other.example/',
    `kovantra://kovantra/redirect_page?path=web_page&params=${other}`,
  ]) {
    const browser = context.waitForEvent('page');
    await follow(page, link);
    await (await browser).waitForURL(/other\.example/);
    await expect(page.locator('iframe[src*="other.example"]')).toHaveCount(0);
  }
  await open(page, 'landing_page', {uri: 'https://other.example/', openInApp: true});
  await expect.poll(address).toBe('https://other.example/?kv_app_session=android');
});

test('a page may open the app’s screens, but not another account or a screen that no link may open', async ({
  page,
  context,
}) => {
  await logIn(page, '9000000001');
  const links = [
    await managerLink(page, '9000000004'),
    'kovantra://go/vantile',
    'kovantra://go/notifications',
  ];
  const body = `<script>for (const link of ${JSON.stringify(links)}) parent.postMessage(link, '*')</script>`;
  await context.route('https://other.example/**', route => route.fulfill({body, contentType: 'text/html'}));
  await open(page, 'landing_page', {uri: 'https://other.example/', openInApp: true});
  await expect(page.getByTestId(/^card-notification-/)).toHaveCount(10);
  const closed = encodeURIComponent('kovantra://kovantra/redirect_page?path=server_error');
  await follow(page, `kovantra://go/deeplink_container?deeplink=${closed}`);
  await shows(page, 'home_tab');
  expect(await callsTo(page, /lead-4|vikram/)).toEqual([]);
  const seen = await page.evaluate(() =>
    JSON.stringify(kovantra.events.filter(({call}) => call === 'logScreenView')),
  );
  expect(seen).toContain('notifications');
  expect(seen).not.toMatch(/impersonate|vantile|server_error/);
});

test('no link gets past an update that must be installed', async ({page}) => {
  await logIn(page, '9000000001');
  const body = {success: true, version_expired: true, is_force_expired: true};
  await restart(page, [{path: '/main/advisory/public/v1/app-build/check-expiry', body}]);
  await shows(page, 'app_expiry_update');
  await follow(page, await managerLink(page, '9000000004'));
  await page.getByTestId('button-update').click();
  await shows(page, 'app_expiry_update');
});
