import {getStateFromPath} from '@react-navigation/native';
import {INVEST} from '#/domain/accountConstants';
import {WEB_DOMAIN} from '#/services/config';
import {decodedAddress, isServicePage, isWebAddress} from '#/services/webPages';
import {isFewWords} from '#/state/linkTexts';
import type {RouteName} from '#/state/routes';
import {parseOpenLink} from './parseOpenLink';

// A link may come from a stranger, whether through the system, a push or a page. Only this module decides what it may open.

type Data = Record<string, unknown>;

/** Without a name it leads home. */
export type LinkedScreen = {name?: string; params: Data};

/** A screen of the app, an address for another app, or neither when the link doesn't count. */
export type Verdict = {screen?: LinkedScreen; outside?: string};

const SCHEME = 'kovantra://';

/** Where the app's own links lead, by what follows the prefix. */
const linking = {
  prefixes: [SCHEME, `${WEB_DOMAIN}/`],
  config: {screens: {root: '', landing_page: 'web', redirect: 'go/:screen?'}},
};

/** No link opens these: what they show, and to whom, the app alone decides. A manager's link goes through `managerEntryOf`. */
const NOT_BY_LINK: unknown[] = [
  'app_expiry_update',
  'server_error',
  'vantile',
  'auth_steps',
  'impersonate',
  'payment_wizard',
] satisfies RouteName[];

/** The nominees' form, and the screens on the way to it. */
const TO_NOMINEES: unknown[] = ['nft_change', 'nft_form', 'nft_account_selection'] satisfies RouteName[];

/** Parameters by which a screen trusts its caller, or speaks in the app's own name. */
const APP_ONLY = [
  'auto_login',
  'toastMessage',
  'welcomeMessage',
  'openInApp',
  'userInfo',
  'onMessage',
  'state',
  'nextRoute',
  'nextParams',
  'redirectPath',
  'newContact',
  'nftDetails',
  'barred',
  'orderedAmount',
  'isUnpaid',
];
/** Parameters that hold the page which a screen shows, or the route to which it leads on. */
const DESTINATIONS = ['uri', 'path', 'screen', 'nextStep', 'navigatePage', 'next_route'];
/** Parameters that a screen opens under the app's own name. */
const ADDRESSES = ['uri', 'ctaDeepLink', 'webviewUrl', 'redirectionUrl', 'link'];

/** Parameters that a screen draws as its heading. */
const HEADINGS = ['title', 'product_group'];

/** The only parameters that may hold a record or a list. Under any other name a screen would draw it as a text, and fail. */
const STRUCTURED = ['params', 'redirectData', 'videos'];

/** The screen that a link of the patterns go/:screen and web names. */
function patternOf(url: string): LinkedScreen | undefined {
  const prefix = linking.prefixes.find(start => url.startsWith(start));
  try {
    const route = prefix && getStateFromPath(url.slice(prefix.length), linking.config)?.routes.at(-1);
    if (!route) return undefined;
    const {screen, ...params} = (route.params ?? {}) as Data;
    return {name: route.name === 'redirect' ? screen && String(screen) : route.name, params} as LinkedScreen;
  } catch {
    return undefined;
  }
}

/** What a relationship manager's link carries; undefined for any other link. */
export function managerEntryOf(url: string) {
  const screen = patternOf(url);
  return screen?.name === 'impersonate' ? screen : undefined;
}

/** Every name with its value, however deep it lies: screens hand parts of their parameters on to others. */
const entriesIn = (value: unknown): [string, unknown][] =>
  typeof value === 'object' && value
    ? Object.entries(value).flatMap(entry => [entry, ...entriesIn(entry[1])])
    : [];

const isForeignPage = (text: string) =>
  isWebAddress(decodedAddress(text)) && !isServicePage(decodedAddress(text));

function mayPass(name: string, value: unknown) {
  if (APP_ONLY.includes(name)) return false;
  if (HEADINGS.includes(name) && !isFewWords(String(value))) return false;
  if (typeof value !== 'string') return !value || ![...ADDRESSES, ...DESTINATIONS].includes(name);
  if (value.startsWith(SCHEME)) return name !== 'uri' && !!judgeLink(value).screen;
  return ADDRESSES.includes(name) ? isServicePage(decodedAddress(value)) : !isForeignPage(value);
}

function passing(value: unknown): unknown {
  if (typeof value !== 'object' || !value) return value;
  const entries = Object.entries(value).filter(([name, field]) => mayPass(name, field));
  return Array.isArray(value)
    ? entries.map(([, field]) => passing(field))
    : Object.fromEntries(entries.map(([name, field]) => [name, passing(field)]));
}

/**
 * Keeps records and lists only where they belong. The `params` of a navigator are checked too: they are for the screen it
 * opens.
 */
function plain(params: Data): Data {
  const isStructure = (value: unknown) => typeof value === 'object' && value !== null;
  const kept = Object.entries(params).filter(
    ([name, value]) => isStructure(value) === STRUCTURED.includes(name),
  );
  const own = Object.fromEntries(kept);
  return own.screen && own.params ? {...own, params: plain(own.params as Data)} : own;
}

/** A screen that a stranger asks for: somebody else's page opens in the phone's browser, and other addresses of theirs are dropped. */
export function judgeScreen({name, params}: LinkedScreen): Verdict {
  const destinations = entriesIn(params).flatMap(([key, value]) =>
    DESTINATIONS.includes(key) ? [value] : [],
  );
  if ([name, ...destinations].some(route => NOT_BY_LINK.includes(route))) return {};
  const foreign = destinations.find(value => typeof value === 'string' && isForeignPage(value));
  if (foreign) return {outside: decodedAddress(String(foreign))};
  // Within an order, nominees are changed without a one-time password: no link may claim to be one.
  const isOrderClaimed = entriesIn(params).some(([key, value]) => key === 'flow' && value === INVEST);
  if (isOrderClaimed && [name, ...destinations].some(route => TO_NOMINEES.includes(route))) return {};
  // The form may be open for another relative, or for a child: only the way into registration begins a new one.
  if (name === 'add_family_member')
    return {screen: {name: 'complete_registration', params: {isFamilyMember: true}}};
  return {screen: {name, params: plain(passing(params) as Data)}};
}

/** Has a scheme, and none that runs or reads something on the device. */
const isForAnotherApp = (url: string) =>
  /^(?!(kovantra|javascript|file|data|content):)[a-z][\w+.-]*:/i.test(url);

export function judgeLink(url: string): Verdict {
  const screen = patternOf(url);
  if (screen) return judgeScreen(screen);
  const parsed = parseOpenLink(url);
  if (!parsed) return {};
  const {isInternal, path, data} = parsed;
  if (!isInternal) return isForAnotherApp(url) ? {outside: url} : {};
  if (path?.startsWith(SCHEME)) return path === url ? {} : judgeLink(path);
  return judgeScreen({name: path ?? 'home', params: data});
}
