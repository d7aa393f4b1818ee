// Screens below the open one stay in the page, so most of these functions look only at what is visible.
import {callsTo, expect, open, type Page, visible} from './walk';

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name, exact: true}).filter({visible: true});
export const radio = (page: Page, name: string) => page.getByRole('radio', {name, exact: true});
export const field = (page: Page, name: string) => visible(page, `textinput-${name}`);
export const text = (page: Page, words: string | RegExp) => page.getByText(words).filter({visible: true});
export const exactText = (page: Page, words: string | RegExp) =>
  page.getByText(words, {exact: true}).filter({visible: true});

/** The bodies of the calls to an address, oldest first. */
export const bodiesOf = async <Body = unknown>(page: Page, path: string | RegExp, method = 'POST') =>
  (await callsTo<Body>(page, path, method)).map(({body}) => body);

/** The rupees that an abbreviated amount such as "₹ 37.18 L" stands for. */
export function shortRupeesOf(shown: string) {
  const [, value, unit = ''] = /₹\s*([\d.]+)\s*(K|L|Cr)?/.exec(shown) ?? [];
  return Number(value) * ({K: 1e3, L: 1e5, Cr: 1e7}[unit] ?? 1);
}

/** Opens a date field, chooses a year and closes the sheet. */
export async function pickYear(page: Page, fieldId: string, year: string | number) {
  await visible(page, fieldId).click();
  const wheel = page.getByRole('radiogroup', {name: 'Year'});
  // A wheel that has just opened turns to its date first. A press before that would hit another year.
  await expect(wheel.getByRole('radio', {checked: true})).toBeInViewport();
  await wheel.getByText(String(year), {exact: true}).click();
  await expect(wheel.getByRole('radio', {name: String(year), checked: true})).toBeVisible();
  await visible(page, 'button-date-continue').click();
  await expect(page.getByTestId('button-date-continue')).toHaveCount(0);
}

/** Opens a section of the design system's catalogue. */
export async function openSection(page: Page, name: string) {
  await page.goto('/');
  await page.getByRole('button', {name: 'Login'}).waitFor();
  await open(page, 'vantile');
  await page.getByRole('button', {name, exact: true}).click();
}

/** Lets the app's clock run fast until something shows. */
export const hurryUntil = (page: Page, isThere: () => Promise<boolean>) =>
  expect
    .poll(
      async () => {
        await page.clock.fastForward(2000);
        return isThere();
      },
      {intervals: [50], timeout: 40_000},
    )
    .toBe(true);
