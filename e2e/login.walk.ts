/*
 * Covers the ways into the app: by code, fingerprint, password and sign-up, including wrong codes,
 * expired choices and answers that come late. Slow answers are made by catching a request in a
 * route handler, acting in the app while it hangs, and then letting it continue. Afterwards the
 * recorded calls show what was really sent, because the screen alone doesn't reveal a repeated or
 * superfluous request. Replaced answers and routes have to be in place before the step that
 * triggers the request.
 */
import {signUp} from './registering';
import {
  back,
  callsTo,
  enterContact,
  expect,
  follow,
  logIn,
  open,
  passAppLock,
  type Route,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

test('a mobile number and its code log in, and the next start opens home directly', async ({page}) => {
  await enterContact(page, '90000 00001');
  await typeCode(page, '654321');
  const alert = page.getByRole('alert');
  await expect(alert).toHaveText('Incorrect OTP. Please try again.');
  // The right code passes, but loading the profile right after it fails. The app must then show an
  // error and allow a new code instead of staying half logged in.
  await setAnswer(page, {path: '/main/user-accounts/v1/users/profile', status: 500});
  await page.getByLabel('Digit 1').click();
  await page.keyboard.type('123456');
  await expect(alert).toHaveText('Something went wrong!!');
  await page.getByRole('button', {name: 'Resend OTP'}).click();
  await expect(alert).toBeHidden();
  await typeCode(page);
  await passAppLock(page);
  await shows(page, 'home_tab');
  const calls = await callsTo<{data: {attributes: {otp?: number}}}>(page, '/user/session');
  // Session calls without a code yield an empty list, which flatMap drops. What remains is the
  // wrong code, the right one that met the failing profile, and the one typed after the resend.
  const codes = calls.flatMap(({body}) => body.data.attributes.otp ?? []);
  expect(codes).toEqual([654321, 123456, 123456]);

  await page.reload();
  await shows(page, 'home_tab');
  await expect(page.getByTestId('app-loader')).toBeHidden();
});

test('somebody who can’t unlock the app can log in with a code instead', async ({page}) => {
  // Triples the time limit, as this test logs in twice and reloads in between.
  test.slow();
  // Runs before the page's own scripts on each load, so the simulated device is there when the app
  // starts, also after the reload.
  await page.addInitScript(() => {
    // The flag is missing at first, so the fingerprint is accepted. Session storage survives a
    // reload of the same tab, so once the flag is set below, the next start is refused.
    const device = {biometrics: 'fingerprint', biometricsAccepted: !sessionStorage.isStranger};
    Object.assign(window, {kovantra: {device}});
  });
  await enterContact(page, '9000000001');
  await typeCode(page);
  // Changes the device of the running page, without a reload. The value is handed over as an
  // argument because the function runs in the browser and can't see the test's variables.
  const sensor = (biometrics: string) =>
    page.evaluate(found => Object.assign(kovantra.device, {biometrics: found}), biometrics);
  const enable = visible(page, 'button-enable-biometrics');
  await enable.waitFor();
  await sensor('');
  await enable.click();
  await page.getByRole('button', {name: 'Go to Settings'}).click();
  await sensor('fingerprint');
  await enable.click();
  await page.getByRole('button', {name: 'Allow', exact: true}).click();
  await shows(page, 'home_tab');
  await page.evaluate(() => sessionStorage.setItem('isStranger', 'true'));
  await page.reload();
  await expect(page.getByRole('alertdialog')).toContainText('Authentication Required');
  await back(page);
  await page.getByRole('button', {name: 'Login'}).click();

  // An eleventh digit is refused in a mobile number, but not in an e-mail address that begins with ten digits.
  const field = visible(page, 'textinput-login-mobile-email');
  // Typed key by key: the final 9 arrives while the field holds nothing but ten digits and is
  // dropped, whereas the "@" after it is accepted. Filling the field at once wouldn't show this.
  await field.pressSequentially('98765432109@example.com');
  await expect(field).toHaveValue('9876543210@example.com');
  await field.fill('9000000001');
  await field.press('Enter');
  await typeCode(page);
  await shows(page, 'home_tab');
});

test('leaving the app’s automatic login cancels it, even if its answer still comes', async ({page}) => {
  await logIn(page, '9000000001');
  // A request put in here is neither answered nor refused until the test continues it, so the app
  // keeps waiting.
  const held: Route[] = [];
  await page.route('**/user/session', route => held.push(route), {times: 1});
  await page.reload();
  // Going back earlier could leave the app before it has sent anything, and there would be no late
  // answer to test.
  await expect.poll(() => held.length).toBe(1);
  await back(page);
  await shows(page, 'app_intro');
  const answered = page.waitForResponse('**/user/session');
  await held[0]?.continue();
  await (await answered).finished();
  await page.getByRole('button', {name: 'Login'}).click();
  await expect(visible(page, 'textinput-login-mobile-email')).toBeVisible();
  // The one call belongs to the first login. A second would mean that the cancelled login had gone
  // on once its answer came.
  expect(await callsTo(page, '/users/profile')).toHaveLength(1);
});

test('an unknown number signs up once, whichever button was used and however fast the code is typed', async ({
  page,
}) => {
  const held: Route[] = [];
  // Holds back the sending of the code, so that the code is typed before the service has confirmed
  // sending it.
  await page.route('**/session/otp/send', route => held.push(route), {times: 1});
  await enterContact(page, '9811100001');
  await typeCode(page);
  const confirm = page.getByTestId('otp-submit-button');
  await expect(confirm).toHaveAttribute('aria-busy', 'true');
  // Playwright would otherwise wait for the button to become clickable. Forcing the click lands it
  // while the app is still busy with the typed code.
  await confirm.click({force: true});
  await expect.poll(() => held.length).toBe(1);
  await held[0]?.continue();
  await expect.poll(() => page.evaluate(() => kovantra.route())).toMatch(/complete_registration|get_started/);
  // The end of the pattern leaves out the calls that send a code. Comparing the filtered list
  // checks the order too: first the code is verified, then the account created, each once.
  const calls = await callsTo<{context: string}>(page, /\/(user\/session|registrations)$/);
  const once = ['verify otp', 'Create new account'];
  expect(calls.map(({body}) => body.context).filter(context => once.includes(context))).toEqual(once);
});

test('after a sign-up the way back leads home, also from an error page, and never to the intro', async ({
  page,
}) => {
  const history = {path: '/main/oms/v2/exports/investment-history', status: 500};
  await signUp(page, '9811100002');
  await shows(page, 'get_started');
  // Both ways of leaving are tried, the back key and the page's own button. The failing answer is
  // set anew for each, so that the second round meets the error page as well.
  for (const leave of [back, (of: typeof page) => visible(of, 'back-button').last().click()]) {
    await setAnswer(page, history);
    await open(page, 'transactions_screen');
    await shows(page, 'server_error');
    await leave(page);
    await shows(page, 'home_tab');
  }
  await follow(page, 'kovantra://go/notifications_more');
  await shows(page, 'notifications_more');
  await back(page);
  await shows(page, 'home_tab');
});

test('a new customer of whom the service has no record yet signs up, comes back and follows links', async ({
  page,
}) => {
  await setAnswer(page, {path: '/main/portfolios/users/graph', body: {data: {user: null}}, times: 99});
  // Lets the service answer and removes one field from the result, so status, headers and the
  // remaining plans stay genuine.
  await page.route('**/users/offerings*', async route => {
    const answer = await route.fetch();
    const {user_data: _, ...plans} = await answer.json();
    await route.fulfill({response: answer, json: plans});
  });
  await signUp(page, '9811100003');
  await shows(page, 'get_started');
  await page.goto('/');
  await expect(page.getByText('Welcome to Kovantra')).toBeVisible();
  await follow(page, 'kovantra://go/accounts');
  await shows(page, 'accounts');
});

test('a number with two accounts asks which one to open, also if its code was corrected while it was checked', async ({
  page,
}) => {
  // The wrong code's check hangs while the right code is typed. As the route applies once, the
  // second check isn't held. Only then does the refusal arrive, and it must not undo the
  // correction.
  const held: Route[] = [];
  await page.route('**/user/session', route => held.push(route), {times: 1});
  await enterContact(page, '9000000006');
  await typeCode(page, '654321');
  await expect.poll(() => held.length).toBe(1);
  await page.getByLabel('Digit 1').click();
  await page.keyboard.type('123456');
  await held[0]?.continue();
  await expect(page.getByTestId('text-multi-user-email')).toHaveText([
    'meera@example.com',
    'gopal@example.com',
  ]);
  await page.getByRole('button', {name: 'Gopal Nair'}).click();
  await shows(page, 'enable_biometrics');
  const calls = await callsTo<{data: {attributes: object}}>(page, '/user/session');
  const grants = calls.map(({body}) => body.data.attributes);
  // The account is opened with the token from the first step, not with the code again, and for the
  // chosen person, the second in the list.
  expect(grants).toContainEqual(
    expect.objectContaining({grant_type: 'login_transaction_token', user_id: 'lead-6b'}),
  );
  // The back key must not return to the code that was just used.
  await visible(page, 'button-enable-biometrics').waitFor();
  await back(page);
  await shows(page, 'home_tab');
});

test('a forgotten password is replaced with the help of the e-mail address', async ({page}) => {
  await enterContact(page, 'family@example.com');
  await expect(page.getByText('Sent on family@example.com')).toBeVisible();
  await open(page, 'auth_steps', {screen: 'LOGIN_PASSWORD'});
  const field = page.getByTestId('textinput-login-password');
  // The second reset must clear the old password from the fields just like the first.
  for (const password of ['Winter-26', 'Monsoon-26']) {
    await field.fill('Forgotten');
    await page.getByRole('button', {name: 'Forgot Password?'}).click();
    await page.getByRole('button', {name: 'Verify'}).click();
    await typeCode(page);
    await page.getByTestId('password_input').fill(password);
    // Differs from both new passwords, so the mismatch is reported in either round.
    await page.getByTestId('confirm_password_input').fill('Monsoon-62');
    await expect(page.getByRole('alert')).toHaveText('Passwords do not match');
    await page.getByTestId('confirm_password_input').fill(password);
    await page.getByRole('button', {name: 'Update'}).click();
    await expect(page.getByText('Password updated')).toBeVisible();
    await expect(field).toHaveValue('');
  }
  await field.fill('Monsoon-26');
  await page.getByRole('button', {name: 'Continue'}).click();
  await shows(page, 'enable_biometrics');
});

test('if the choice between accounts has expired it leads back to the start, even with one account left', async ({
  page,
}) => {
  await enterContact(page, '9000000006');
  // A list with one account would leave nothing to choose, yet the app must still ask. The service
  // doesn't accept this transaction any more, so pressing the account ends the session.
  const account = {kind: 'user', txn_id: 'old', attributes: {id: 'lead-6b', fullname: 'Gopal Nair'}};
  await setAnswer(page, {path: '/main/auth/v1/user/session', body: {data: [account]}});
  await typeCode(page);
  await page.getByRole('button', {name: 'Gopal Nair'}).click();
  await expect(page.getByRole('alertdialog')).toContainText('Session expired. Please login.');
  await page.getByRole('button', {name: 'OK'}).click();
  await shows(page, 'app_intro');
});
