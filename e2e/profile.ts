import {expect, type Page} from './walk';

export const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true});

export const sees = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({visible: true}).first()).toBeVisible();

/** Goes from home to the profile, and on to one of its rows. */
export async function toProfile(page: Page, row?: string) {
  await page.getByLabel('Profile', {exact: true}).filter({visible: true}).click();
  if (row) await button(page, row).click();
}

/** Sets the service's clock this many minutes ahead of the real one. */
export const letPass = (page: Page, minutes: number) =>
  page.request.post('/service/clock', {data: {now: new Date(Date.now() + minutes * 60_000).toISOString()}});

export const openedLinks = (page: Page) =>
  page.evaluate(() =>
    kovantra.events.filter(({service}) => service === 'links').map(({args}) => String(args[0])),
  );

export async function enterAsManager(page: Page, mobile: string) {
  // The intro shows only once, but then before any link opens.
  await page.goto('/');
  await button(page, 'Login').waitFor();
  const link = await (await page.request.get(`/service/manager-link?mobile=${mobile}`)).text();
  await page.goto(`/?link=${encodeURIComponent(link)}`);
  await page.getByTestId('bottom-tab-mutual-funds').filter({visible: true}).waitFor();
}
