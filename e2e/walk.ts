// biome-ignore-all lint/style/noRestrictedImports: the one place that takes Playwright's own `test`
import {type BrowserContext, test as base, expect, type Locator, type Page} from '@playwright/test';
import {ahead, moveClock} from './clock';

export {expect, type Locator, type Page, type Route} from '@playwright/test';

declare global {
  /** The app's controls for tests, inside `page.evaluate`. */
  const kovantra: {
    open: (route: string, params?: object) => void;
    route: () => string;
    routes: () => string[];
    link: (url: string) => void;
    back: () => void;
    push: (data: object, options?: {userInteraction?: boolean; foreground?: boolean}) => Promise<void>;
    events: {service: string; call: string; args: unknown[]}[];
    device: Record<string, unknown> & {files: File[]; remoteValues: Record<string, unknown>};
  };
}

/** Runs in the page. Reports each text that is drawn with a missing value, however briefly, and each crashed screen. */
function watchTexts() {
  const broken = /\bundefined\b|\bNaN|Invalid Date|\[object Object\]/;
  const {reportBrokenText} = window as unknown as {reportBrokenText: (text: string) => void};
  const read = (node: Node) => {
    const texts = document.createTreeWalker(node, NodeFilter.SHOW_TEXT);
    for (let text: Node | null = node; text; text = texts.nextNode()) {
      const isCode = text.parentElement?.closest('script, style');
      if (!isCode && broken.test(text.nodeValue ?? '')) reportBrokenText(text.nodeValue ?? '');
    }
  };
  let hasCrashed = false;
  new MutationObserver(changes => {
    for (const {type, target, addedNodes} of changes)
      if (type === 'characterData') read(target);
      else addedNodes.forEach(read);
    if (hasCrashed || !document.querySelector('[data-testid="crashed-screen"]')) return;
    hasCrashed = true;
    reportBrokenText('a screen that has crashed');
  }).observe(document, {subtree: true, childList: true, characterData: true});
}

/**
 * Runs in the page. Its frames stay real under a walk's own clock. That clock draws in a rhythm of its own, by which Playwright
 * takes a button that is still sliding in for one that rests, and presses beside it.
 */
function keepFrames() {
  for (const name of ['requestAnimationFrame', 'cancelAnimationFrame'] as const) {
    const real = window[name];
    Object.defineProperty(window, name, {get: () => real, set() {}});
  }
}

/** Gives a phone the day on which the walks are tried. It must not have opened a page yet. */
export const setClock = async (phone: BrowserContext) => {
  if (ahead) await phone.addInitScript(moveClock, ahead);
};

/**
 * A walk fails if the page throws an error, if the service doesn't know a call, or if the screen shows
 * "undefined" or the like. A walk that causes such a fault on purpose removes it from `faults`.
 */
export const test = base.extend<{faults: string[]}>({
  faults: [
    async ({page}, use) => {
      const faults: string[] = [];
      page.on('pageerror', error => faults.push(error.message));
      page.on('response', answer => answer.status() === 501 && faults.push(`not answered: ${answer.url()}`));
      await page.exposeFunction('reportBrokenText', (text: string) => faults.push(`reads: ${text}`));
      await setClock(page.context());
      await page.context().addInitScript(keepFrames);
      await page.addInitScript(watchTexts);
      await use(faults);
      expect([...new Set(faults)], 'faults on the way').toEqual([]);
    },
    {auto: true},
  ],
});

export const shows = (page: Page, route: string) =>
  expect.poll(() => page.evaluate(() => kovantra.route())).toBe(route);

/** Opens a route as the app itself would. */
export const open = (page: Page, route: string, params?: object) =>
  page.evaluate(to => kovantra.open(to.route, to.params), {route, params});

/** Opens a link in the running app, as the phone would. */
export const follow = (page: Page, link: string) => page.evaluate(url => kovantra.link(url), link);

/** The phone's back key. */
export const back = (page: Page) => page.evaluate(() => kovantra.back());

/** Switches to another app and back, as on a phone. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const visibilityState of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', {value: visibilityState, configurable: true});
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

/** The app stays open in the background for days. The walk installs the page's clock before. */
export async function returnInDays(page: Page, days: number) {
  const now = new Date(Date.now() + days * 86_400_000).toISOString();
  await page.request.post('/service/clock', {data: {now}});
  await page.clock.setSystemTime(now);
  await leaveAndReturn(page);
}

/** Finds only visible elements, because the screens below the open one stay in the page and may have the same ids. */
export const visible = (page: Page, testId: string | RegExp) =>
  page.getByTestId(testId).filter({visible: true});

/** The first full amount in a text, such as "₹ 12,300". */
export const rupeesOf = (text: string) => Number(/₹\s*([\d,.]+)/.exec(text)?.[1]?.replaceAll(',', ''));
export const rupeesIn = async (place: Locator) => rupeesOf(await place.innerText());

/** Types a one-time password once its first box has the focus. */
export async function typeCode(page: Page, code = '123456') {
  await expect(page.getByLabel('Digit 1').filter({visible: true})).toBeFocused();
  await page.keyboard.type(code);
}

/** Types key by key, as people do, in place of what the field holds. `fill` presses no key. */
export async function retype(field: Locator, text: string | number) {
  await field.clear();
  await field.pressSequentially(String(text));
}

/** Goes from the intro to the screen that asks for the password. */
export async function enterContact(page: Page, contact: string, {address = '/', door = 'Login'} = {}) {
  await page.goto(address);
  await page.getByRole('button', {name: door}).click();
  const field = visible(page, 'textinput-login-mobile-email');
  await field.fill(contact);
  await field.press('Enter');
}

/** Declines the app lock. A login offers it only if the device's token arrives before the user's data. */
export async function passAppLock(page: Page) {
  const later = page.getByRole('button', {name: 'Ask me later'});
  await expect
    .poll(
      async () => (await later.isVisible()) || (await page.evaluate(() => kovantra.route())).endsWith('_tab'),
    )
    .toBe(true);
  if (await later.isVisible()) await later.click();
}

/** Logs in by hand, and waits for the home tabs. */
export async function typeLogin(page: Page, mobile: string, address = '/') {
  await enterContact(page, mobile, {address});
  await typeCode(page);
  await passAppLock(page);
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
}

/** What the device stores at a login, by mobile number. The local service takes the token from every visitor. */
const stored = new Map<string, [string, string][]>();

/**
 * Waits for the home tabs of somebody who is logged in. Only the first walk types the login: the next ones start with what
 * the device has stored, which takes half the time.
 */
export async function logIn(page: Page, mobile: string, address = '/') {
  const entries = page.url() === 'about:blank' && stored.get(mobile);
  if (!entries) {
    await typeLogin(page, mobile, address);
    const kept = await page.evaluate(() => Object.entries(localStorage));
    if (kept.some(([key]) => key === 'secure.long_lived_token')) stored.set(mobile, kept);
    return;
  }
  await page.goto('/service/calls');
  await page.evaluate(texts => {
    for (const [key, text] of texts) localStorage.setItem(key, text);
  }, entries);
  await page.goto(address);
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
}

/** Logs in as one of the two people who share 9000000006. */
export async function logInOnSharedNumber(page: Page, name: string) {
  await enterContact(page, '9000000006');
  await typeCode(page);
  await page.getByRole('button', {name}).click();
  await passAppLock(page);
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
}

export type Answer = {
  method?: string;
  /** The whole path, beginning with `/main`. */
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** Carries out the call, but breaks the connection before the answer arrives. */
  drop?: boolean;
  times?: number;
};

/** Sets the service's answer to the next calls to an address. */
export const setAnswer = (page: Page, answer: Answer) =>
  page.request.post('/service/answers', {data: answer});

/** Restarts the app with these answers. Leaves the old page first, or a late call of its own might use one up. */
export async function restart(page: Page, answers: Answer[], address = page.url()) {
  await page.goto('about:blank');
  for (const answer of answers) await setAnswer(page, answer);
  await page.goto(address);
}

type Call<Body> = {method: string; path: string; query: Record<string, string>; body: Body};

/** The calls that the service got, oldest first. A text must match the end of the path, a pattern any part of it. */
export async function callsTo<Body = unknown>(page: Page, path: string | RegExp, method?: string) {
  const calls: Call<Body>[] = await (await page.request.get('/service/calls')).json();
  const fits = (called: string) => (typeof path === 'string' ? called.endsWith(path) : path.test(called));
  return calls.filter(call => fits(call.path) && call.method === (method ?? call.method));
}
