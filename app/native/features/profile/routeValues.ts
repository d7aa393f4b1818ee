/** From a link a flag arrives as a text. */
export const isSet = (flag: unknown) => Boolean(flag) && flag !== 'false';

/** The parameters of the route that comes next, which travel as URI-encoded JSON. */
export function decodeNextParams(params = ''): object | undefined {
  try {
    return JSON.parse(decodeURIComponent(params));
  } catch {
    return undefined;
  }
}
