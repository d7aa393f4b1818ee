import {type Context, Hono} from 'hono';
import {streamSSE} from 'hono/streaming';
import {newId} from '../household/ids';
import {Refused} from '../household/refused';
import {leadOf} from '../session';
import {perVisitor, type Visit} from '../visitor';

type Message = {role?: string; content?: string | {text?: string}[]};
type ToolCall = {id: string; type: 'function'; function: {name: string; arguments: string}};
type Run = {
  id: string;
  status: 'in_progress' | 'completed' | 'requires_action' | 'failed' | 'cancelled';
  calls: ToolCall[];
};
type Thread = {lead: string; messages: {role: string; text: string}[]; runs: Run[]};

const threads = perVisitor(() => new Map<string, Thread>());

function read({role = '', content = ''}: Message) {
  const text = typeof content === 'string' ? content : content.map(part => part.text ?? '').join(' ');
  if (!text || !['user', 'assistant'].includes(role)) throw new Refused('A message needs a role and a text');
  return {role, text};
}

function threadOf(c: Context<Visit>) {
  const thread = threads(c.var.visitor).get(c.req.param('thread') ?? '');
  if (thread?.lead !== leadOf(c)) throw new Refused('No such thread');
  return thread;
}

function runOf(c: Context<Visit>) {
  const run = threadOf(c).runs.find(({id}) => id === c.req.param('run'));
  if (!run) throw new Refused('No such run');
  return run;
}

function waitingRunOf(c: Context<Visit>) {
  const run = runOf(c);
  if (run.status !== 'requires_action') throw new Refused('This run has ended');
  return run;
}

const recordOf = ({id, status, calls}: Run) => ({
  id,
  status,
  required_action:
    status === 'requires_action'
      ? {type: 'submit_tool_outputs', submit_tool_outputs: {tool_calls: calls}}
      : null,
});

/** The assistant that passes questions on to others, and the one that answers questions about plans. */
const ROUTER = 'asst_000000000000000000000002';
const PLANNER = 'asst_000000000000000000000003';

const toolCall = (name: string, values: object): ToolCall => ({
  id: `call-${newId()}`,
  type: 'function',
  function: {name, arguments: JSON.stringify(values)},
});

const PLAN_TOOL = 'get_financial_plan';
const planCall = (wealth: number) =>
  toolCall(PLAN_TOOL, {
    current_wealth: [{amount: wealth, growth_rate: 8, instrument_type: 'MUTUAL_FUNDS', lockin_date: null}],
    goals: [{goal_name: 'Retirement', amount: 50_000_000, date: new Date().getFullYear() + 18}],
    current_monthly_savings: [{amount: 20_000, growth_rate: 10, lockin_date: null}],
  });

const ADVICE =
  'Spread your money over several funds, invest every month, and stay invested for five years or more.';

const withLinks = (origin: string) =>
  [
    'A **SIP** invests the same amount every month, from **₹1,000** on.',
    '',
    '1. Choose a plan that fits your goal.',
    '2. Pick an amount and a day.',
    'See [My notifications](kovantra://go/notifications) for what is due.',
    `[Read more on our site](${origin}/site/pages/help)`,
  ].join('\n');

const lastQuestion = ({messages}: Thread) => messages.findLast(({role}) => role === 'user')?.text ?? '';
const says = (question: string, word: string) => new RegExp(`\\b${word}\\b`, 'i').test(question);

/** What an assistant says to the last question, or what it must ask the app first. */
function replyOf(c: Context<Visit>, assistant: string) {
  const question = lastQuestion(threadOf(c));
  if (says(question, 'plan'))
    return assistant === ROUTER ? PLANNER : [planCall(says(question, 'rich') ? 50_000_000 : 1_000_000)];
  if (says(question, 'garbled'))
    return [{...planCall(0), function: {name: PLAN_TOOL, arguments: '{"goals":'}}];
  if (says(question, 'weather')) return [toolCall('get_weather', {})];
  return says(question, 'sip') ? withLinks(new URL(c.req.url).origin) : ADVICE;
}

const event = (name: string, data: object) =>
  Buffer.from(`event: ${name}\ndata: ${JSON.stringify(data)}\n\n`);
const delta = (value: string) => event('thread.message.delta', {delta: {content: [{text: {value}}]}});

/** The position right after the first of the three bytes of "₹", to split the text within that character; 0 without one. */
const withinRupee = (bytes: Buffer) => bytes.indexOf('₹') + 1;

/** What a stream sends last when it breaks off, by the word in the question that causes it. */
const BREAKS = {
  fails: event('thread.run.failed', {status: 'failed'}),
  cut: delta('More').subarray(0, 40),
  torn: delta('₹').subarray(0, withinRupee(delta('₹'))),
  unfinished: Buffer.alloc(0),
  dropped: Buffer.alloc(0),
};

/** Streams a text in pieces as the real assistants do; the pieces are split anywhere, even within a character. */
function say(c: Context<Visit>, run: Run, text: string, isStreamed: boolean) {
  const thread = threadOf(c);
  const question = lastQuestion(thread);
  const [fault, lastBytes] = Object.entries(BREAKS).find(([word]) => says(question, word)) ?? [];
  const end = () => {
    run.status = fault ? 'failed' : 'completed';
    if (!fault) thread.messages.push({role: 'assistant', text});
  };
  if (!isStreamed) {
    end();
    return c.json(recordOf(run));
  }
  run.status = 'in_progress';
  return streamSSE(c, async stream => {
    const pieces = (text.match(/.{1,24}/gsu) ?? []).map(delta);
    for (const piece of fault ? pieces.slice(0, 2) : pieces) {
      await stream.write(piece.subarray(0, withinRupee(piece) || 30));
      await stream.sleep(says(question, 'slow') ? 600 : 20);
      await stream.write(piece.subarray(withinRupee(piece) || 30));
    }
    if (says(question, 'endless')) await new Promise<void>(resolve => stream.onAbort(resolve));
    end();
    if (fault === 'dropped') c.env.outgoing.destroy();
    else await stream.write(lastBytes ?? event('thread.run.completed', recordOf(run)));
  });
}

/** Scripted replies in place of the hosted assistants: a question about a plan asks the app for its figures. */
export const assistant = new Hono<Visit>()
  .post('/threads', async c => {
    const {messages = []} = await c.req.json();
    const id = `thread-${newId()}`;
    threads(c.var.visitor).set(id, {lead: leadOf(c), messages: messages.map(read), runs: []});
    return c.json({id});
  })
  .get('/threads/:thread/messages', c =>
    c.json({
      data: threadOf(c)
        .messages.toReversed()
        .map(({role, text}) => ({role, content: [{type: 'text', text: {value: text}}]})),
    }),
  )
  .post('/threads/:thread/messages', async c => {
    const message = await c.req.json();
    const {messages, runs} = threadOf(c);
    if (runs.some(({status}) => status === 'in_progress' || status === 'requires_action'))
      return c.json({error: {message: 'Can’t add messages to a thread while a run is active.'}}, 400);
    messages.push(read(message));
    return c.json({...message, id: newId()});
  })
  .post('/threads/:thread/runs', async c => {
    const {assistant_id, stream: isStreamed = false} = await c.req.json();
    if (!/^asst_[a-z\d]{24}$/i.test(assistant_id)) throw new Refused('No such assistant');
    const reply = replyOf(c, assistant_id);
    const run: Run = {id: `run-${newId()}`, status: 'requires_action', calls: []};
    threadOf(c).runs.push(run);
    if (typeof reply === 'string') return say(c, run, reply, isStreamed);
    run.calls = reply;
    if (!isStreamed) return c.json(recordOf(run));
    return streamSSE(c, async stream => {
      await stream.write(event('thread.run.requires_action', recordOf(run)));
    });
  })
  .post('/threads/:thread/runs/:run/submit_tool_outputs', async c => {
    const {tool_outputs = [], stream: isStreamed = false} = await c.req.json();
    const outputs: {tool_call_id: string; output: string}[] = tool_outputs.filter(Boolean);
    const run = waitingRunOf(c);
    const isAsked = ({tool_call_id}: (typeof outputs)[number]) =>
      run.calls.some(({id}) => id === tool_call_id);
    if (!outputs.length || !outputs.every(isAsked)) throw new Refused('No such tool call');
    return say(c, run, outputs.map(({output}) => output).join(' '), isStreamed);
  })
  .post('/threads/:thread/runs/:run/cancel', c => {
    const run = waitingRunOf(c);
    run.status = 'cancelled';
    return c.json(recordOf(run));
  })
  .get('/threads/:thread/runs/:run', c => c.json(recordOf(runOf(c))));
