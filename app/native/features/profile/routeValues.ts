/** The parameters of the route that comes next, which travel as URI-encoded JSON. */
export function decodeNextParams(params = ''): object | undefined {
  try {
    return JSON.parse(decodeURIComponent(params));
  } catch {
    return undefined;
  }
}
