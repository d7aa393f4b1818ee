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

/** The query that a campaign's link carries in values of their own. */
export const extractDeeplinkParams = (data: Record<string, unknown>) =>
  Object.keys(data)
    .filter(key => key.startsWith('deep_link_sub'))
    .map(key => data[key])
    .join('&');

/** Such a link brings the app to the front and opens nothing. */
export const isIgnoredLink = (link: string) => link.includes('skip_home=true');

/** With such a link a relationship manager enters the customer's account. */
export const isRMLink = (link = '') => link.includes('impersonate');

/** A route's flag: a link hands it over as a text. */
export const isSet = (flag: unknown) => String(flag) === 'true';

/** What a link may have the app say: with a telephone number or an address it would send the investor somewhere. */
export const isFewWords = (text: string) => /^(?!(\D*\d){5})[^.:/@]{0,40}$/.test(text);
