/*
 * Plays a chat assistant with fixed replies, over threads kept in memory for the visitor. A client
 * opens a thread, adds messages and starts a run; the run reads the latest user message and
 * streams either general advice or a request to call a tool. In the second case the client posts
 * the tool's output, and that text is streamed back as the answer. Runs themselves are not stored,
 * so their status and cancel routes give constant answers.
 */
import {type Context, Hono} from 'hono';
import {streamSSE} from 'hono/streaming';
import {newId} from '../household/ids';
import {perVisitor, type Visit} from '../visitor';

type Message = {role: string; text: string};

const threads = perVisitor(() => new Map<string, Message[]>());

/**
 * An unknown thread reads as an empty list, so a run on it finds no question and gets the general
 * advice.
 */
const messagesOf = (c: Context<Visit>) => threads(c.var.visitor).get(c.req.param('thread') ?? '') ?? [];

const PLAN_CALL = {
  id: 'call-plan',
  type: 'function',
  function: {
    name: 'get_financial_plan',
    arguments: JSON.stringify({
      current_wealth: [
        {amount: 1_000_000, growth_rate: 8, instrument_type: 'MUTUAL_FUNDS', lockin_date: null},
      ],
      goals: [{goal_name: 'Retirement', amount: 20_000_000, date: 2045}],
      current_monthly_savings: [{amount: 20_000, growth_rate: 10, lockin_date: null}],
    }),
  },
};

/** Says a text as the real assistants do: in pieces. */
const say = (c: Context<Visit>, text: string) =>
  streamSSE(c, async stream => {
    // The `s` flag lets a piece span line breaks, which would otherwise be dropped. A text of 60
    // characters goes out as 24, 24 and 12; an empty one matches nothing, so just the completed
    // event follows.
    for (const value of text.match(/.{1,24}/gs) ?? [])
      await stream.writeSSE({
        event: 'thread.message.delta',
        data: JSON.stringify({delta: {content: [{text: {value}}]}}),
      });
    await stream.writeSSE({event: 'thread.run.completed', data: '{}'});
  });

/** Scripted replies in place of the hosted assistants: a question about a plan asks the app for its figures. */
export const assistant = new Hono<Visit>()
  .post('/threads', async c => {
    const {messages = []} = await c.req.json();
    const id = `thread-${newId()}`;
    const first = messages.map(({role, content}: {role: string; content: string}) => ({role, text: content}));
    threads(c.var.visitor).set(id, first);
    return c.json({id});
  })
  .get('/threads/:thread/messages', c =>
    c.json({
      data: messagesOf(c)
        .toReversed()
        .map(({role, text}) => ({role, content: [{text: {value: text}}]})),
    }),
  )
  .post('/threads/:thread/messages', async c => {
    const {role = 'user', content = ''} = await c.req.json();
    messagesOf(c).push({role, text: content});
    return c.json({id: newId(), role});
  })
  .post('/threads/:thread/runs', c => {
    const question = messagesOf(c).findLast(({role}) => role === 'user')?.text ?? '';
    // The word boundaries matter: "my plan?" asks for the tool, while "planning" and "plans" get
    // the general advice.
    if (!/\bplan\b/i.test(question))
      return say(
        c,
        'Spread your money over several funds, invest every month, and stay invested for five years or more.',
      );
    // This stream ends without a completed event, since the answer comes from the
    // `submit_tool_outputs` route.
    return streamSSE(c, stream =>
      stream.writeSSE({
        event: 'thread.run.requires_action',
        data: JSON.stringify({
          id: `run-${newId()}`,
          required_action: {type: 'submit_tool_outputs', submit_tool_outputs: {tool_calls: [PLAN_CALL]}},
        }),
      }),
    );
  })
  .post('/threads/:thread/runs/:run/submit_tool_outputs', async c => {
    const {tool_outputs = []} = await c.req.json();
    // A null entry or one without output counts as empty text, so the join doesn't fail.
    return say(c, tool_outputs.map((one: {output?: string} | null) => one?.output ?? '').join(' '));
  })
  .post('/threads/:thread/runs/:run/cancel', c => c.json({status: 'cancelled'}))
  .get('/threads/:thread/runs/:run', c => c.json({status: 'completed'}));
