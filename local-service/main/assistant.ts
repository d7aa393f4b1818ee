import {type Context, Hono} from 'hono';
import {streamSSE} from 'hono/streaming';
import {newId} from '../household/ids';
import {perVisitor, type Visit} from '../visitor';

type Message = {role: string; content: string | {text?: string}[]};

const threads = perVisitor(() => new Map<string, {role: string; text: string}[]>());

const read = ({role, content}: Message) => ({
  role,
  text: typeof content === 'string' ? content : content.map(({text = ''}) => text).join(' '),
});

const messagesOf = (c: Context<Visit>) => threads(c.var.visitor).get(c.req.param('thread') ?? '') ?? [];

/** The one that hands questions on, and the one that knows about plans. */
const ROUTER = 'asst_000000000000000000000002';
const PLANNER = 'asst_000000000000000000000001';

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

const ADVICE =
  'Spread your money over several funds, invest every month, and stay invested for five years or more.';

/** What an assistant says to the last question; nothing where it needs the app's figures first. */
function replyOf(c: Context<Visit>, assistant?: string) {
  const question = messagesOf(c).findLast(({role}) => role === 'user')?.text ?? '';
  if (!/\bplan\b/i.test(question)) return ADVICE;
  return assistant === ROUTER ? PLANNER : undefined;
}

/** Says a text as the real assistants do: in pieces. */
const say = (c: Context<Visit>, text: string) =>
  streamSSE(c, async stream => {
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
    threads(c.var.visitor).set(id, messages.map(read));
    return c.json({id});
  })
  .get('/threads/:thread/messages', c =>
    c.json({
      data: messagesOf(c)
        .toReversed()
        .map(({role, text}) => ({role, content: [{type: 'text', text: {value: text}}]})),
    }),
  )
  .post('/threads/:thread/messages', async c => {
    const message = await c.req.json();
    messagesOf(c).push(read(message));
    return c.json({...message, id: newId()});
  })
  .post('/threads/:thread/runs', async c => {
    const {assistant_id, stream: isStreamed = false} = await c.req.json();
    const reply = replyOf(c, assistant_id);
    const required_action = {type: 'submit_tool_outputs', submit_tool_outputs: {tool_calls: [PLAN_CALL]}};
    const run = {id: `run-${newId()}`, ...(!reply && {required_action})};
    if (reply) messagesOf(c).push({role: 'assistant', text: reply});
    if (!isStreamed) return c.json({...run, status: 'completed'});
    if (reply) return say(c, reply);
    return streamSSE(c, stream =>
      stream.writeSSE({event: 'thread.run.requires_action', data: JSON.stringify(run)}),
    );
  })
  .post('/threads/:thread/runs/:run/submit_tool_outputs', async c => {
    const {tool_outputs = []} = await c.req.json();
    return say(c, tool_outputs.map((one: {output?: string} | null) => one?.output ?? '').join(' '));
  })
  .post('/threads/:thread/runs/:run/cancel', c => c.json({status: 'cancelled'}))
  .get('/threads/:thread/runs/:run', c => c.json({status: 'completed'}));
