import {button, openSection} from './finding';
import {
  back,
  expect,
  follow,
  type Locator,
  logIn,
  open,
  type Page,
  retype,
  shows,
  test,
  visible,
} from './walk';
import {CORE, choosePlan} from './withdrawing';

const NOTCH = 47;
const NAVIGATION_BAR = 48;
const KEYBOARD = 336;

const screenHeight = (page: Page) => page.viewportSize()?.height ?? 0;
const top = async (thing: Locator) => Math.round((await thing.boundingBox())?.y ?? Number.NaN);
const foot = (thing: Locator) => thing.evaluate(node => Math.round(node.getBoundingClientRect().bottom));

test.beforeEach(async ({page, context}) => {
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', {insets: {top: NOTCH, bottom: NAVIGATION_BAR}});
  await page.addInitScript(
    keyboardHeight => Object.assign(window, {kovantra: {device: {keyboardHeight}}}),
    KEYBOARD,
  );
});

test('a tall sheet keeps its search box between the notch and the keyboard', async ({page}) => {
  await openSection(page, 'Tags Group - light');
  await page.getByText('Others').last().click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('textbox').click();
  await expect(sheet).toHaveCSS('padding-bottom', `${KEYBOARD}px`);
  await expect.poll(() => foot(sheet.getByRole('textbox'))).toBeLessThan(screenHeight(page) / 3);
  expect(await top(sheet.getByTestId('sheet-handle'))).toBeGreaterThanOrEqual(NOTCH);

  // Pressing closes the keyboard, which moves the sheet, and must still select the country.
  await page.keyboard.type('Arg');
  await sheet.getByText('Argentina').click({delay: 100});
  await expect(sheet).toHaveCount(0);
  await expect(page.getByText('Argentina').first()).toBeVisible();
});

test('the date panel and the action sheet stay above the navigation bar', async ({page}) => {
  const lastFreeLine = screenHeight(page) - NAVIGATION_BAR;
  const sheet = page.getByRole('dialog');

  await openSection(page, 'DatePicker');
  await expect.poll(() => foot(sheet)).toBe(screenHeight(page));
  const proceed = await foot(sheet.getByRole('button', {name: 'Continue'}));
  expect(proceed).toBeLessThan(lastFreeLine);
  expect(proceed).toBeGreaterThan(lastFreeLine - 40);

  await openSection(page, 'Action Sheet');
  await page.getByRole('button', {name: 'Show Action Sheet'}).click();
  await expect.poll(() => foot(sheet.getByRole('button', {name: 'Cancel'}))).toBeLessThan(lastFreeLine);
});

test('a sheet that covers the tab bar keeps clear of the navigation bar itself', async ({page}) => {
  await logIn(page, '9000000004');
  await page.getByRole('button', {name: /years/i}).first().click();
  const panel = page.getByRole('dialog').getByTestId('sheet-handle').locator('..');
  await expect(panel).toHaveCSS('padding-bottom', `${NAVIGATION_BAR}px`);
});

test('the intro, web pages and a long page end above the navigation bar, also one after another', async ({
  page,
}) => {
  await page.setViewportSize({width: 320, height: 640});
  await logIn(page, '9000000001');
  await open(page, 'app_intro');
  await shows(page, 'app_intro');
  const lastFreeLine = screenHeight(page) - NAVIGATION_BAR;
  await expect.poll(() => foot(visible(page, 'button-login'))).toBeLessThanOrEqual(lastFreeLine);
  await follow(page, 'kovantra://go');
  await shows(page, 'home_tab');
  for (const [route, address] of [
    ['landing_page', 'uri'],
    ['web_page', 'path'],
  ] as const) {
    await open(page, route, {[address]: new URL('/service/calls', page.url()).href, openInApp: true});
    await expect.poll(() => foot(page.locator('iframe'))).toBe(lastFreeLine);
    await back(page);
    await shows(page, 'home_tab');
  }
  await open(page, 'invest_path');
  const goOn = page.getByTestId('button-path-continue');
  await expect.poll(() => foot(goOn)).toBeLessThanOrEqual(lastFreeLine);
});

test('a withdrawal’s facts aren’t cut off in letters of twice the size', async ({page}) => {
  await logIn(page, '9000000001');
  await button(page, 'Withdraw').click();
  await choosePlan(page, 'Anita', CORE);
  await visible(page, 'button-continue-withdraw').click();
  await retype(visible(page, 'textinput-withdraw-amount'), 7500);
  for (const step of ['confirm-amount', 'withdraw-amount', 'withdraw-fund-split-confirmation'])
    await visible(page, `button-${step}`).click();
  const facts = visible(page, 'chevron-down');
  await facts.filter({hasText: 'Credited by'}).waitFor();
  const widths = await facts.evaluateAll(rows => {
    const letters = rows.flatMap(row => [...row.querySelectorAll<HTMLElement>('[dir=auto]')]);
    for (const {style} of letters) Object.assign(style, {fontSize: '32px', lineHeight: '40px'});
    return rows.map(row => [row.scrollWidth, row.clientWidth]);
  });
  for (const [needed, given] of widths) expect(needed).toBe(given);
});
