import {createParser, type EventSourceMessage} from 'eventsource-parser';
import {streamingFetch} from './streamingFetch';

type Request = {headers: Record<string, string>; body: string; signal?: AbortSignal};

/**
 * The server-sent events that answer a POST, whole ones only. It connects when first read, and closes when the reader stops or
 * `signal` says so. A refusal or a lost connection is thrown.
 */
export async function* postForEvents(url: string, {headers, body, signal}: Request) {
  const connection = new AbortController();
  const close = () => connection.abort();
  if (signal?.aborted) throw new Error('The stream is no longer wanted.');
  signal?.addEventListener('abort', close);
  try {
    const answer = await streamingFetch(url, {method: 'POST', headers, body, signal: connection.signal});
    if (!answer.ok || !answer.body) throw new Error(`The stream was answered with ${answer.status}.`);
    const arrived: EventSourceMessage[] = [];
    const parser = createParser({onEvent: event => arrived.push(event)});
    const decoder = new TextDecoder();
    const reader = answer.body.getReader();
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
      // A chunk may end within a character.
      parser.feed(decoder.decode(chunk.value, {stream: true}));
      yield* arrived.splice(0);
    }
  } finally {
    signal?.removeEventListener('abort', close);
    close();
  }
}
