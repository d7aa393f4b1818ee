import {postForEvents} from '#/platform/eventStream';
import {getTokens} from '#/services/authenticator';
import {at, call} from '#/services/call';
import {BASE_URL, HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {DEFAULT_ASSISTANT_ID} from '#/services/config';
import {ApiEndpoints} from '#/services/endpoints';
import {poll} from '#/services/poll';
import {guardPerson} from '#/state/guard';
import {log} from './log';
import type {Content, Run, StreamItem, ToolOutput} from './records';

const TOOL_OUTPUTS_WANTED = 'submit_tool_outputs';

const messageOf = (role: string, text: string) => ({role, content: [{type: 'text', text}]});

/** The chat shows these failures itself, because the error page would end the conversation. */
const toldInChat = {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL};

const failsWith = (logged: string, message: string) => (failure: unknown) => {
  log(logged, (failure as {data?: unknown} | undefined)?.data ?? failure);
  throw new Error(message);
};

/** Creates a thread and resolves with its id. The text tells the assistant its role. */
export const createThread = (text: string, signal?: AbortSignal) =>
  call
    .post<{id: string}>(ApiEndpoints.getOpenAIToken, {
      body: {messages: [messageOf('assistant', text)]},
      holds: ({id}) => id,
      request: {signal},
    })
    .then(({data}) => data.id, failsWith('Error creating thread:', 'Could not create thread.'));

/** The service refuses a message while the thread's run is in progress. */
export const addMessageToThread = (threadId: string, text: string, signal?: AbortSignal) =>
  call
    .post(at(ApiEndpoints.threadMessages, threadId), {
      body: messageOf('user', text),
      request: {signal},
      ...toldInChat,
    })
    .then(({data}) => data, failsWith('Error adding message to thread:', 'Could not add message to thread.'));

/** Never rejects; a failure is returned. */
export const cancelRun = (threadId: string, runId: string) =>
  call.post(at(ApiEndpoints.cancelRun, threadId, runId), {body: {}, ...toldInChat}).then(
    ({data}) => {
      log('cancel run:', data);
      return data;
    },
    (failure: unknown) => failure,
  );

/** Yields the reply in pieces. If the run needs outputs from the app's tools, that request comes last. */
export const runThread = (threadId: string, assistantId = DEFAULT_ASSISTANT_ID, signal?: AbortSignal) =>
  streamRun(
    at(ApiEndpoints.threadRuns, threadId),
    {assistant_id: assistantId},
    {signal, mayAskForTools: true},
  );

/** Yields the rest of the reply in pieces. */
export const submitToolOutput = (
  threadId: string,
  runId: string,
  outputs: ToolOutput[],
  signal?: AbortSignal,
) => streamRun(at(ApiEndpoints.toolOutputs, threadId, runId), {tool_outputs: outputs}, {signal});

/** Returns undefined if the data can't be read. */
function readData<Data, Result>(text: string, logged: string, read: (data: Data) => Result) {
  try {
    return read(JSON.parse(text));
  } catch (failure) {
    log(logged, failure);
    return undefined;
  }
}

const textOf = ({delta}: {delta?: {content?: Content}}) =>
  delta?.content?.map(part => part.text?.value ?? '').join('');

const requestsOf = ({id, required_action: action}: Run): StreamItem[] =>
  action?.type === TOOL_OUTPUTS_WANTED
    ? [{toolCalls: action.submit_tool_outputs?.tool_calls ?? [], runId: id}]
    : [];

/** A request for tool outputs may also arrive as text. */
function itemOf(fragment: string): StreamItem {
  try {
    const record = JSON.parse(fragment);
    return record?.toolCalls ? record : fragment;
  } catch {
    return fragment;
  }
}

async function* streamRun(
  {service, path}: {service?: string; path: string},
  fields: object,
  {signal, mayAskForTools = false}: {signal?: AbortSignal; mayAskForTools?: boolean},
): AsyncGenerator<StreamItem> {
  log(mayAskForTools ? 'Connecting to SSE...' : 'Connecting to submit_tool_outputs...');
  const events = postForEvents(`${BASE_URL.KOVANTRA_API_URL}${service}${path}`, {
    headers: {Authorization: `Bearer ${getTokens().access_token}`, 'Content-Type': 'application/json'},
    body: JSON.stringify({...fields, stream: true}),
    signal,
  });
  let requests: StreamItem[] | undefined;
  try {
    for await (const {event, data} of events) {
      if (event === 'thread.run.completed') return log('Run completed.');
      if (event === 'thread.message.delta') {
        const fragment = readData(data, 'Error parsing event data:', textOf);
        if (fragment) yield itemOf(fragment);
      }
      if (event === 'thread.run.requires_action' && mayAskForTools)
        requests = readData(data, 'Error processing requires_action event:', requestsOf);
      if (requests) break;
    }
    // A run that failed, expired or was cancelled ends in this way.
    if (!requests) throw new Error('The stream ended before its run.');
  } catch (failure) {
    log('SSE Error: Unable to process stream.', failure);
    throw new Error('SSE stream encountered an error.');
  } finally {
    log('Stream processing completed.');
  }
  // Yield these only now, so that the connection isn't kept open while the tools work.
  yield* requests;
}

// Without streaming

const fetchThreadMessages = (threadId: string) =>
  call.get<{data?: {content?: Content}[]} | undefined>(at(ApiEndpoints.threadMessages, threadId)).then(
    ({data}) => {
      log('Thread Messages:', data);
      return data || [];
    },
    failsWith('Error fetching thread messages:', 'Could not fetch thread messages.'),
  );

async function pollThreadRun(threadId: string, runId: string) {
  const ask = async (attempt: number) => {
    const {status, required_action: action} = (
      await call.get<Run>(at(ApiEndpoints.threadRun, threadId, runId))
    ).data;
    log(`Run status (attempt ${attempt + 1}):`, status);
    if (action?.type === TOOL_OUTPUTS_WANTED)
      for (const tool of action.submit_tool_outputs?.tool_calls ?? [])
        if (tool.type === 'function') log('Function call detected:', tool.function);
    if (status === 'failed') throw new Error('Thread run failed.');
    return status === 'completed' || undefined;
  };
  const {end} = await poll(ask, {every: 1000, times: 20, isCurrent: guardPerson()}).catch(
    failsWith('Error polling thread run status:', 'Error while polling thread run status.'),
  );
  if (end !== 'settled') throw new Error('Thread run did not complete within the maximum polling attempts.');
  return true;
}

/** Resolves with the default assistant's whole reply. */
export const runThread_1 = (threadId: string) =>
  call
    .post<Run>(at(ApiEndpoints.threadRuns, threadId), {body: {assistant_id: DEFAULT_ASSISTANT_ID}})
    .then(async ({data: run}) => {
      await pollThreadRun(threadId, run.id);
      const messages = await fetchThreadMessages(threadId);
      const newest = 'data' in messages ? messages.data?.[0] : undefined;
      return newest?.content?.[0]?.text?.value || 'No response received.';
    })
    .catch(failsWith('Error starting thread run:', 'Could not start thread run.'));

export const submitToolOutput_2 = (threadId: string, runId: string, outputs: ToolOutput[]) =>
  call
    .post(at(ApiEndpoints.toolOutputs, threadId, runId), {body: {tool_outputs: outputs}})
    .then(() => pollThreadRun(threadId, runId))
    .catch(failsWith('Error submitting tool output:', 'Could not submit tool output.'));
