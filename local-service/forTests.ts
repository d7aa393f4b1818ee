import type {AddressInfo} from 'node:net';
import {serve} from '@hono/node-server';
import {Hono} from 'hono';
import {api} from './api';
import {observe} from './controls';
import {leadOf} from './session';
import {type Visit, visit} from './visitor';

/** Runs the local service for tests without a browser, on a free port and with a single visitor, so that no cookie is needed. */
export async function startService() {
  const app = new Hono<Visit>()
    .use((c, next) => {
      c.req.raw.headers.set('Cookie', 'visitor=test');
      return next();
    })
    .use(visit)
    .use('/main/probe/*', observe)
    // Answers with the caller's account and headers, so that a test can check what was sent.
    .all('/main/probe/:path{.*}', c => c.json({lead: leadOf(c), headers: c.req.header()}))
    .route('/', api);

  // While tests load modules they don't respond for seconds; the connection must stay open that long.
  const server = serve({
    fetch: app.fetch,
    port: 0,
    hostname: '127.0.0.1',
    serverOptions: {keepAliveTimeout: 60_000},
  });
  await new Promise(resolve => server.once('listening', resolve));
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const control = (call: string, body: object = {}) =>
    fetch(`${address}/service/${call}`, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify(body),
    });
  const calls = async (path: string) => {
    const all: {path: string; method: string; body?: unknown}[] = await (
      await fetch(`${address}/service/calls`)
    ).json();
    return all.filter(call => call.path.endsWith(path));
  };
  return {address, control, calls, stop: () => server.close()};
}
