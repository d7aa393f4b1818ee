import {fetch} from 'expo/fetch';

type StreamedRequest = {
  method: string;
  headers: Record<string, string>;
  body: string;
  signal: AbortSignal;
};

/** A request whose answer can be read while it arrives, which the toolkit's own can't do. */
export const streamingFetch = (
  url: string,
  request: StreamedRequest,
): Promise<Pick<Response, 'ok' | 'status' | 'body'>> => fetch(url, request);
