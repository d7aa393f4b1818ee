import {deviceOS} from '#/platform/os';
import {AppConfig, WEB_DOMAIN} from './config';
import {SessionStore} from './sessionStore';

export const originOf = (address: string) => {
  try {
    return new URL(address).origin;
  } catch {
    return '';
  }
};

/** The service's own sites. Only their pages learn who the investor is, and only they may ask something of the app. */
export const serviceOrigins = [
  ...new Set([WEB_DOMAIN, AppConfig.ORRINDALE_DOMAIN, AppConfig.HOST_NAME].map(originOf)),
];

export const isServicePage = (address: string) => serviceOrigins.includes(originOf(address));

export const addQueryParams = (path: string, params?: Record<string, unknown> | null) =>
  Object.entries(params ?? {}).reduce(
    (address, [name, value], place) => `${address}${place ? '&' : '?'}${name}=${value}`,
    path,
  );

/** Only web pages are shown inside the app. */
export const isWebAddress = (address?: unknown): address is string => /^https?:\/\//.test(String(address));

/** Links carry an address either as it is or percent-encoded. */
export function decodedAddress(text: string) {
  try {
    return isWebAddress(text) ? text : decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Adds the phone's platform to a page's address, and the investor's id if it is one of the service's own pages. */
export function landingAddress(uri: string) {
  const address = `${uri}${uri.includes('?') ? '&' : '?'}kv_app_session=${deviceOS()}`;
  const leadId = SessionStore.getItem('user_lead_id');
  return leadId && isServicePage(uri) ? `${address}&lead_id=${leadId}` : address;
}

/** What a page posted; undefined unless it is a JSON record. */
export function readMessage(text: string): Record<string, unknown> | undefined {
  try {
    const message = JSON.parse(text);
    return typeof message === 'object' && message !== null ? message : undefined;
  } catch {
    return undefined;
  }
}

/** Tells one of the service's own pages that it runs inside the app, and gives it the session's token if it needs one. */
export const webPageScript = (accessToken = 'null') =>
  `window.appSession = true; window.accessToken = ${JSON.stringify(accessToken)};`;

/** Tells any other page that it runs inside the app, and nothing else. */
export const plainPageScript = 'window.appSession = true; window.accessToken ??= "null";';

const hiddenInApp = [
  ...['mobile-plan-top-nav', 'plan-footer', 'offering-plan-header', 'call-offering-plan-header'],
  ...['tax-saver-logo-container', 'tax-header-content', 'gef-plan-header', 'article-wrapper'],
  ...['news-coverage-section', 'hide-for-app'],
].map(name => `.${name}`);

const hiddenInArticles = [
  'header',
  ...['.subscribe', '.progressContainer', '.mobile-bottom-sticky-widget', '.secondary-header'],
  '#bottom-sheet-trigger',
];

const LOGIN = 'kovantra://kovantra/invest?redirect_path=%7B%22path%22%3A%22dashboard%22%7D';

const post = (text: string) =>
  `(window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(${text}) : parent.postMessage(${text}, '*'))`;

// The page itself checks its location, which it can't forge: it may have moved on to another site meanwhile.
const isOwnPage = serviceOrigins.map(origin => `location.origin === ${JSON.stringify(origin)}`).join(' || ');

/** Fits a page of the site into the app: without the site's own frame, and with links that the app follows. */
export const landingPageScript = (userInfo: unknown) => `(() => {
  const site = ${JSON.stringify(WEB_DOMAIN)};
  const isUnder = (address, ...paths) => paths.some(path => address.startsWith(site + path));
  const hide = selectors => document.querySelectorAll(selectors).forEach(element => {
    element.style.display = 'none';
  });
  window.appSession = true;
  window.userInfo = {};
  if (${isOwnPage}) window.userInfo = ${JSON.stringify(userInfo ?? {})};
  if (window.$) hide(${JSON.stringify([...hiddenInApp, 'footer'].join())});
  if (!isUnder(location.href, '/mf', '/blog', '/author')) return;
  if (window.$) {
    hide(${JSON.stringify(hiddenInArticles.join())});
    document.querySelectorAll('.hero-section.margin-top').forEach(element => {
      element.style.marginTop = 0;
    });
    document.body.classList.add('kovantra-app');
  }
  if (window.hasAppLinks) return;
  window.hasAppLinks = true;
  document.addEventListener('click', event => {
    const link = event.target.closest('a[href]');
    if (!link) return;
    event.preventDefault();
    if (isUnder(link.href, '/mf', '/blog')) location.assign(link.href);
    else {
      const deeplink = isUnder(link.href, '/user/login') ? ${JSON.stringify(LOGIN)} : link.href;
      ${post('JSON.stringify({deeplink})')};
    }
  }, true);
})()`;

/** Hands what a player inside the page reports on to the app. */
export const forwardingScript = `if (!window.isForwarding) {
  window.isForwarding = true;
  window.addEventListener('message', ({data}) => ${post('JSON.stringify(data)')});
}`;

/** Pauses what the page plays. */
export const pauseScript = `window.dispatchEvent(new Event('blur'))`;
