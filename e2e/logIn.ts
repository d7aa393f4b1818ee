import type {Page} from '@playwright/test';

/** Takes a person of the local service to the home tabs. */
export async function logIn(page: Page, mobile: string, address = '/') {
  await page.goto(address);
  await page.getByRole('button', {name: 'Login'}).click();
  const field = page.getByTestId('textinput-login-mobile-email');
  await field.fill(mobile);
  await field.press('Enter');
  await page.getByLabel('Digit 1').focus();
  await page.keyboard.type('123456');
  await page.getByRole('button', {name: 'Ask me later'}).click();
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
}
