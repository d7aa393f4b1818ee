import {
  CHAT_AVATAR_URL,
  DEFAULT_ASSISTANT_ID,
  SPECIALIST_ASSISTANT_ID_2,
  SPECIALIST_ASSISTANT_ID_3,
} from '#/services/config';
import {guardPerson} from '#/state/guard';
import {getState} from '#/state/store';
import {addMessageToThread, cancelRun, runThread, submitToolOutput} from './api';
import {createThreadByLabel, firstNameOf} from './context';
import {ASSISTANT_LABELS, getAssistantDescription} from './labels';
import {log} from './log';
import {answerToolCall} from './planning';
import type {AssistantEntry, ChatMessage, QuickReply, ToolCallRequest} from './records';

const INVESTOR = 1;
export const ASSISTANT = 2;

const WELCOME_ID = 1;
const GREETING_ID = 2;

const FAILURE = 'Something went wrong. Please try again later.';
const NO_TOOL_OUTPUT = 'No valid tool outputs exist. Please check the function or input data.';

/** The routing assistant passes a question on by answering with just one of these ids. */
const HAND_OFF_IDS = [DEFAULT_ASSISTANT_ID, SPECIALIST_ASSISTANT_ID_2, SPECIALIST_ASSISTANT_ID_3];
const ID_PREFIX = 'asst';

let lastId = 0;

function createMessage(text: string, userId: number, typing = false): ChatMessage {
  // The current time, but never the same twice: messages are changed and removed by their ids.
  lastId = Math.max(lastId + 1, Date.now());
  const user = {_id: userId, name: userId === ASSISTANT ? 'Chatbot' : 'User', avatar: CHAT_AVATAR_URL};
  return {_id: lastId, text, typing, createdAt: new Date(), user};
}

function openingMessages(entries: AssistantEntry[], welcome: string): ChatMessage[] {
  const greeting = `👋 **Hello, ${firstNameOf(getState())}!**\n        I'm your **Kovantra Assistant.**`;
  const choices = entries.map(({label, assistantId}) => ({key: label, value: assistantId}));
  return [
    {...createMessage(welcome, ASSISTANT), _id: WELCOME_ID},
    {
      ...createMessage(greeting, ASSISTANT),
      _id: GREETING_ID,
      quickReplies: choices.length > 1 ? choices : [],
    },
  ];
}

type Shown = {
  /** Newest first. */
  messages: ChatMessage[];
  /** Empty until an assistant is chosen. */
  assistantId: string;
  input: string;
};

/** The state of one visit to the chat, which has a single thread. */
export function createConversation(entries: AssistantEntry[], welcome = 'What can I help you with?') {
  let shown: Shown = {messages: openingMessages(entries, welcome), assistantId: '', input: ''};
  /** Undefined until an assistant is chosen. Resolves with undefined if the thread couldn't be created. */
  let opening: Promise<string | undefined> | undefined;
  const listeners = new Set<() => void>();
  const leaving = new AbortController();
  const {signal} = leaving;
  const isSamePerson = guardPerson();
  const isCurrent = () => !signal.aborted && isSamePerson();

  function show(change: Partial<Shown>) {
    if (!isCurrent()) return;
    shown = {...shown, ...change};
    for (const listener of listeners) listener();
  }

  function appendMessage(message: ChatMessage) {
    show({messages: [message, ...shown.messages]});
    return message._id;
  }

  const say = (text: string) => appendMessage(createMessage(text, ASSISTANT));
  const showDots = () => appendMessage(createMessage('', ASSISTANT, true));

  const updateMessage = (id: number, text: string, typing = false) =>
    show({
      messages: shown.messages.map(message => (message._id === id ? {...message, text, typing} : message)),
    });

  const removeTypingIndicator = (id?: number) =>
    show({messages: shown.messages.filter(message => message._id !== id)});

  function fail(bubble?: number) {
    removeTypingIndicator(bubble);
    say(FAILURE);
  }

  async function initializeThreadWithAssistant(assistantId: string, label: string) {
    show({assistantId});
    opening = createThreadByLabel(label, isCurrent, signal).catch(failure => {
      log('Error initializing thread:', failure);
      fail();
      return undefined;
    });
    await opening;
  }

  async function handleRequiresAction({toolCalls, runId}: ToolCallRequest, thread: string) {
    const bubble = showDots();
    try {
      const outputs = await Promise.all(toolCalls.map(answerToolCall));
      if (!isCurrent()) return;
      if (!outputs.some(Boolean)) {
        updateMessage(bubble, NO_TOOL_OUTPUT);
        await cancelRun(thread, runId);
        return;
      }
      let continuation = '';
      for await (const item of submitToolOutput(thread, runId, outputs, signal)) {
        if (typeof item === 'string') continuation += item;
        updateMessage(bubble, continuation);
      }
      if (!continuation.trim()) fail(bubble);
    } catch {
      fail(bubble);
      // A run that still waits for tool outputs would block the thread.
      if (isCurrent()) await cancelRun(thread, runId);
    }
  }

  /** Asks an assistant, and shows the reply once it is complete. Only the chosen assistant may pass the question on. */
  async function ask(text: string, assistantId: string, {mayHandOff = false} = {}) {
    const bubble = showDots();
    try {
      const thread = await opening;
      if (!isCurrent()) return;
      if (!thread) return fail(bubble);
      await addMessageToThread(thread, text, signal);
      if (!isCurrent()) return;
      let reply = '';
      for await (const item of runThread(thread, assistantId, signal)) {
        if (!isCurrent()) return;
        if (typeof item !== 'string') {
          removeTypingIndicator(bubble);
          return await handleRequiresAction(item, thread);
        }
        reply += item;
      }
      if (mayHandOff && reply.startsWith(ID_PREFIX)) {
        removeTypingIndicator(bubble);
        if (HAND_OFF_IDS.includes(reply) && isCurrent()) await handleAssistantMasterResponse(text, reply);
      } else if (reply.trim()) updateMessage(bubble, reply);
      else fail(bubble);
    } catch {
      fail(bubble);
    }
  }

  const handleAssistantResponse = (text: string) => ask(text, shown.assistantId, {mayHandOff: true});

  /** The specialist answers only this question. The next one goes to the chosen assistant again. */
  const handleAssistantMasterResponse = (text: string, specialist: string): Promise<void> =>
    ask(text, specialist);

  return {
    read: () => shown,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    /** With several assistants, the thread is created only after one is chosen. */
    async open() {
      if (entries.length > 1) return;
      const {assistantId = DEFAULT_ASSISTANT_ID, label = ASSISTANT_LABELS.EXPLORE_FEATURES} =
        entries[0] ?? {};
      await initializeThreadWithAssistant(assistantId, label);
    },
    /** Closes all connections. Nothing is sent afterwards. */
    leave: () => leaving.abort(),

    setInput: (input: string) => show({input}),
    async handleQuickReply({key, value}: QuickReply) {
      if (shown.assistantId) return;
      show({messages: shown.messages.filter(({_id}) => _id !== WELCOME_ID)});
      say(getAssistantDescription(key));
      await initializeThreadWithAssistant(value, key);
    },
    /** If the thread is still being created, the question waits for it. */
    async handleSend() {
      const text = shown.input.trim();
      if (!text || !opening || !isCurrent()) return;
      appendMessage(createMessage(text, INVESTOR));
      show({input: ''});
      await handleAssistantResponse(text);
    },
  };
}
