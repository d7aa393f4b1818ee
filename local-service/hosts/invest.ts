import {type Context, Hono} from 'hono';
import {householdFor, instant, today} from '../household/household';
import {findInstalment, latestOf} from '../household/instalments';
import {grantMandate} from '../household/mandates';
import {memberOf} from '../household/model';
import {settle} from '../household/orders';
import {linkSavingsAccount} from '../household/savingsAccounts';
import {paySubscription} from '../household/subscription';
import type {Visit} from '../visitor';
import {changePage, choicePage, linkPage, startPage, verdictPage} from './page';

/** All accounts of this visitor. A bank's page sends no token, so the account has to be found by the payment or member. */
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

/** Ends a payment that was begun, and returns whether there was one. For the transaction "-" it ends all that were begun. */
function endPayment(c: Context<Visit>, transaction: string, type: string) {
  let isFound = false;
  for (const household of households(c)) {
    const begun = household.instructions
      .filter(instruction => instruction.payment === 'initiated')
      .flatMap(instruction => latestOf(instruction, today(c)) ?? [])
      .filter(({id}) => transaction === '-' || transaction === id);
    for (const {id} of begun) settle(household, id, type === 'success' ? 'paid' : 'failed', today(c));
    isFound ||= begun.length > 0;
  }
  return isFound;
}

/** The address that the app opens after a checkout says nothing about success, so the page looks up whether the order is paid. */
function afterCheckout(c: Context<Visit>) {
  const isPaid = households(c).some(
    household =>
      findInstalment(household, c.req.query('p_id') ?? '', today(c))?.instruction.payment === 'paid',
  );
  return c.html(verdictPage(isPaid ? 'success' : 'failure'));
}

/** The member whose mandate registration has this id; for "-" the first one who has begun a registration. */
const registering = (c: Context<Visit>, id = '-') =>
  households(c)
    .flatMap(household => household.members.map(member => ({household, member})))
    .find(({member: {mandateAttempt}}) => mandateAttempt && (id === '-' || id === mandateAttempt.id));

function mandate(c: Context<Visit>) {
  const attempt = registering(c, c.req.query('registration'))?.member.mandateAttempt;
  if (!attempt) return c.notFound();
  const isExchange = attempt.way === 'exchange';
  return c.html(
    choicePage(
      isExchange ? 'The exchange' : 'Konkan Bank',
      `Let Kovantra collect up to ₹${attempt.limit.toLocaleString('en-IN')} for your investments.`,
      `/invest/pg/mandate_registration/outcome/${attempt.id}/`,
      !isExchange,
    ),
  );
}

function endRegistration(c: Context<Visit>, id: string, type: string) {
  const {household, member} = registering(c, id) ?? {};
  if (!household || !member?.mandateAttempt) return false;
  if (type === 'success') grantMandate(household, member, member.mandateAttempt.limit, today(c));
  else member.mandateAttempt.hasFailed = true;
  return true;
}

const webAddress = (text = '') => (/^https?:\/\//.test(text) ? text : '/');

/** The web pages that the app opens for payments, mandates and agreements. */
export const invest = new Hono<Visit>()
  .get('/payment/initiate_native_pg_v2', c => c.html(startPage()))
  .get('/payment/gateway', payment)
  .get('/payment/:status{app_status|nse_app_status|upi_app_status}', c =>
    c.req.query('provider') === 'RP' ? afterCheckout(c) : payment(c),
  )
  .post('/payment/outcome/:transaction/:type', c =>
    c.body(null, endPayment(c, c.req.param('transaction'), c.req.param('type')) ? 204 : 404),
  )

  .get('/pg/mandate_registration/app_initiation', c => c.html(startPage()))
  .get('/pg/mandate_registration/:page{gateway|app_confirmation|mandate_confirmation_app}', mandate)
  .post('/pg/mandate_registration/outcome/:id/:type', c =>
    c.body(null, endRegistration(c, c.req.param('id'), c.req.param('type')) ? 204 : 404),
  )

  /** The checkout reports here how it ended. An order is named "autopay-…" for a mandate, and otherwise for a payment. */
  .post('/checkout/:order/:type', c => {
    const [, kind, id = ''] = /^(\w+)-(.+)$/.exec(c.req.param('order')) ?? [];
    const end = kind === 'autopay' ? endRegistration : endPayment;
    return c.body(null, end(c, id, c.req.param('type')) ? 204 : 404);
  })

  .get('/agreement', c => {
    const outcome = `/invest/agreement/${encodeURIComponent(c.req.query('member') ?? '-')}/`;
    return c.html(
      choicePage('Advisory agreement', 'Kovantra advises you for a fee. Sign to agree.', outcome, false),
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
    if (subscriber) paySubscription(subscriber, instant(c));
    return c.redirect(webAddress(next));
  })
  .get('/redirect', c => c.html(changePage()))
  .get('/account-aggregator', c => {
    const outcome = `/invest/account-aggregator/${encodeURIComponent(c.req.query('member') ?? '-')}/`;
    return c.html(choicePage('Link your bank accounts', 'Let Kovantra see your balances.', outcome));
  })
  .post('/account-aggregator/:member/:type', c => {
    const {member, type} = c.req.param();
    const household = households(c).find(one => memberOf(one, member));
    if (!household) return c.body(null, 404);
    if (type === 'success') linkSavingsAccount(household, member, today(c));
    return c.body(null, 204);
  });
