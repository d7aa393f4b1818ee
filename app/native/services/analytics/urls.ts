import {canOpenUrl, openUrl} from '#/platform/links';

/** Opens an address if some app can. Nothing happens otherwise. */
export async function openExternalLink(url: string) {
  try {
    if (await canOpenUrl(url)) await openUrl(url);
  } catch {
    // The investor stays on the screen.
  }
}

/** The value of one key in a query text; true for a key without "=", null for a missing one. */
export function getUrlParameter(query: string, key: string) {
  for (const piece of decodeURIComponent(query).split('&')) {
    const [name, value] = piece.split('=');
    if (name === key) return value ?? true;
  }
  return null;
}

export function getQueryParamFromUrl(name: string, url?: string | null) {
  const escaped = name.replace(/[[\]]/g, '\\$&');
  const found = (url ?? '').match(new RegExp(`[?&]${escaped}(=([^&#]*)|&|#|$)`));
  return found && decodeURIComponent((found[2] ?? '').replace(/\+/g, ' '));
}

const allowed = [
  'action',
  'redirect_path',
  'redirect_utm_source',
  'redirect_utm_medium',
  'redirect_utm_campaign',
  'redirect_utm_content',
  'redirect_utm_term',
  'intent',
  'channel',
  'vendor',
];

/** What analytics may learn of a link's query. */
export const whitelistEventPropertiesFromQuery = (query: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(query)
      .map(([key, value]) => [
        !allowed.includes(key) && key.includes('utm_') ? `redirect_${key}` : key,
        value,
      ])
      .filter(([key]) => allowed.includes(key as string)),
  );
