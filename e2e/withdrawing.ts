import {button, exactText} from './finding';
import {expect, follow, type Page, retype, rupeesIn, shows, typeCode, visible} from './walk';

export const CORE = 'Core Mutual Fund Portfolio';

export const sheet = (page: Page) => visible(page, 'bottom-sheet-switch-summary');
export const amountField = (page: Page) => sheet(page).getByRole('textbox');

/** Goes through the wizard's first step, the investor, and selects the plan in the second. */
export async function choosePlan(page: Page, investor: string, plan: string) {
  await page.getByRole('radio', {name: investor}).click();
  await visible(page, 'button-select-product-account').click();
  await page.getByRole('radio', {name: plan}).click();
}

/** Chooses an amount in the open sheet, and returns the rupees that the sheet showed for it. */
export async function chooseAmount(page: Page, choice: number | 'all units' | 'long term') {
  const option = page.getByRole('radio', {name: typeof choice === 'number' ? 'Custom Amount' : choice});
  await option.click();
  if (typeof choice === 'number') await retype(visible(page, 'textinput-custom-amount'), choice);
  const rupees = typeof choice === 'number' ? choice : await rupeesIn(option);
  await visible(page, 'button-withdraw-update-amount').click();
  await expect(option).toHaveCount(0);
  return rupees;
}

/** Goes from the summary to the fields for the one-time password. */
export async function askForPassword(page: Page) {
  await visible(page, 'button-withdraw-place-order').click();
  await page.getByRole('radio', {name: '@'}).click();
  await visible(page, 'button-select-otp-channel').click();
  await expect(page.getByText('We have sent an OTP to')).toBeVisible();
}

export async function confirmByPassword(page: Page) {
  // Wait until the password has been sent, as a person would.
  const sent = page.waitForResponse(/\/instructions\/otp\b/);
  await askForPassword(page);
  await (await sent).finished();
  await typeCode(page);
  await visible(page, 'button-confirm-order').click();
}

export async function begin(page: Page, intent: string, investor: string, plan = CORE) {
  await follow(page, `kovantra://go/withdraw_mf?intent=${intent}`);
  await choosePlan(page, investor, plan);
  await visible(page, 'button-choose-my-funds').click();
}

export async function pickTarget(page: Page, fund: string) {
  await shows(page, 'add_fund');
  await exactText(page, fund).click();
  await button(page, 'Switch to this Fund').click();
  await shows(page, 'withdraw_mf');
}

/** Fills the empty card with a fund and its target, up to the sheet that asks for the amount. */
export async function pair(page: Page, heldCode: number, target: string) {
  await exactText(page, 'Choose an invested fund to switch from').click();
  await visible(page, `card-fund-${heldCode}`).click();
  await button(page, 'Switch from this Fund').click();
  await exactText(page, 'Choose a new fund to switch with').click();
  await pickTarget(page, target);
}

export async function saveAmount(page: Page, amount?: string) {
  if (amount) await retype(amountField(page), amount);
  await button(page, 'Switch').click();
  await expect(sheet(page)).toBeHidden();
}

export async function takeFrom(page: Page, heldCode: number, amount: string) {
  await visible(page, `card-fund-${heldCode}`).click();
  await visible(page, 'button-withdraw-fund').click();
  await page.getByRole('radio', {name: 'Custom Amount'}).click();
  await retype(visible(page, 'textinput-custom-amount'), amount);
  await visible(page, 'button-withdraw-update-amount').click();
}
