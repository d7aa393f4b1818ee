import {callsTo, expect, logIn, open, setAnswer, shows, test, typeCode, visible} from './walk';

test('whose PAN is known by another number and address keeps the one and takes the other', async ({page}) => {
  test.slow();
  await logIn(page, '9000000002');
  await open(page, 'complete_registration', {});
  const field = (id: string) => visible(page, id);
  const press = (name: string) => page.getByRole('button', {name, exact: true}).click();
  await field('button-minor-details').click();
  await field('textinput-open-invest-account-pan').fill('ABCPE7777F');
  await field('dropdown-pan-dob').click();
  await page.getByRole('radiogroup', {name: 'Year'}).getByText('1990', {exact: true}).click();
  await expect(page.getByRole('radio', {name: '1990', checked: true})).toBeVisible();
  await field('button-date-continue').click();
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
  await setAnswer(page, {path, status: 422, body: refusal});
  await press('I Understand & Continue');
  await expect(page.getByRole('alert')).toHaveText('No code can be sent there');
  await press('Continue');
  await press('I Understand, Continue');
  await press('I Understand & Continue');
  await expect(page.getByText('Sent to family@example.com')).toBeVisible();
  await typeCode(page);
  await shows(page, 'kyc_details');

  const updates = await callsTo<{data: object[]}>(page, '/users');
  expect(updates.map(({body}) => body.data[0])).toEqual([
    {kind: 'contact', communication_id: 'family@example.com', contact_type: 'email', is_primary: true},
  ]);
});
