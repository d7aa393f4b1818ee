import {getTokens} from '#/services/authenticator';
import {AppConfig, WEB_DOMAIN} from '#/services/config';
import {originOf, readMessage} from '#/services/webPages';
import type {CalculatorParams} from './params';

/** Only pages of this origin get the session's token, and only their messages are accepted. */
export const CONTENT_ORIGIN = originOf(AppConfig.ORRINDALE_DOMAIN);

/** Undefined without a slug, or with one of only dots, which would lead out of the calculators' folder. */
export function calculatorAddress(
  {slug, type, deeplink}: CalculatorParams,
  name?: string | null,
  email?: string | null,
) {
  if (!slug || /^\.+$/.test(slug)) return undefined;
  const query = Object.entries({name, email, kv_app_session: 'true', deeplink})
    .map(([key, value]) => `${key}=${encodeURIComponent(value ?? '')}`)
    .join('&');
  const folder = type === 'embed' ? 'block' : 'calculator';
  return `${AppConfig.ORRINDALE_DOMAIN}/${folder}/${encodeURIComponent(slug)}?${query}`;
}

// The page may have moved to another site since, so the script checks the origin itself.
const onContentOrigin = (script: string) =>
  `if (location.origin === ${JSON.stringify(CONTENT_ORIGIN)}) {${script}}`;

export function sessionScript() {
  const {access_token = '', refresh_token = ''} = getTokens();
  return onContentOrigin(`
    sessionStorage.setItem('authorization', ${JSON.stringify(access_token)});
    sessionStorage.setItem('refresh_token', ${JSON.stringify(refresh_token)});`);
}

export const investButtonsScript = (deeplink = '') =>
  onContentOrigin(`setTimeout(() => {
    for (const button of document.querySelectorAll('.calculator-invest-btn'))
      button.setAttribute('data-deeplink', ${JSON.stringify(deeplink)});
  }, 100);`);

/** The link into the app that a message from the page contains, if any. */
export function linkIn(message: string, origin: string) {
  const deeplink = origin === CONTENT_ORIGIN && readMessage(message)?.deeplink;
  if (typeof deeplink !== 'string') return undefined;
  try {
    const link = decodeURIComponent(deeplink);
    return link.startsWith('kovantra://') || link.startsWith(`${WEB_DOMAIN}/`) ? link : undefined;
  } catch {
    return undefined;
  }
}
