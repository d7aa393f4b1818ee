/*
 * Drives sign-up, PAN entry and profile editing through the browser in cases where a contact
 * detail belongs to another account or a request goes wrong. Each test starts with its own login
 * or sign-up, so none relies on state left by another. Before the critical step, setAnswer makes
 * the service refuse, delay or lose an answer. Afterwards the test compares what the page says
 * with the calls that callsTo returns, because a correct message alone wouldn't show what was
 * saved.
 */
import {pickYear} from './finding';
import {button, sees, toProfile} from './profile';
import {enterPan, press as pressId, signUp} from './registering';
import {back, callsTo, expect, logIn, open, setAnswer, shows, test, typeCode, visible} from './walk';

test('whose PAN is known by another number and address keeps the one and takes the other', async ({page}) => {
  test.slow();
  await logIn(page, '9000000002');
  await open(page, 'complete_registration', {});
  const field = (id: string) => visible(page, id);
  const press = (name: string) => page.getByRole('button', {name, exact: true}).click();
  await field('button-minor-details').click();
  await field('textinput-open-invest-account-pan').fill('ABCPE7777F');
  await pickYear(page, 'dropdown-pan-dob', 1990);
  await field('button-investment-account').click();
  await field('button-kyc-success').click();

  await page.getByRole('radio', {name: 'Kovantra Mobile Number +91 9000000002'}).click();
  await press('Continue');

  await expect(page.getByText('We detected a different email linked to your PAN.')).toBeVisible();
  await press('Continue');
  await press('I Understand, Continue');
  await expect(page.getByText('This email is already linked to a different account.')).toBeVisible();
  const refusal = {error: {code: 422, errors: [{message: 'No code can be sent there'}]}};
  const path = '/main/auth/v1/user/otp/send';
  // Set before the press that asks for the code. The refusal holds for a single call: the same
  // press further down gets its code without setAnswer being called again.
  await setAnswer(page, {path, status: 422, body: refusal});
  await press('I Understand & Continue');
  await expect(page.getByRole('alert')).toHaveText('No code can be sent there');
  // After the refusal the walk has to pass through the earlier questions again, so the presses
  // from above are repeated in the same order.
  await press('Continue');
  await press('I Understand, Continue');
  await press('I Understand & Continue');
  await expect(page.getByText('Sent to family@example.com')).toBeVisible();
  await typeCode(page);
  await shows(page, 'kyc_details');

  const updates = await callsTo<{data: object[]}>(page, '/users');
  // The whole list is compared, so an additional update, for instance one for the number that was
  // kept, would fail here as well.
  expect(updates.map(({body}) => body.data[0])).toEqual([
    {kind: 'contact', communication_id: 'family@example.com', contact_type: 'email', is_primary: true},
  ]);
});

test('a number that was given with the PAN isn’t linked to its other account unasked, however fast the code', async ({
  page,
}) => {
  test.slow();
  await signUp(page, 'fresh@example.com');
  await pressId(page, 'button-minor-details');
  await enterPan(page);
  await pressId(page, 'button-investment-account');
  await expect(page.getByRole('heading', {name: 'Enter your mobile number'})).toBeVisible();
  await page.getByRole('textbox').filter({visible: true}).fill('9000000001');
  await pressId(page, 'button-investment-account');
  await expect(visible(page, 'modal-kyc-success')).toBeVisible();
  // Leaves without confirming the number. It has been given with the PAN but not verified, and the
  // sign-up form further on must still offer it.
  await page.keyboard.press('Escape');
  await page.getByRole('button', {name: 'Back'}).click();
  await pressId(page, 'button-maybe-later');
  await visible(page, 'textinput-name-signup').fill('Asha Rao');
  await pressId(page, 'button-enter-name');

  await expect(visible(page, 'numinput-signup-mobile')).toHaveValue('9000000001');
  // Holds back the account check for three seconds, so that the code is typed before the app can
  // know that the number belongs to someone else. An app that saved the number on the code alone
  // would be caught by the empty list below.
  await setAnswer(page, {path: '/main/auth/v2/user/check', delay: 3000});
  await pressId(page, 'button-signup-mobile');
  await typeCode(page);
  await expect(page.getByText('This mobile number is already linked to a different account.')).toBeVisible();
  // Several kinds of call share this address, so they are told apart by the method named in the
  // body.
  const verified = async () =>
    (await callsTo<{method: string}>(page, '/users')).filter(({body}) => body.method === 'users.put');
  // This has to follow the message about the other account. Asked earlier, the list could be empty
  // merely because nothing had been sent yet.
  expect(await verified()).toEqual([]);
  await page.getByRole('button', {name: 'I Understand & Continue'}).click();
  await shows(page, 'signup_completion_modal');
  expect(await verified()).toHaveLength(1);
});

test('a name and a number whose answers were lost are told as they are: saved', async ({page}) => {
  test.slow();
  await logIn(page, '9000000004');
  await toProfile(page, 'Personal Information');
  await visible(page, 'menuitem-profile-base-0').click();
  await visible(page, 'textinput-name').fill('Vikram Bose');
  const path = '/main/user-accounts/v1/users';
  // The change reaches the service and is kept, but the app never hears of it and shows its error
  // screen.
  await setAnswer(page, {method: 'PUT', path, drop: true});
  await pressId(page, 'button-name-submit');
  await shows(page, 'server_error');
  await back(page);
  // The button is disabled because the name in the field is already the saved one, so there is
  // nothing left to submit.
  await expect(visible(page, 'button-name-submit')).toBeDisabled();
  await expect(page.getByText('Something went wrong')).toHaveCount(0);
  await back(page);

  await visible(page, 'menuitem-profile-base-2').click();
  await visible(page, 'textinput-mobile').fill('9811111114');
  await pressId(page, 'button-mobile-submit');
  // Set before the code is typed, so that it is in place when Confirm sends the number.
  await setAnswer(page, {method: 'PUT', path, drop: true});
  await typeCode(page);
  await button(page, 'Confirm').click();
  await shows(page, 'server_error');
  await back(page);
  await button(page, 'Confirm').click();
  await sees(page, 'Mobile number updated');
  await expect(visible(page, 'menuitem-profile-base-2')).toContainText('9811111114');
  // One call for the name and one for the number. The second Confirm reports success without
  // sending a third.
  expect(await callsTo(page, path, 'PUT')).toHaveLength(2);
});
