import {expect, type Page, rupeesIn, typeCode, visible} from './walk';

/** The wizard's first two steps: the investor, and a plan, which stays selected. */
export async function choosePlan(page: Page, investor: string, plan: string) {
  await page.getByRole('radio', {name: investor}).click();
  await visible(page, 'button-select-product-account').click();
  await page.getByRole('radio', {name: plan}).click();
}

/** In the open sheet; gives the rupees that it showed for the choice. */
export async function chooseAmount(page: Page, choice: number | 'all units' | 'long term') {
  const option = page.getByRole('radio', {name: typeof choice === 'number' ? 'Custom Amount' : choice});
  await option.click();
  if (typeof choice === 'number') await visible(page, 'textinput-custom-amount').fill(String(choice));
  const rupees = typeof choice === 'number' ? choice : await rupeesIn(option);
  await visible(page, 'button-withdraw-update-amount').click();
  await expect(option).toHaveCount(0);
  return rupees;
}

/** From the summary to the cells for the one-time password. */
export async function askForPassword(page: Page) {
  await visible(page, 'button-withdraw-place-order').click();
  await page.getByRole('radio', {name: '@'}).click();
  await visible(page, 'button-select-otp-channel').click();
  await expect(page.getByText('We have sent an OTP to')).toBeVisible();
}

export async function confirmByPassword(page: Page) {
  // Nobody knows a password before it was sent.
  const sent = page.waitForResponse(/\/instructions\/otp\b/);
  await askForPassword(page);
  await (await sent).finished();
  await typeCode(page);
  await visible(page, 'button-confirm-order').click();
}
