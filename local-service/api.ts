import {Hono} from 'hono';
import {createMiddleware} from 'hono/factory';
import {HTTPException} from 'hono/http-exception';
import {controls, observe} from './controls';
import {broker} from './hosts/broker';
import {cdn} from './hosts/cdn';
import {demo} from './hosts/demo';
import {invest} from './hosts/invest';
import {legacy} from './hosts/legacy';
import {middleware} from './hosts/middleware';
import {site} from './hosts/site';
import {Refused} from './household/refused';
import {access} from './main/access';
import {advisory} from './main/advisory';
import {app} from './main/app';
import {auth} from './main/auth';
import {automation} from './main/automation';
import {configurations} from './main/configurations';
import {contracts} from './main/contracts';
import {documents} from './main/documents';
import {external} from './main/external';
import {instruments} from './main/instruments';
import {notifications} from './main/notifications';
import {oms} from './main/oms';
import {portfolios} from './main/portfolios';
import {publicData} from './main/publicData';
import {userAccounts} from './main/userAccounts';
import {userAccountsWebhook} from './main/userAccountsWebhook';
import type {Visit} from './visitor';

const main = new Hono<Visit>()
  .route('/automation/webhook', automation)
  .route('/app', app)
  .route('/public_data', publicData)
  .route('/external', external)
  .route('/configurations', configurations)
  .route('/notifications', notifications)
  .route('/oms', oms)
  .route('/advisory', advisory)
  .route('/documents', documents)
  .route('/contracts', contracts)
  .route('/auth', auth)
  .route('/instruments', instruments)
  .route('/portfolios', portfolios)
  .route('/user-accounts/webhook', userAccountsWebhook)
  .route('/user-accounts', userAccounts);

/** Answers contain the paths of pictures on this service. Phones need full addresses, so the origin is added. */
const wholeAddresses = createMiddleware<Visit>(async (c, next) => {
  await next();
  if (!c.res.headers.get('Content-Type')?.includes('json')) return;
  const text = await c.res.text();
  c.res = new Response(text.replaceAll('"/cdn/', `"${new URL(c.req.url).origin}/cdn/`), c.res);
});

/** Each host that the app talks to has its own base path here, because the app's client tells hosts apart by their address. */
export const api = new Hono<Visit>()
  .route('/service', controls)
  .use('/:base{main|middleware|invest|site|broker|legacy|nudge|short|demo|cdn}/*', observe)
  .route('/', access)
  .use('/main/*', wholeAddresses)
  .route('/main', main)
  .route('/middleware', middleware)
  .route('/invest', invest)
  .route('/broker', broker)
  .route('/legacy', legacy)
  .route('/site', site)
  .route('/demo', demo)
  .route('/cdn', cdn);

// Unknown calls get 501: the app's own page would look like an answer, and the app takes 404 as "no such user".
api.all('/:base{main|middleware|invest|site|broker|legacy|nudge|short|demo|cdn|service}/*', c => {
  console.warn(`not answered: ${c.req.method} ${c.req.path}`);
  return c.json({errors: [{message: 'The local service has no answer for this call.'}]}, 501);
});

/**
 * A refused order is answered with its reason. Any other error counts as a bad request, and is logged in case
 * it is a bug here.
 */
api.onError((error, c) => {
  if (error instanceof HTTPException) return error.getResponse();
  if (error instanceof Refused) {
    const {message} = error;
    return c.json({errors: [{code: '422', message, description: message}]}, 422);
  }
  console.warn(`not understood: ${c.req.method} ${c.req.path}`, error);
  return c.json({errors: [{message: 'The request could not be understood.'}]}, 400);
});
