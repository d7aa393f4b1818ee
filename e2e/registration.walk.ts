import {
  addBankAccount,
  choosePersonalFacts,
  describeNominee,
  enterPan,
  giveBasicDetails,
  giveKycDetails,
  press,
  signUp,
  tag,
  verifyEmail,
} from './registering';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  type Page,
  type Route,
  setAnswer,
  shows,
  test,
  visible,
} from './walk';

// A dozen screens, and the app's own wait for the bank, take long on a busy machine.
test.slow();

/** Opens the registration again from home. */
async function resume(page: Page, button = 'Complete Signup') {
  await page.getByRole('button', {name: button}).click();
  await press(page, 'button-minor-details');
}

/** Makes the next call to this address fail, which replaces the screen by an error page. */
const breakDown = (page: Page, path: string) =>
  setAnswer(page, {path: `/main/user-accounts/v1/${path}`, status: 500});
const goHome = (page: Page) => page.getByRole('button', {name: 'Home'}).click();

const REGISTRATIONS = '/main/user-accounts/v1/registrations';

async function lastWrite(page: Page, context: string) {
  const calls = await callsTo<{context: string; data: object[]}>(page, REGISTRATIONS);
  return calls.findLast(({body}) => body.context === context)?.body.data;
}

test('a new investor opens an account, and failed calls and restarts on the way lose nothing', async ({
  page,
}) => {
  await signUp(page, '9811100002');
  await press(page, 'button-minor-details');
  await enterPan(page, 'abcpe1234f');
  await breakDown(page, 'kra/kyc/status');
  await press(page, 'button-investment-account');
  await goHome(page);
  await resume(page, 'Create Account');
  await press(page, 'button-investment-account');
  await expect(visible(page, 'modal-kyc-success-pan')).toContainText('ABCPE1234F');
  await press(page, 'button-kyc-success');

  await giveKycDetails(page, ' Asha  Rao ');
  await shows(page, 'basic_details');
  expect(await lastWrite(page, 'Add Kyc details')).toMatchObject([
    {first_name: 'Asha Rao'},
    {name: 'Asha Rao'},
  ]);

  await page.reload();
  await page.getByRole('button', {name: 'Complete Signup'}).click();
  await shows(page, 'get_started');
  await expect(page.getByLabel('Add your PAN information, completed')).toBeVisible();
  await press(page, 'button-minor-details');

  await giveBasicDetails(page);
  await addBankAccount(page);

  await describeNominee(page, 'Ravi Rao');
  await breakDown(page, 'registrations/location');
  await visible(page, 'textinput-enter-pincode').fill('411001');
  await expect(page.getByText('We couldn’t look up this pincode.')).toBeVisible();
  await follow(page, 'kovantra://go/home');
  await resume(page);
  await press(page, 'button-add-nominee');
  await press(page, 'button-add-nominee-details');
  await press(page, 'button-continue-nominee-details');

  await shows(page, 'enter_mobile_number');

  // A deleted nominee stays deleted, even after leaving the registration.
  await back(page);
  await press(page, 'card-nominee-list-item-0');
  await tag(page, 'Delete Nominee');
  await page.getByRole('button', {name: 'Yes'}).click();
  await expect(page.getByText('Edit Nominee')).toBeHidden();
  await back(page);
  await shows(page, 'get_started');
  await press(page, 'button-minor-details');
  await describeNominee(page, 'Kiran Rao');
  await visible(page, 'textinput-enter-pincode').fill('411001');
  await press(page, 'button-add-nominee-details');

  // Neither a refused nor a failed save may count as saved.
  await page.getByRole('switch', {name: 'Show Nominee on Statements'}).click();
  const refusal = {error: {code: 422, errors: [{message: 'Give the whole name'}]}};
  await setAnswer(page, {path: REGISTRATIONS, status: 422, body: refusal});
  await press(page, 'button-continue-nominee-details');
  await expect(page.getByText('Give the whole name')).toBeVisible();
  await breakDown(page, 'registrations');
  await press(page, 'button-continue-nominee-details');
  await goHome(page);
  await resume(page);
  await press(page, 'button-continue-nominee-details');
  await shows(page, 'enter_mobile_number');
  expect(await lastWrite(page, 'Add Nominee')).toContainEqual({
    kind: 'nominee',
    items: [expect.objectContaining({full_name: 'Kiran Rao', nominee_in_soa: true})],
  });

  // Another phone doesn't hear of what is done here, and offers to complete what is complete by then.
  const otherPhone = await page.context().newPage();
  await otherPhone.goto('/');
  const complete = otherPhone.getByRole('button', {name: 'Complete Signup'});
  await expect(complete).toBeVisible();

  await page.reload();
  await resume(page);
  await verifyEmail(page);
  await expect(page.getByText('Congratulations!')).toBeVisible();
  await press(page, 'button-kyc-cancel');
  await expect(visible(page, 'button-invest')).toHaveText('Start Investing');
  await complete.click();
  await expect(visible(otherPhone, 'button-invest')).toHaveText('Start Investing');
});

test('if the KYC agencies have no approval, the KYC vendor takes over, and each of its results leads on', async ({
  page,
}) => {
  await logIn(page, '9000000002');
  await resume(page, 'Create Account');
  await enterPan(page, 'ABCPE2222F');

  // The app tries three times. The back key then closes only the sheet with the failure, and not the screen.
  const path = '/main/user-accounts/v1/kra/kyc/status';
  await setAnswer(page, {path, status: 400, body: {}, times: 3});
  await press(page, 'button-investment-account');
  await expect(page.getByText('Failed to fetch KYC record')).toBeVisible();
  const calls: {path: string}[] = await page.request.get('/service/calls').then(answer => answer.json());
  expect(calls.filter(call => call.path === path)).toHaveLength(3);
  await page.keyboard.press('Escape');
  await expect(page.getByText('Failed to fetch KYC record')).toBeHidden();

  const run = async (result: object) => {
    await page.evaluate(kyc => {
      kovantra.device.remoteValues.enable_signup_nkyc_hyperverge = true;
      kovantra.device.kyc = kyc;
    }, result);
    await press(page, 'button-investment-account');
  };
  await run({status: 'error'});
  await press(page, 'button-hyperverge-error');
  await expect(page.getByText('Please try again later')).toBeVisible();
  await press(page, 'button-hyperverge-back');
  await run({status: 'auto_declined', details: {failureReason: 'pan_match - The names differ'}});
  await expect(page.getByText('The names differ')).toBeVisible();
  await expect(visible(page, 'button-hyperverge-error')).toHaveText('Contact Support');
  await press(page, 'button-hyperverge-back');
  // The report of the result may get lost twice: nobody does their KYC again for that.
  await setAnswer(page, {path: '/main/external/hyperverge/callback', status: 503, times: 2});
  await run({status: 'needs_review'});
  await expect(page.getByText('KYC Verification In Review')).toBeVisible();
  await press(page, 'button-kyc-cancel');
  await shows(page, 'home_tab');
});

test('whoever leaves before the KYC vendor is ready isn’t taken away from the next screen', async ({
  page,
}) => {
  await logIn(page, '9000000002');
  await resume(page, 'Create Account');
  await enterPan(page, 'ABCPE3333F');
  await page.evaluate(() => {
    kovantra.device.remoteValues.enable_signup_nkyc_hyperverge = true;
    kovantra.device.kyc = {status: 'error'};
  });
  const asked = new Promise<Route>(resolve => page.route('**/hyperverge/token/**', resolve, {times: 1}));
  await press(page, 'button-investment-account');
  const token = await asked;
  await back(page);
  await shows(page, 'get_started');
  const answered = page.waitForResponse('**/hyperverge/token/**');
  await token.continue();
  await (await answered).finished();

  await press(page, 'button-minor-details');
  await expect(visible(page, 'textinput-open-invest-account-pan')).toHaveValue('ABCPE3333F');
  const launches = () => page.evaluate(() => kovantra.events.filter(({service}) => service === 'kyc').length);
  expect(await launches()).toBe(0);
  await press(page, 'button-investment-account');
  await expect(visible(page, 'button-hyperverge-error')).toBeVisible();
  expect(await launches()).toBe(1);
});

test('somebody who first creates only a profile keeps their name when they open the account later', async ({
  page,
}) => {
  await signUp(page, '9811100003');
  await press(page, 'button-minor-details');
  await enterPan(page);
  await press(page, 'button-investment-account');
  await press(page, 'button-kyc-success');
  await visible(page, 'textinput-enter-father-name').fill('Mohan Rao');

  // The back key closes the message first, and only then leaves the screen.
  await page.getByRole('button', {name: 'Back'}).click();
  await expect(visible(page, 'modal-kyc-success')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(visible(page, 'modal-kyc-success')).toBeHidden();
  await shows(page, 'open_invest_account');
  await page.keyboard.press('Escape');

  await press(page, 'button-maybe-later');
  await visible(page, 'textinput-name-signup').fill('Asha Rao');
  await press(page, 'button-enter-name');
  await verifyEmail(page);
  await expect(page.getByText('Your profile has been created!')).toBeVisible();
  await press(page, 'button-kyc-cancel');

  await resume(page);
  await choosePersonalFacts(page);
  const saved = page.waitForRequest('**/registrations');
  await press(page, 'button-kyc-details');
  expect((await saved).postDataJSON().data).toMatchObject([
    {first_name: 'Asha Rao', fatca_details: {father_or_spouse_name: 'Mohan Rao'}},
    {name: 'Asha Rao'},
  ]);
});

test('somebody who signed up by e-mail is asked for a mobile number once', async ({page}) => {
  await signUp(page, 'fresh@example.com');
  await press(page, 'button-minor-details');
  await enterPan(page);
  await press(page, 'button-investment-account');
  await expect(page.getByRole('heading', {name: 'Enter your mobile number'})).toBeVisible();
  await page.getByRole('textbox').filter({visible: true}).fill('9811100004');
  await press(page, 'button-investment-account');
  await press(page, 'button-kyc-success');
  // The screen takes the back key only once its code is loaded.
  await expect(page.getByRole('heading', {name: 'KYC Details'})).toBeVisible();
  await back(page);
  await expect(visible(page, 'modal-kyc-success')).toBeVisible();
  await expect(visible(page, 'textinput-open-invest-account-pan')).toHaveValue('ABCPE1234F');
});
