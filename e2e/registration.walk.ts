import {expect, type Page, test} from '@playwright/test';

declare const kovantra: {
  route: () => string;
  open: (route: string, params: object) => void;
  device: {kyc: object; remoteValues: Record<string, boolean>};
};

const shows = (page: Page, route: string) =>
  expect.poll(() => page.evaluate(() => kovantra.route()), {timeout: 10_000}).toBe(route);
const field = (page: Page, id: string) => page.getByTestId(id).filter({visible: true});
const press = (page: Page, id: string) => field(page, id).click();
const tag = (page: Page, name: string) => page.getByText(name, {exact: true}).filter({visible: true}).click();

async function logIn(page: Page, mobile: string) {
  await page.goto('/');
  await page.getByRole('button', {name: 'Login'}).click();
  await field(page, 'textinput-login-mobile-email').fill(mobile);
  await field(page, 'textinput-login-mobile-email').press('Enter');
  await typeCode(page);
}

async function typeCode(page: Page) {
  await expect(page.getByLabel(/^Digit/).first()).toBeFocused();
  await page.keyboard.type('123456');
}

async function bornIn(page: Page, dropdown: string, year: string) {
  await press(page, dropdown);
  await page.getByRole('radiogroup', {name: 'Year'}).getByText(year, {exact: true}).click();
  await expect(page.getByRole('radio', {name: year, checked: true})).toBeVisible();
  await press(page, 'button-date-continue');
}

test('a new investor opens an account, and a restart on the way loses nothing', async ({page}) => {
  // Twelve screens take their time on a busy machine.
  test.slow();
  await logIn(page, '9811100002');
  await press(page, 'button-minor-details');
  await field(page, 'textinput-open-invest-account-pan').fill('abcpe1234f');
  await bornIn(page, 'dropdown-pan-dob', '1990');
  await press(page, 'button-investment-account');
  await expect(field(page, 'modal-kyc-success-pan')).toContainText('ABCPE1234F');
  await press(page, 'button-kyc-success');

  await field(page, 'textinput-enter-name').fill('Asha Rao');
  await field(page, 'textinput-enter-father-name').fill('Mohan Rao');
  for (const choice of ['Resident Individual', 'India', 'Female', 'Single', 'Business'])
    await tag(page, choice);
  await press(page, 'button-kyc-details');
  await shows(page, 'basic_details');

  await page.reload();
  await shows(page, 'home_tab');
  await page.evaluate(() => kovantra.open('complete_registration', {}));
  await expect(page.getByLabel('Add your PAN information, completed')).toBeVisible();
  await press(page, 'button-minor-details');

  await field(page, 'textinput-enter-name').fill('Pune');
  for (const choice of ['India', 'Business Income', '1 - 5 Lacs']) await tag(page, choice);
  await press(page, 'button-basic-details');
  await press(page, 'button-fatca-info-continue');

  await tag(page, 'Savings');
  await field(page, 'textinput-add-bank-account').fill('123456789012');
  await field(page, 'textinput-ifsc-code').fill('KNKB0123456');
  await expect(page.getByText('KONKAN BANK, CAMP, PUNE')).toBeVisible();
  await press(page, 'button-add-bank-continue');

  await press(page, 'button-add-nominee');
  await field(page, 'textinput-nominee-fullname').fill('Ravi Rao');
  await press(page, 'tag-relationship-account-holder-0');
  await bornIn(page, 'dropdown-nominee-dob', '1988');
  await field(page, 'textinput-nominee-email').fill('ravi@example.com');
  await field(page, 'textinput-nominee-mobile').fill('9876543210');
  await tag(page, 'Male');
  await field(page, 'textinput-nominee-pan').fill('BCDPR1234K');
  await page.getByPlaceholder(/address/i).fill('12 MG Road');
  await field(page, 'textinput-enter-pincode').fill('411001');
  await press(page, 'button-add-nominee-details');
  await press(page, 'button-continue-nominee-details');

  await field(page, 'numinput-signup-mobile').fill('asha@example.com');
  await press(page, 'button-signup-mobile');
  await typeCode(page);
  await expect(page.getByText('Congratulations!')).toBeVisible();
  await press(page, 'button-kyc-cancel');
  await shows(page, 'home_tab');
});

test('a KYC that the agencies hold back goes to the vendor, whose every result leads on', async ({page}) => {
  await logIn(page, '9000000002');
  await press(page, 'button-enable-biometrics-later');
  await shows(page, 'home_tab');
  await page.evaluate(() => kovantra.open('complete_registration', {}));
  await press(page, 'button-minor-details');
  await field(page, 'textinput-open-invest-account-pan').fill('ABCPE2222F');
  await bornIn(page, 'dropdown-pan-dob', '1990');

  // Three refusals in a row, and the back key closes no more than the sheet.
  const path = '/main/user-accounts/v1/kra/kyc/status';
  await page.request.post('/service/answers', {data: {path, status: 400, body: {}, times: 3}});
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
  await expect(field(page, 'button-hyperverge-error')).toHaveText('Contact Support');
  await press(page, 'button-hyperverge-back');
  await run({status: 'needs_review'});
  await expect(page.getByText('KYC Verification In Review')).toBeVisible();
  await press(page, 'button-kyc-cancel');
  await shows(page, 'home_tab');
});
