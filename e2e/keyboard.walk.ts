import {button} from './finding';
import {expect, logIn, shows, test} from './walk';

test('a screen is told as it opens, and the focus comes back to what has opened a screen, a fund’s page or a sheet', async ({
  page,
}) => {
  const told: string[] = [];
  await page.exposeFunction('tell', (words: string) => told.push(words));
  await page.addInitScript('document.ariaNotify = tell');
  await logIn(page, '9000000004');
  const profile = button(page, 'Profile');
  await profile.press('Enter');
  await expect.poll(() => told.at(-1)).toBe('Profile');
  const personal = button(page, 'Personal Information');
  await personal.press('Enter');
  await shows(page, 'personal_info');
  await page.keyboard.press('Escape');
  await expect(personal).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(profile).toBeFocused();

  // The day's prices decide which funds are listed. The loader comes between the press and the fund's page.
  const fund = button(page, /3Y CAGR/).first();
  const [name = ''] = (await fund.innerText()).trim().split('\n');
  await fund.press('Enter');
  const factsheet = page.getByRole('dialog', {name});
  await expect(factsheet).toBeFocused();
  // Back to the last control, and on from there.
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Tab');
  await expect(factsheet.getByRole('button', {name: 'Back'})).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(fund).toBeFocused();

  const years = button(page, '5 years');
  await years.press('Enter');
  await expect(page.getByRole('dialog', {name: 'Years'})).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(years).toBeFocused();
});
