/** A link's query as it is written, and the last piece of its path. */
export function extractParamsAndPath(link: string) {
  const [address = '', query] = link.split('?');
  const params: Record<string, string | undefined> = {};
  for (const piece of query?.split('&') ?? []) {
    const [key, value] = piece.split('=');
    if (key) params[key] = value;
  }
  return {path: address.slice(address.lastIndexOf('/') + 1), params};
}

/** A campaign's link carries its query in fields of its own. */
export const extractDeeplinkParams = (data: Record<string, unknown>) =>
  Object.keys(data)
    .filter(key => key.startsWith('deep_link_sub'))
    .map(key => data[key])
    .join('&');

/** A link with "skip_home=true" brings the app to the front and opens nothing. */
export const isIgnoredLink = (link: string) => link.includes('skip_home=true');

/** A relationship manager's link into a customer's account. */
export const isRMLink = (link = '') => link.includes('impersonate');

/** Whether a route's flag is true. From a link it comes as the text "true". */
export const isSet = (flag: unknown) => String(flag) === 'true';

/** Whether a text from a link may be shown. A telephone number or an address could lure the investor elsewhere. */
export const isFewWords = (text: string) =>
  // Digits and signs have other forms that read the same.
  /^(?!(\P{N}*\p{N}){5})[^.:/@]{0,40}$/u.test(text.normalize('NFKC'));
