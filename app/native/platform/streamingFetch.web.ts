/** A request whose answer can be read while it arrives. */
export const streamingFetch = (url: string, request: RequestInit) => fetch(url, request);
