import {expect, type Page, test} from '@playwright/test';

declare const kovantra: {route: () => string; open: (route: string, params: object) => void};

const showsRoute = (page: Page, name: string) =>
  expect.poll(() => page.evaluate(() => kovantra.route())).toBe(name);

async function enter(page: Page, contact: string, door = 'Login') {
  await page.goto('/');
  await page.getByRole('button', {name: door}).click();
  const field = page.getByTestId('textinput-login-mobile-email');
  await field.fill(contact);
  await field.press('Enter');
}

async function typeCode(page: Page, code: string) {
  const digits = page.getByLabel(/^Digit/);
  await expect(digits.first()).toBeFocused();
  await page.keyboard.type(code);
}

test('a mobile number and its code lead home, and the next start goes there by itself', async ({page}) => {
  await enter(page, '90000 00001');
  await typeCode(page, '654321');
  await expect(page.getByRole('alert')).toHaveText('Incorrect OTP. Please try again.');
  await page.getByRole('button', {name: 'Resend OTP'}).click();
  await expect(page.getByRole('alert')).toBeHidden();
  await page.request.post('/service/answers', {
    data: {path: '/main/user-accounts/v1/users/profile', status: 500},
  });
  await typeCode(page, '123456');
  await expect(page.getByRole('alert')).toHaveText('Something went wrong!!');
  await page.getByRole('button', {name: 'Resend OTP'}).click();
  await typeCode(page, '123456');
  await page.getByRole('button', {name: 'Ask me later'}).click();
  await showsRoute(page, 'home_tab');

  await page.reload();
  await showsRoute(page, 'home_tab');
  await expect(page.getByTestId('app-loader')).toBeHidden();
});

test('who is not known signs up, whatever button they came by', async ({page}) => {
  await enter(page, '9811100001');
  await typeCode(page, '123456');
  await expect.poll(() => page.evaluate(() => kovantra.route())).toMatch(/complete_registration|get_started/);
});

test('a number with two accounts asks which one to open', async ({page}) => {
  await enter(page, '9000000006');
  await typeCode(page, '123456');
  await page.getByRole('button', {name: 'Gopal Nair'}).click();
  await showsRoute(page, 'enable_biometrics');
  const calls = await page.request.get('/service/calls').then(answer => answer.json());
  const grants = calls.map((call: {body?: {data?: {attributes?: object}}}) => call.body?.data?.attributes);
  expect(grants).toContainEqual(
    expect.objectContaining({grant_type: 'login_transaction_token', user_id: 'lead-6b'}),
  );
});

test('a forgotten password is replaced with the help of the e-mail address', async ({page}) => {
  await enter(page, 'family@example.com');
  await expect(page.getByText('Sent on family@example.com')).toBeVisible();
  await page.evaluate(() => kovantra.open('auth_steps', {screen: 'LOGIN_PASSWORD'}));
  const field = page.getByTestId('textinput-login-password');
  // The second time leaves as little of the old password as the first.
  for (const password of ['Winter-26', 'Monsoon-26']) {
    await field.fill('Forgotten');
    await page.getByRole('button', {name: 'Forgot Password?'}).click();
    await page.getByRole('button', {name: 'Verify'}).click();
    await typeCode(page, '123456');
    await page.getByTestId('password_input').fill(password);
    await page.getByTestId('confirm_password_input').fill('Monsoon-62');
    await expect(page.getByRole('alert')).toHaveText('Passwords do not match');
    await page.getByTestId('confirm_password_input').fill(password);
    await page.getByRole('button', {name: 'Update'}).click();
    await expect(page.getByText('Password updated')).toBeVisible();
    await expect(field).toHaveValue('');
  }
  await field.fill('Monsoon-26');
  await page.getByRole('button', {name: 'Continue'}).click();
  await showsRoute(page, 'enable_biometrics');
});

test('a choice of accounts that ran out leads back to the start, also with one account left', async ({
  page,
}) => {
  await enter(page, '9000000006');
  const account = {kind: 'user', txn_id: 'old', attributes: {id: 'lead-6b', fullname: 'Gopal Nair'}};
  await page.request.post('/service/answers', {
    data: {path: '/main/auth/v1/user/session', body: {data: [account]}},
  });
  await typeCode(page, '123456');
  await page.getByRole('button', {name: 'Gopal Nair'}).click();
  await expect(page.getByRole('alertdialog')).toContainText('Session expired. Please login.');
  await page.getByRole('button', {name: 'OK'}).click();
  await showsRoute(page, 'app_intro');
});
