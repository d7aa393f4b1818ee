import {expect, type Page, typeCode, visible} from './walk';

/** The wizard's first two steps: the investor, and a plan, which stays selected. */
export async function choosePlan(page: Page, investor: string, plan: string) {
  await page.getByRole('radio', {name: investor}).click();
  await visible(page, 'button-select-product-account').click();
  await page.getByRole('radio', {name: plan}).click();
}

/** From the summary to the cells for the one-time password. */
export async function askForPassword(page: Page) {
  await visible(page, 'button-withdraw-place-order').click();
  await page.getByRole('radio', {name: '@'}).click();
  await visible(page, 'button-select-otp-channel').click();
  await expect(page.getByText('We have sent an OTP to')).toBeVisible();
}

export async function confirmByPassword(page: Page) {
  await askForPassword(page);
  await typeCode(page);
  await visible(page, 'button-confirm-order').click();
}
