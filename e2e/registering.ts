import {pickYear} from './finding';
import {enterContact, expect, type Page, shows, typeCode, visible} from './walk';

export const press = (page: Page, id: string) => visible(page, id).click();
export const tag = (page: Page, name: string) =>
  page.getByText(name, {exact: true}).filter({visible: true}).click();

export async function signUp(page: Page, mobile: string) {
  await enterContact(page, mobile, {door: 'Sign Up'});
  await typeCode(page);
}

export async function enterPan(page: Page, pan = 'ABCPE1234F') {
  await visible(page, 'textinput-open-invest-account-pan').fill(pan);
  await pickYear(page, 'dropdown-pan-dob', '1990');
}

export async function choosePersonalFacts(page: Page) {
  for (const choice of ['Resident Individual', 'India', 'Female', 'Single', 'Business'])
    await tag(page, choice);
}

export async function giveKycDetails(page: Page, name: string) {
  await visible(page, 'textinput-enter-name').fill(name);
  await visible(page, 'textinput-enter-father-name').fill('Mohan Rao');
  await choosePersonalFacts(page);
  await press(page, 'button-kyc-details');
}

/** Fills in the basic details, and the tax declaration after them. */
export async function giveBasicDetails(page: Page) {
  // The previous screen has the same field and tags, and stays visible until this one has slid over it.
  await visible(page, 'button-basic-details').waitFor();
  await expect(visible(page, 'button-kyc-details')).toHaveCount(0);
  await visible(page, 'textinput-enter-name').fill('Pune');
  for (const choice of ['India', 'Business Income', '1 - 5 Lacs']) await tag(page, choice);
  await press(page, 'button-basic-details');
  await press(page, 'button-fatca-info-continue');
}

export async function addBankAccount(page: Page) {
  await tag(page, 'Savings');
  await visible(page, 'textinput-add-bank-account').fill('123456789012');
  await visible(page, 'textinput-ifsc-code').fill('KNKB0123456');
  await expect(page.getByText('KONKAN BANK, CAMP, PUNE')).toBeVisible();
  await press(page, 'button-add-bank-continue');
}

/** Fills in a nominee, but not the PIN code. */
export async function describeNominee(page: Page, name: string) {
  await press(page, 'button-add-nominee');
  await visible(page, 'textinput-nominee-fullname').fill(name);
  await press(page, 'tag-relationship-account-holder-0');
  await pickYear(page, 'dropdown-nominee-dob', '1988');
  await visible(page, 'textinput-nominee-email').fill('ravi@example.com');
  await visible(page, 'textinput-nominee-mobile').fill('9876543210');
  await tag(page, 'Male');
  await visible(page, 'textinput-nominee-pan').fill('BCDPR1234K');
  await page.getByPlaceholder(/address/i).fill('12 MG Road');
}

/** Adds an e-mail address, the last step for somebody who signed up with a mobile number. */
export async function verifyEmail(page: Page) {
  await visible(page, 'numinput-signup-mobile').fill('asha@example.com');
  await press(page, 'button-signup-mobile');
  await typeCode(page);
  await shows(page, 'signup_completion_modal');
}
