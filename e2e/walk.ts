// biome-ignore-all lint/style/noRestrictedImports: the one place that takes Playwright's own `test`
import {test as base, expect, type Locator, type Page} from '@playwright/test';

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

/** Runs in the page: tells of every text that is drawn with a missing value in it, however briefly, and of a crashed screen. */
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
 * A walk fails when the page throws, a call goes unanswered or a screen reads "undefined" or the like. One that provokes such
 * a fault on purpose takes it out of `faults`.
 */
export const test = base.extend<{faults: string[]}>({
  faults: [
    async ({page}, use) => {
      const faults: string[] = [];
      page.on('pageerror', error => faults.push(error.message));
      page.on('response', answer => answer.status() === 501 && faults.push(`not answered: ${answer.url()}`));
      await page.exposeFunction('reportBrokenText', (text: string) => faults.push(`reads: ${text}`));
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

/** Hands the running app a link, as the phone would. */
export const follow = (page: Page, link: string) => page.evaluate(url => kovantra.link(url), link);

/** The phone's back key. */
export const back = (page: Page) => page.evaluate(() => kovantra.back());

/** Screens below the open one stay in the page, with the same ids. */
export const visible = (page: Page, testId: string | RegExp) =>
  page.getByTestId(testId).filter({visible: true});

/** The first amount of a text that writes its rupees out. */
export const rupeesOf = (text: string) => Number(/₹\s*([\d,.]+)/.exec(text)?.[1]?.replaceAll(',', ''));
export const rupeesIn = async (place: Locator) => rupeesOf(await place.innerText());

/** Types a one-time password once its first box has the focus. */
export async function typeCode(page: Page, code = '123456') {
  await expect(page.getByLabel('Digit 1').filter({visible: true})).toBeFocused();
  await page.keyboard.type(code);
}

/** From the intro to the screen that asks for the password. */
export async function enterContact(page: Page, contact: string, {address = '/', door = 'Login'} = {}) {
  await page.goto(address);
  await page.getByRole('button', {name: door}).click();
  const field = visible(page, 'textinput-login-mobile-email');
  await field.fill(contact);
  await field.press('Enter');
}

/** Declines the app lock, which a login offers only when the device's token has come before the user's data. */
export async function passAppLock(page: Page) {
  const later = page.getByRole('button', {name: 'Ask me later'});
  await expect
    .poll(
      async () => (await later.isVisible()) || (await page.evaluate(() => kovantra.route())).endsWith('_tab'),
    )
    .toBe(true);
  if (await later.isVisible()) await later.click();
}

/** Takes a person of the local service to the home tabs. */
export async function logIn(page: Page, mobile: string, address = '/') {
  await enterContact(page, mobile, {address});
  await typeCode(page);
  await passAppLock(page);
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
}

/** Takes one of the two who share 9000000006 to the home tabs. */
export async function logInOnSharedNumber(page: Page, name: string) {
  await enterContact(page, '9000000006');
  await typeCode(page);
  await page.getByRole('button', {name}).click();
  await passAppLock(page);
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
}

export type Answer = {
  method?: string;
  /** The whole path, from `/main` on. */
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** Carries the call out and loses its answer. */
  drop?: boolean;
  times?: number;
};

/** Sets what the service answers to the next calls of one address. */
export const setAnswer = (page: Page, answer: Answer) =>
  page.request.post('/service/answers', {data: answer});

/** Starts the app anew, with these answers. The old page has gone by then: a late call of its own would use one up. */
export async function restart(page: Page, answers: Answer[], address = page.url()) {
  await page.goto('about:blank');
  for (const answer of answers) await setAnswer(page, answer);
  await page.goto(address);
}

type Call<Body> = {method: string; path: string; query: Record<string, string>; body: Body};

/** What the service was asked, oldest first, at the paths that end with this text or fit this pattern. */
export async function callsTo<Body = unknown>(page: Page, path: string | RegExp, method?: string) {
  const calls: Call<Body>[] = await (await page.request.get('/service/calls')).json();
  const fits = (called: string) => (typeof path === 'string' ? called.endsWith(path) : path.test(called));
  return calls.filter(call => fits(call.path) && call.method === (method ?? call.method));
}
