import {describeNominee, enterPan, press} from './registering';
import {back, callsTo, expect, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';

// Many screens, and the app's own wait for the bank, take long on a busy machine.
test.slow();

const writes = async (page: Page, context: string) => {
  const calls = await callsTo<{context?: string; data: object[]} | undefined>(page, /user-accounts/);
  return calls.flatMap(({body}) => (body?.context === context ? [body.data] : []));
};

async function register(page: Page, params = {}) {
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
  await open(page, 'complete_registration', params);
}

/** Passes the checklist. Waits for it first, as the previous screen has a button with the same id. */
async function passChecklist(page: Page) {
  await shows(page, 'get_started');
  await page.getByTestId('button-minor-details').click();
}

const choose = (page: Page, question: string, answer: string) =>
  page.getByTestId(question).getByRole('button', {name: answer, exact: true}).first().click();

test('an investor enters their details, and a failed call loses nothing', async ({page}) => {
  await logIn(page, '9000000003');
  await register(page);
  await passChecklist(page);

  const father = page.getByLabel('Father or spouse name');
  await father.fill('Ravi Iyer');
  await choose(page, 'view-residency', 'Foreign National');
  await choose(page, 'view-nationality', 'India');
  await choose(page, 'view-gender', 'Female');
  await choose(page, 'view-marital-status', 'Single');
  await choose(page, 'view-occupation', 'Doctor');
  const next = page.getByTestId('button-kyc-details');
  await next.click();
  await expect(page.getByText('Unavailable Right Now')).toBeVisible();
  await page.keyboard.press('Escape');
  await choose(page, 'view-residency', 'Resident Individual');
  const write = {method: 'PUT', path: '/main/user-accounts/v1/registrations'};
  const refusal = {error: {code: 422, errors: [{message: 'Give the whole name'}]}};
  await setAnswer(page, {...write, status: 422, body: refusal});
  await next.click();
  await expect(page.getByText('Give the whole name')).toBeVisible();
  await expect(father).toHaveValue('Ravi Iyer');

  // A failed call replaces the screen by an error page, but what was typed is kept.
  await setAnswer(page, {...write, status: 503, body: {}});
  await next.click();
  await page.getByRole('button', {name: 'Home'}).click();
  await register(page);
  await passChecklist(page);
  await expect(father).toHaveValue('Ravi Iyer');

  // Only if no answer came at all does the form lie below that page.
  await setAnswer(page, {...write, drop: true});
  await next.click();
  await shows(page, 'server_error');
  await back(page);
  await next.click();

  // The PAN was entered in an earlier session, so the back button stops at the first screen after it.
  await shows(page, 'basic_details');
  await page.getByRole('button', {name: 'Back'}).click();
  await shows(page, 'kyc_details');
  await next.click();
  await page.getByLabel('City of Birth').fill('Pune');
  await choose(page, 'view-country', 'India');
  await choose(page, 'view-income-source', 'Gift');
  await choose(page, 'view-income-range', '5 - 10 Lacs');
  await page.getByTestId('button-basic-details').click();

  await page.getByTestId('switch-2').click();
  const add = page.getByRole('button', {name: 'Add Details'});
  await add.click();
  await page.getByRole('button', {name: 'Singapore'}).last().click();
  const number = page.getByTestId('textinput-tax-residency-tin');
  await number.pressSequentially('ab 12');
  await page.getByRole('button', {name: 'Add Tax Residency'}).click();
  // Opening an entry and cancelling must leave the form for a new one empty.
  await page.getByTestId('card-tax-residency-0').click();
  await page.getByRole('button', {name: 'Cancel'}).click();
  await add.click();
  await expect(number).toHaveValue('');
  await page.getByRole('button', {name: 'Close'}).click();
  await page.getByTestId('button-fatca-info-continue').click();
  await shows(page, 'add_bank_account');
  const [declared] = await writes(page, 'PEP and Tax residency');
  expect(declared).toContainEqual({
    kind: 'tax_detail',
    items: [
      {country: 'IN', tpin: expect.any(String)},
      {country: 'SG', tpin: 'AB12'},
    ],
  });
});

test('the list of nominees stays below a save that got no answer', async ({page}) => {
  await logIn(page, '9000000003');
  await register(page);
  await passChecklist(page);
  await shows(page, 'kyc_details');
  await open(page, 'add_nominee');
  await describeNominee(page, 'Ravi Iyer');
  await visible(page, 'textinput-enter-pincode').fill('411001');
  await press(page, 'button-add-nominee-details');
  await setAnswer(page, {method: 'PUT', path: '/main/user-accounts/v1/registrations', drop: true});
  await press(page, 'button-continue-nominee-details');
  await shows(page, 'server_error');
  await back(page);
  await shows(page, 'add_nominee');
  await expect(visible(page, 'card-nominee-list-item-0')).toContainText('Ravi Iyer');
  await press(page, 'button-continue-nominee-details');
  // The steps before this one are still due.
  await shows(page, 'kyc_details');
});

test('the PAN is still there if the KYC vendor’s screens couldn’t be opened for want of a connection', async ({
  page,
}) => {
  await logIn(page, '9000000002');
  await page.evaluate(() => {
    kovantra.device.remoteValues.exp_kovantra_kyc_hyperverge = true;
  });
  await register(page);
  await passChecklist(page);
  await enterPan(page);
  await press(page, 'button-investment-account');
  await page.route('**/hyperverge/token/**', route => route.abort(), {times: 2});
  await press(page, 'button-kyc-success');
  await shows(page, 'server_error');
  await back(page);
  await shows(page, 'open_invest_account');
  await expect(visible(page, 'textinput-open-invest-account-pan')).toHaveValue('ABCPE1234F');
});

test('a child is added to the family with a guardian and a birth certificate', async ({page}) => {
  await logIn(page, '9000000001');
  await register(page, {isFamilyMember: true});
  await page.getByLabel('Name').fill('Mira Mehta');
  await page.getByRole('button', {name: 'Daughter'}).click();
  await page.getByTestId('dropdown-family-member-dob').click();
  await page.getByTestId('button-date-continue').click();
  await page.getByTestId('dropdown-select-guardian').click();
  await page.getByRole('radio', {name: 'Anita Mehta'}).click();
  await page.getByRole('button', {name: 'Mother'}).last().click();
  // Neither a lost answer nor going back and on again may add a second child.
  await setAnswer(page, {path: '/main/user-accounts/v1/registrations', drop: true});
  await page.getByTestId('button-add-family-member').click();
  await page.getByRole('button', {name: 'Home'}).click();
  await register(page, {isFamilyMember: true});
  await page.getByTestId('button-add-family-member').click();
  await shows(page, 'get_started');
  await page.getByRole('button', {name: 'Close'}).click();
  await page.getByTestId('button-add-family-member').click();

  await page.getByRole('button', {name: 'Female'}).click();
  const browse = async (name: string) => {
    await page.evaluate(file => kovantra.device.files.push(new File(['1'], file, {type: 'image/png'})), name);
    await page.getByRole('button', {name: 'Browse File'}).click();
  };
  const next = page.getByRole('button', {name: 'Continue'});
  await browse('certificate');
  await expect(page.getByRole('alert')).toHaveText('Unsupported file format, Please try again.');
  await expect(next).toBeDisabled();
  await browse('certificate.png');
  await next.click();
  await shows(page, 'add_bank_account');

  // The bank doesn't confirm this account, so a document is needed.
  await page.getByRole('button', {name: 'Savings'}).click();
  await page.getByLabel('Account number').fill('123456780000');
  await page.getByLabel('IFSC').fill('KNKB0123456');
  // The account is saved, but the next question, whether the bank has confirmed it, gets lost.
  for (const drop of [false, true])
    await setAnswer(page, {path: '/main/user-accounts/v1/registrations', drop});
  await page.getByRole('button', {name: 'Add Bank Account'}).click();
  await shows(page, 'verify_bank_account');
  await browse('passbook.png');
  // The last button leads home until the service has the documents. The app then loads the profile, so wait for that.
  const taken = page.waitForRequest('**/users/profile*');
  await next.click();
  await taken;
  await page.getByRole('button', {name: 'Take me back to profile'}).click();
  await shows(page, 'accounts');
  expect(await writes(page, 'Add an Investor')).toMatchObject([
    [{first_name: 'Mira Mehta', guardian_id: 'member-anita', guardian_relation: 'mother'}],
    [{first_name: 'Mira Mehta', id: expect.stringMatching(/^member-/)}],
    [{first_name: 'Mira Mehta', id: expect.stringMatching(/^member-/)}],
  ]);
});
