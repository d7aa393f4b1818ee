import {DEFAULT_ASSISTANT_ID, ROUTING_ASSISTANT_ID, SPECIALIST_ASSISTANT_ID_2} from '#/services/config';
import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {
  addMessageToThread,
  createThread,
  runThread,
  runThread_1,
  submitToolOutput,
  submitToolOutput_2,
} from './api';
import {createConversation} from './conversation';
import {ASSISTANT_LABELS} from './labels';
import type {StreamItem, ToolCallRequest} from './records';

jest.mock('./log');

const service = localService();
const PLANNING = '/main/advisory/public/v1/possibility/new';
const FAILURE = 'Something went wrong. Please try again later.';

async function chat(label = ASSISTANT_LABELS.EXPLORE_FEATURES, assistantId = DEFAULT_ASSISTANT_ID) {
  const conversation = createConversation([{label, assistantId}]);
  await conversation.open();
  return {
    leave: conversation.leave,
    ask(question: string) {
      conversation.setInput(question);
      return conversation.handleSend();
    },
    /** The messages after the greeting, oldest first. */
    said: () =>
      conversation
        .read()
        .messages.slice(0, -2)
        .map(({text, typing}) => (typing ? '…' : text))
        .reverse(),
  };
}

const bodies = async <Body>(path: string) => (await service.calls(path)).map(({body}) => body as Body);

describe('a question', () => {
  beforeEach(() => service.enter('lead-10'));

  test.each(['fails', 'cut', 'torn', 'unfinished', 'dropped'])(
    'whose stream is "%s" gets an apology without any of the reply, and the next question is answered',
    async word => {
      const {ask, said} = await chat();
      await ask(word);
      await ask(`plan ${word}`);
      await ask(' A SIP? ');
      expect(said()).toEqual([
        word,
        FAILURE,
        `plan ${word}`,
        FAILURE,
        'A SIP?',
        expect.stringContaining('**₹1,000**'),
      ]);
    },
  );

  test('is passed on once, and the next one goes to the routing assistant again', async () => {
    const {ask, said} = await chat('Master Assistant', ROUTING_ASSISTANT_ID);
    await ask('My plan?');
    const {requiredSIP} = getState().whatIf;
    await ask('Gold?');
    expect(requiredSIP).toBeGreaterThan(0);
    expect(said()).toEqual([
      'My plan?',
      expect.stringMatching(`off track.* Rs.${requiredSIP}.$`),
      'Gold?',
      expect.stringMatching(/^Spread/),
    ]);
    expect(await bodies('/runs')).toEqual(
      [ROUTING_ASSISTANT_ID, SPECIALIST_ASSISTANT_ID_2, ROUTING_ASSISTANT_ID].map(id => ({
        assistant_id: id,
        stream: true,
      })),
    );
    expect(await bodies('/messages')).toHaveLength(3);
  });

  test.each([
    ['a plan that is met', 'rich plan', undefined, /^Your goals & plan are on track/, 0],
    ['planning that fails', 'plan', {status: 500}, FAILURE, 1],
    ['planning without figures', 'plan', {body: {data: {}}}, FAILURE, 1],
    ['figures that can’t be read', 'garbled', undefined, FAILURE, 1],
    ['an unknown tool', 'weather', undefined, /^No valid tool outputs/, 1],
  ])('meets %s', async (_, question, answer, reply, cancels) => {
    const {ask, said} = await chat();
    if (answer) await service.setAnswer({path: PLANNING, ...answer});
    await ask(question);
    expect(said()).toEqual([question, expect.stringMatching(reply)]);
    expect(await bodies('/cancel')).toHaveLength(cancels);
    expect(await bodies('/submit_tool_outputs')).toHaveLength(1 - cancels);
  });

  test('is refused if it comes during a reply, which is still completed', async () => {
    const {ask, said} = await chat();
    const first = ask('A slow SIP?');
    await until(async () => (await bodies('/runs')).length);
    await ask('Gold?');
    await first;
    await ask('Silver?');
    const answer = expect.stringMatching(/SIP|^Spread/);
    expect(said()).toEqual(['A slow SIP?', answer, 'Gold?', FAILURE, 'Silver?', answer]);
  });

  test.each([
    ['its answer', {delay: 300}, /^Spread/],
    ['the apology', {status: 500}, FAILURE],
  ])('waits if it comes before the thread, and then gets %s', async (_, thread, reply) => {
    await service.setAnswer({path: '/main/external/openai/v1/threads', ...thread});
    const conversation = createConversation([]);
    conversation.open();
    conversation.setInput('Gold?');
    await conversation.handleSend();
    const {messages, input} = conversation.read();
    expect([messages[0]?.text, input]).toEqual([expect.stringMatching(reply), '']);
  });

  test('sends nothing more if the chat is closed while the tool works', async () => {
    const {ask, leave} = await chat();
    await service.setAnswer({path: PLANNING, delay: 500});
    const asked = ask('plan');
    await until(() => getState().whatIf.isLoading);
    leave();
    await asked;
    expect([...(await bodies('/submit_tool_outputs')), ...(await bodies('/cancel'))]).toEqual([]);
  });
});

describe('the first message', () => {
  async function promptOf(label: string) {
    await chat(label);
    const threads = await bodies<{messages: [{content: [{text: string}]}]}>('/threads');
    const text = threads.at(-1)?.messages[0].content[0].text ?? '';
    const dataAfter = (title: string) =>
      JSON.parse(JSON.parse(text.split(`${title}\n`)[1]?.split('\n')[0] ?? ''));
    return {portfolio: () => dataAfter('Portfolio Data:'), plan: () => dataAfter('Financial Plan Data:')};
  }

  test('describes the investor to the master assistant, with the SIP that the plan needs now', async () => {
    await service.enter('lead-10');
    const {portfolio, plan} = await promptOf('Master Assistant');
    const {requiredSIP} = getState().whatIf;
    expect(requiredSIP).toBeGreaterThan(0);
    expect(plan()).toMatch(/Goal 1\) Name: Your retirement at \d+\. Date: \d{4}\. Amount: Rs\.\d/);
    expect(plan()).toMatch(new RegExp(`currently off track.* Rs.${requiredSIP}$`));
    expect(plan()).not.toMatch(/undefined|NaN/);
    expect(portfolio()).toMatchObject({
      name: {value: 'Priya Desai'},
      portfolioXirr: {value: expect.any(Number)},
      runningSIP: {value: expect.any(Number)},
      financialPlanRecommendedSIP: {value: String(requiredSIP)},
    });
    expect(Number(portfolio().totalWealth.value)).toBeGreaterThan(0);
  });

  test('uses the returns of the investor’s strategy, as the plan’s tab does', async () => {
    await service.enter('lead-10');
    const data = {projected_return_rate: 0.12};
    await service.setAnswer({path: '/main/advisory/v2/asset-allocations/ala_carte', body: {data}});
    await chat(ASSISTANT_LABELS.FINANCIAL_PLANNING);
    expect(await bodies(PLANNING)).toMatchObject([{kovantra_portfolio_return_rate: 0.12}]);
  });

  test('says nothing about a plan that couldn’t be computed', async () => {
    await service.enter('lead-10');
    await service.setAnswer({path: PLANNING, status: 500});
    const {portfolio, plan} = await promptOf(ASSISTANT_LABELS.MASTER_ASSISTANT);
    expect([plan(), portfolio().financialPlanRecommendedSIP.value]).toEqual([
      'goals are not available',
      'N/A',
    ]);
  });

  test('asks the planning service for somebody without a plan only if the planning assistant was chosen', async () => {
    await service.enter('lead-4');
    const {portfolio} = await promptOf(ASSISTANT_LABELS.AMA_QUESTIONS);
    expect(portfolio()).toMatchObject({totalWealth: {value: '0'}, portfolioXirr: {value: 'N/A'}});
    expect(await bodies(PLANNING)).toHaveLength(0);
    await promptOf(ASSISTANT_LABELS.FINANCIAL_PLANNING);
    expect(await bodies(PLANNING)).toHaveLength(1);
  });
});

describe('a run', () => {
  async function itemsOf(stream: AsyncIterable<StreamItem>) {
    const items = [];
    for await (const item of stream) items.push(item);
    return items;
  }
  async function threadWith(question: string) {
    service.logIn('lead-10');
    const thread = await createThread('Help.');
    await addMessageToThread(thread, question);
    return thread;
  }
  const refused = (stream: AsyncIterable<StreamItem>) =>
    expect(itemsOf(stream)).rejects.toThrow('SSE stream encountered an error.');

  test('needs one’s own thread, a valid token and the right tool call', async () => {
    const thread = await threadWith('plan');
    const [{runId, toolCalls}] = (await itemsOf(runThread(thread))) as [ToolCallRequest];
    await refused(runThread('thread-none'));
    await refused(submitToolOutput(thread, runId, [{tool_call_id: 'other', output: 'Fine.'}]));
    const outputs = [{tool_call_id: toolCalls[0]?.id ?? '', output: 'Fine.'}];
    await expect(submitToolOutput_2(thread, runId, outputs)).resolves.toBe(true);
    await refused(submitToolOutput(thread, runId, outputs));
    service.logIn('lead-1');
    await refused(runThread(thread));
    service.logIn('lead-10');
    await service.control('expire');
    await refused(runThread(thread));
  });

  test('returns the whole reply without streaming, or fails', async () => {
    await expect(runThread_1(await threadWith('Gold?'))).resolves.toMatch(/^Spread/);
    await expect(runThread_1(await threadWith('fails'))).rejects.toThrow('Could not start thread run.');
  });
});
