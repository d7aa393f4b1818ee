import type {AddressInfo} from 'node:net';
import {serve} from '@hono/node-server';
import {Hono} from 'hono';
import {api} from './api';
import {observe} from './controls';
import {leadOf} from './session';
import {type Visit, visit} from './visitor';

/** The local service for tests without a browser: on a port of its own, with one visitor who needs no cookie. */
export async function startService() {
  const app = new Hono<Visit>()
    .use((c, next) => {
      c.req.raw.headers.set('Cookie', 'visitor=test');
      return next();
    })
    .use(visit)
    .use('/main/probe/*', observe)
    // Tells a test what reached the service, and for whom.
    .all('/main/probe/:path{.*}', c => c.json({lead: leadOf(c), headers: c.req.header()}))
    .route('/', api);

  // Tests stop everything for seconds while they load modules; a connection must outlast that.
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
