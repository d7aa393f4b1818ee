import {setTimeout} from 'node:timers/promises';
import {format} from 'node:util';
import {configure, fireEvent, render, screen} from '@testing-library/react-native';
import {AppRegistry, DeviceEventEmitter, Platform, StyleSheet} from 'react-native';
import {startService} from '../../local-service/forTests';
import {watchBackground} from './background';

type Controls = {open: (route: string, params?: object) => void; route: () => string; routes: () => string[]};
type Drawn =
  string | {type: string; props: {[name: string]: unknown}; children: Drawn[] | null} | Drawn[] | null;
type Element = ReturnType<typeof screen.getByText>;
type Words = string | RegExp;

const BROKEN = /\bundefined\b|\bNaN|Invalid Date|\[object Object\]/;

const faults = new Set<string>();

/** The app's controls, which the browser build offers as `window.kovantra`. */
export let app: Controls;
let background: ReturnType<typeof watchBackground>;
export let service: Awaited<ReturnType<typeof startService>>;

const noteFault = (fault: string) => faults.add(`${app?.route()}: ${fault}`);

/** Finds text outside a text component: a browser draws it, but on a phone it is an error. */
function inspect(node: Drawn, isInText = false) {
  if (Array.isArray(node)) for (const child of node) inspect(child, isInText);
  else if (typeof node !== 'string') node && inspect(node.children, isInText || /Text|TSpan/.test(node.type));
  else if (!isInText && node !== '') noteFault(`text outside a text component: "${node}"`);
  else if (BROKEN.test(node)) noteFault(`reads: ${node}`);
}

const wordsIn = (node: Drawn): string =>
  typeof node === 'string'
    ? node
    : (Array.isArray(node) ? node : (node?.children ?? [])).map(wordsIn).join(' ');

/**
 * Finds what VoiceOver doesn't offer: controls inside an accessible element, which it reads as a single one, actions and
 * headings that are no elements, and controls without a name.
 */
function findHidden(node: Drawn, around?: Drawn) {
  if (Array.isArray(node)) for (const child of node) findHidden(child, around);
  else if (node && typeof node !== 'string') {
    const {accessible, onClick, accessibilityActions, accessibilityLabel} = node.props;
    const name = accessibilityLabel || wordsIn(node);
    if (around && accessible && onClick)
      noteFault(`VoiceOver can’t reach "${name || node.props.testID}" in "${wordsIn(around)}"`);
    if (accessible && onClick && !name) noteFault(`VoiceOver has no name for "${node.props.testID}"`);
    if (accessibilityActions && !accessible) noteFault(`VoiceOver doesn’t offer the actions of "${name}"`);
    if (node.props.role === 'heading' && node.type === 'View' && !accessible)
      noteFault(`VoiceOver doesn’t know "${name}" as a heading`);
    findHidden(node.children, accessible ? node : around);
  }
}

function explain(error: Error) {
  const texts = screen
    .queryAllByText(/./)
    .filter(isOffered)
    .flatMap(({children}) => children.filter(child => typeof child === 'string'));
  return new Error([error.message, `"${app.route()}" reads: ${texts.join(' | ')}`, ...faults].join('\n\n'));
}

/** Counts attempts instead of seconds, because the first run stands still for long while it translates the app. */
const MOST_LOOKS = 600;

/** Waits until something is found on the screen, and then checks everything that is drawn. */
export async function until<Found>(find: () => Found) {
  for (let looks = 1; ; looks++) {
    try {
      const found = find();
      inspect(screen.toJSON());
      if (Platform.OS === 'ios') findHidden(screen.toJSON());
      return found;
    } catch (error) {
      if (looks === MOST_LOOKS) throw explain(error as Error);
    }
    await setTimeout(100);
  }
}

// The queries' own check takes what stands in a portal for a part of its hidden screen.
configure({defaultIncludeHiddenElements: true});

/** Whether the phone shows an element and offers it to screen readers. */
function isOffered(element: Element) {
  for (let node: Element | null = element; node; node = node.parent) {
    if (String(node.type) === 'Portal') return true;
    const {accessibilityElementsHidden, importantForAccessibility, style} = node.props;
    const isHidden = accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants';
    if (isHidden || node.props['aria-hidden'] || StyleSheet.flatten(style)?.display === 'none') return false;
  }
  return true;
}

function expectNo(testId: string) {
  if (screen.queryAllByTestId(testId).some(isOffered)) throw new Error(`"${testId}" stays.`);
}

/** Takes the last match: queries skip the screens below the open one, and a sheet comes after the screen that it covers. */
const topmost = (kind: string, query: (words: Words) => Element[]) => (words: Words) => () => {
  const element = query(words).filter(isOffered).at(-1);
  if (!element) throw new Error(`There is no ${kind} ${words}.`);
  return element;
};

export const text = topmost('text', words => screen.queryAllByText(words));
export const id = topmost('element', testId => screen.queryAllByTestId(testId));
export const button = topmost('button', name => screen.queryAllByRole('button', {name, busy: false}));
export const row = topmost('row', name => screen.queryAllByRole('radio', {name}));
export const field = topmost('field', label => screen.queryAllByLabelText(label));

export const shows = (route: string) => until(() => expect(app.route()).toBe(route));

/** Waits until the app has loaded everything, because no person is as quick as a test. */
async function usable(find: () => Element) {
  await background.quiet();
  return until(() => {
    const element = find();
    expect(element).toBeEnabled();
    expectNo('app-loader');
    return element;
  });
}

export const press = async (find: () => Element) => fireEvent.press(await usable(find));
export const type = async (find: () => Element, value: string) =>
  fireEvent.changeText(await usable(find), value);

/** Reports that the system's keyboard appears or disappears; it covers the lower part of the screen. */
export function keyboard(move: 'Show' | 'Hide') {
  const endCoordinates = {screenX: 0, screenY: 544, width: 390, height: move === 'Show' ? 300 : 0};
  if (Platform.OS === 'ios') DeviceEventEmitter.emit(`keyboardWill${move}`, {endCoordinates});
  DeviceEventEmitter.emit(`keyboardDid${move}`, {endCoordinates});
}

export const typeCode = () => type(field('Digit 1 of 6'), '123456');

/**
 * Call this once at the top of a file. It starts the whole app against a local service of its own, and logs
 * this person in. Each test then fails on a logged error, an unanswered call, text outside a text component,
 * "undefined" on the screen, or a control that VoiceOver can't reach.
 */
export function loggedIn(mobile: string) {
  beforeAll(async () => {
    service = await startService();
    background = watchBackground(({status, url}) => status === 501 && noteFault(`not answered: ${url}`));
    process.env.EXPO_PUBLIC_SERVICE = service.address;
    // Lets the app draw whenever answers and timers arrive, instead of waiting for a test's `act`.
    Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false});
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    jest.spyOn(console, 'error').mockImplementation((...said) => noteFault(format(...said).slice(0, 600)));
    jest.spyOn(require('../../app/native/platform/page'), 'offerControls').mockImplementation(controls => {
      app = controls as Controls;
    });
    const register = jest.spyOn(AppRegistry, 'registerComponent');
    require('../../app/native');
    const App = register.mock.lastCall?.[1]();
    if (!App) throw new Error('The entry has registered no component.');
    render(<App />);

    await press(button('Login'));
    await type(id('textinput-login-mobile-email'), mobile);
    await press(id('button-auth-continue'));
    await typeCode();
    // The app offers its lock only if the device's token arrives before the user's data.
    await until(() => expect(['enable_biometrics', 'home_tab']).toContain(app.route()));
    if (app.route() === 'enable_biometrics') await press(button('Ask me later'));
    await until(id('bottom-tab-mutual-funds'));
  });

  beforeEach(async () => {
    await goHome();
    await background.quiet();
    await service.control('reset');
  });

  afterEach(() => {
    const found = [...faults];
    faults.clear();
    expect(found).toEqual([]);
  });

  afterAll(async () => {
    screen.unmount();
    await background.end();
    service.stop();
  });
}

/** Opens a route, and waits until everything is loaded and drawn. */
export async function visit(route: string) {
  app.open(route);
  await background.quiet();
  await until(() => expectNo('loading'));
}

export async function goHome() {
  app.open('home_tab');
  await shows('home_tab');
}
