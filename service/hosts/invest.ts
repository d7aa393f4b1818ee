import {type Context, Hono} from 'hono';
import {html} from 'hono/html';
import {householdFor, instant} from '../household/household';
import {memberOf} from '../household/model';
import type {Visit} from '../visitor';
import {page} from './page';

/** Every account of the visitor: the pages of a bank know nobody's token, only the browser. */
const households = (c: Context<Visit>) =>
  c.var.visitor.people.flatMap(({leads}) => leads).map(lead => householdFor(c.var.visitor, lead));

function finishPayments(c: Context<Visit>, isPaid: boolean) {
  for (const household of households(c))
    for (const instruction of household.instructions.filter(({payment}) => payment === 'initiated')) {
      instruction.payment = isPaid ? 'paid' : 'failed';
      household.version++;
    }
}

const payment = (c: Context<Visit>) =>
  c.html(page('Konkan Bank', 'Approve the payment to Kovantra.', '/invest/payment/outcome/'));

const mandate = (c: Context<Visit>) => {
  const {member = '', limit = '100000'} = c.req.query();
  const outcome = `/invest/pg/mandate_registration/outcome/${encodeURIComponent(member)}/${Number(limit)}/`;
  return c.html(
    page(
      'Konkan Bank',
      `Let Kovantra collect up to ₹${Number(limit).toLocaleString('en-IN')} for your investments.`,
      outcome,
    ),
  );
};

const agreement = (c: Context<Visit>) => {
  const outcome = `/invest/agreement/${encodeURIComponent(c.req.query('member') ?? '')}/`;
  return c.html(page('Advisory agreement', 'Kovantra advises you for a fee. Sign to agree.', outcome));
};

const webAddress = (text = '') => (/^https?:\/\//.test(text) ? text : '/');

/** A page of links, each back to where the investor came from. */
const linkPage = (title: string, links: [label: string, link: string][]) =>
  html`<!doctype html><html lang="en"><meta charset="utf-8" /><meta name="viewport" content="width=device-width" />
    <title>${title}</title><body style="font: 17px system-ui, sans-serif; padding: 48px 24px; text-align: center">
    <h1 style="font-size: 22px">${title}</h1>${links.map(
      ([label, link]) => html`<p><a href="${link}">${label}</a></p>`,
    )}</body></html>`;

/** The web pages through which payments and mandates pass. */
export const invest = new Hono<Visit>()
  .get('/payment/initiate_native_pg_v2', payment)
  .get('/payment/app_status', payment)
  .get('/payment/nse_app_status', payment)
  .get('/payment/upi_app_status', payment)
  .get('/payment/gateway', payment)
  .post('/payment/outcome/:type', c => {
    finishPayments(c, c.req.param('type') === 'success');
    return c.body(null, 204);
  })
  .get('/pg/mandate_registration/app_initiation', mandate)
  .get('/pg/mandate_registration/app_confirmation', mandate)
  .get('/pg/mandate_registration/mandate_confirmation_app', mandate)
  .get('/pg/mandate_registration/gateway', mandate)
  .post('/pg/mandate_registration/outcome/:member/:limit/:type', c => {
    const {member, limit, type} = c.req.param();
    const found = households(c)
      .map(household => memberOf(household, member))
      .find(Boolean);
    if (found && type === 'success') found.mandate = Number(limit);
    return c.body(null, 204);
  })
  .get('/agreement', agreement)
  .post('/agreement/:member/:type', c => {
    const {member, type} = c.req.param();
    const found = households(c)
      .map(household => memberOf(household, member))
      .find(Boolean);
    if (found && type === 'success') found.advisory_agreement_signed_at = instant(c);
    return c.body(null, 204);
  })
  .get('/subscription', c => {
    const {paid = '', cancelled = ''} = c.req.query();
    const pay = `/invest/subscription/paid?next=${encodeURIComponent(paid)}`;
    return c.html(
      linkPage('Advisory subscription', [
        ['Pay', pay],
        ['Cancel', webAddress(cancelled)],
      ]),
    );
  })
  .get('/subscription/paid', c => {
    for (const household of households(c))
      if (household.subscription.fee_mode === 'advisory') household.subscription.start_at ??= instant(c);
    return c.redirect(webAddress(c.req.query('next')));
  })
  .get('/account-aggregator', c => c.html(linkPage('Link your bank accounts', [])));
