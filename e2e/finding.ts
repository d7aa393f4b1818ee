// Screens below the open one stay in the page, so most of these functions look only at what is visible.
import {callsTo, open, type Page, visible} from './walk';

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

/** Opens a section of the design system's catalogue. */
export async function openSection(page: Page, name: string) {
  await page.goto('/');
  await page.getByRole('button', {name: 'Login'}).waitFor();
  await open(page, 'vantile');
  await page.getByRole('button', {name, exact: true}).click();
}
