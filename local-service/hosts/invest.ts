import {type Context, Hono} from 'hono';
import {householdFor, instant, today} from '../household/household';
import {latestOf} from '../household/instalments';
import {memberOf} from '../household/model';
import {settle} from '../household/orders';
import type {Visit} from '../visitor';
import {choicePage, linkPage, startPage} from './page';

/** Every account of the visitor: the pages of a bank know nobody's token, only the browser. */
const households = (c: Context<Visit>) =>
  c.var.visitor.people.flatMap(({leads}) => leads).map(lead => householdFor(c.var.visitor, lead));

const memberNamed = (c: Context<Visit>, id: string) =>
  households(c)
    .map(household => memberOf(household, id))
    .find(Boolean);

const payment = (c: Context<Visit>) => {
  const id = encodeURIComponent(c.req.query('transaction_id') ?? '-');
  return c.html(
    choicePage('Konkan Bank', 'Approve the payment to Kovantra.', `/invest/payment/outcome/${id}/`),
  );
};

const mandatePage = (c: Context<Visit>, member = '-', limit = 100_000) =>
  c.html(
    choicePage(
      'Konkan Bank',
      `Let Kovantra collect up to ₹${limit.toLocaleString('en-IN')} for your investments.`,
      `/invest/pg/mandate_registration/outcome/${encodeURIComponent(member)}/${limit}/`,
    ),
  );

const mandate = (c: Context<Visit>) =>
  mandatePage(c, c.req.query('member'), Number(c.req.query('limit')) || undefined);

const webAddress = (text = '') => (/^https?:\/\//.test(text) ? text : '/');

/** The web pages through which payments and mandates pass. */
export const invest = new Hono<Visit>()
  .get('/payment/initiate_native_pg_v2', c => c.html(startPage()))
  .get('/payment/gateway', payment)
  .get('/payment/:status{app_status|nse_app_status|upi_app_status}', payment)
  /** Without its transaction every payment that was begun comes to an end. */
  .post('/payment/outcome/:transaction/:type', c => {
    const {transaction, type} = c.req.param();
    for (const household of households(c)) {
      const begun = household.instructions
        .filter(instruction => instruction.payment === 'initiated')
        .flatMap(instruction => latestOf(instruction, today(c)) ?? []);
      for (const {id} of begun)
        if (transaction === '-' || transaction === id)
          settle(household, id, type === 'success' ? 'paid' : 'failed', today(c));
    }
    return c.body(null, 204);
  })

  .get('/pg/mandate_registration/app_initiation', c => c.html(startPage()))
  .get('/pg/mandate_registration/:page{gateway|app_confirmation|mandate_confirmation_app}', mandate)
  /** Where a checkout in the app leads: orders are named after who pays. */
  .get('/checkout/:order', c => mandatePage(c, c.req.param('order').slice('order-'.length)))
  .post('/pg/mandate_registration/outcome/:member/:limit/:type', c => {
    const {member, limit, type} = c.req.param();
    const found = memberNamed(c, member);
    if (found && type === 'success') found.mandate = Number(limit);
    return c.body(null, 204);
  })

  .get('/agreement', c => {
    const outcome = `/invest/agreement/${encodeURIComponent(c.req.query('member') ?? '-')}/`;
    return c.html(
      choicePage('Advisory agreement', 'Kovantra advises you for a fee. Sign to agree.', outcome),
    );
  })
  .post('/agreement/:member/:type', c => {
    const found = memberNamed(c, c.req.param('member'));
    if (found && c.req.param('type') === 'success') found.advisory_agreement_signed_at = instant(c);
    return c.body(null, 204);
  })
  .get('/subscription', c => {
    const {lead = '', paid = '', cancelled = ''} = c.req.query();
    const pay = `/invest/subscription/paid?${new URLSearchParams({lead, next: paid})}`;
    return c.html(
      linkPage('Advisory subscription', 'Pay for advice that is yours alone.', [
        ['Pay', pay],
        ['Cancel', webAddress(cancelled)],
      ]),
    );
  })
  .get('/subscription/paid', c => {
    const {lead, next} = c.req.query();
    const subscriber = households(c).find(household => household.lead === lead);
    if (subscriber) subscriber.subscription.start_at ??= instant(c);
    return c.redirect(webAddress(next));
  })
  .get('/redirect', c => c.html(linkPage('Your details', 'Some details are changed on the web.', [])))
  .get('/account-aggregator', c =>
    c.html(linkPage('Link your bank accounts', 'Nothing can be linked from here.', [])),
  );
