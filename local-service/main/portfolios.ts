/*
 * Answers the portfolio calls of the app: the graph of a household's wealth, figures from its
 * past, and changes to what it holds. Each handler finds the household of the request, hands it to
 * a function of the household modules, with the body and today's date where needed, and wraps the
 * result as JSON. Refusals are thrown as Refused and not caught here, so a throw skips the success
 * answer below it.
 */
import {type Context, Hono} from 'hono';
import {outsideExitLoads} from '../household/audit';
import {graph} from '../household/graph';
import {householdOf, instant, today} from '../household/household';
import {removeLoan, saveLoan} from '../household/loans';
import {
  DELETES,
  removeAsset,
  removeHoldings,
  saveDeposit,
  saveProperty,
  saveScheme,
  tag,
} from '../household/outside';
import {dailyValues, journey, yearly} from '../household/past';
import {firstMember, registeredContacts} from '../household/profile';
import {Refused} from '../household/refused';
import {forget} from '../household/statements';
import {checkTransfer} from '../household/transfers';
import type {Visit} from '../visitor';
import {selected} from './selection';

/**
 * The keys also form the route pattern below, so a new kind of asset needs only an entry here
 * whose function takes the household, body, date and id.
 */
const ENTRIES = {
  'fixed-deposit': saveDeposit,
  'government-scheme': saveScheme,
  'real-estate': saveProperty,
};
const SAVED = {message: 'Saved'};
const REMOVED = {message: 'Removed', status: 200};

/** The id of the record to change. A PATCH must have one, and a POST, which creates a record, must not. */
function recordOf(c: Context<Visit>) {
  const id = c.req.param('id');
  // Both sides are booleans: a PATCH without an id gives true === true and a POST with one gives
  // false === false, and both are refused.
  if (!id === (c.req.method === 'PATCH')) throw new Refused('No such record');
  return id;
}

export const portfolios = new Hono<Visit>()
  .post('/users/graph', async c => {
    const {query, queryType} = await c.req.json();
    // The full answer is built first and then cut down to the fields in the query.
    return c.json({data: selected({user: graph(householdOf(c), queryType, today(c))}, query)});
  })
  .post('/v2/dpv', async c => c.json({data: dailyValues(householdOf(c), await c.req.json(), today(c))}))
  .post('/v1/investment_journey', c => {
    const {from_date, to_date} = c.req.query();
    return c.json({data: journey(householdOf(c), from_date, to_date, today(c)), method: 'journey.post'});
  })
  .get('/v1/fy_breakup', c => c.json({data: yearly(householdOf(c), today(c))}))
  .post('/v1/transfer-request', async c => {
    checkTransfer(householdOf(c), (await c.req.json()).transfer_request ?? {}, today(c));
    return c.json({transfer_request: {inserted_at: instant(c)}});
  })
  .put('/v2/holdings/tags', async c => {
    const {data} = await c.req.json();
    tag(householdOf(c), data?.items ?? [], today(c));
    return c.json({message: 'Moved'});
  })
  .post('/v1/investment/communication-details', async c => {
    const household = householdOf(c);
    const {email, mobile} = registeredContacts(household, firstMember(household)).registered;
    const {data} = await c.req.json();
    const contact = {email, mobile_number: mobile};
    // The registered contact is spread last, so it replaces an e-mail or mobile number that the
    // item brought along.
    return c.json({data: {items: (data?.items ?? []).map((item: object) => ({...item, ...contact}))}});
  })

  .get('/v1/portfolio/analysis', c =>
    c.json({data: {portfolio: {investments: outsideExitLoads(householdOf(c), today(c))}}}),
  )

  // Assets that investors enter themselves
  .on(['POST', 'PATCH'], `/v1/:kind{${Object.keys(ENTRIES).join('|')}}/:id?`, async c => {
    const [kind, id] = [c.req.param('kind'), recordOf(c)];
    // The cast holds because the route matches no kind outside ENTRIES; id is undefined for a
    // POST, which tells the function to create a record.
    ENTRIES[kind as keyof typeof ENTRIES](householdOf(c), await c.req.json(), today(c), id);
    return c.json(SAVED, id ? 200 : 201);
  })
  .on(['POST', 'PATCH'], '/v1/liability/:id?', async c => {
    const id = recordOf(c);
    const loan = saveLoan(householdOf(c), await c.req.json(), today(c), id);
    return c.json({api_version: '1.0', data: loan, id: loan.id}, id ? 200 : 201);
  })
  .delete('/v1/holdings', async c => {
    const {data} = await c.req.json();
    removeHoldings(householdOf(c), data?.items ?? []);
    return c.json(REMOVED);
  })
  .delete('/v1/liability/:id', c => {
    removeLoan(householdOf(c), c.req.param('id'));
    return c.json(REMOVED);
  })
  .on(
    'DELETE',
    Object.keys(DELETES).map(kind => `/v1/:kind{${kind}}/:id`),
    c => {
      removeAsset(householdOf(c), c.req.param('kind') ?? '', c.req.param('id'));
      return c.json(REMOVED);
    },
  )

  // Holdings from statements and brokers
  .delete('/v1/investment', c => {
    const {member_id = '', type} = c.req.query();
    // A type other than 'nsdl', or none, means 'cams'.
    forget(householdOf(c), member_id, type === 'nsdl' ? 'nsdl' : 'cams');
    return c.json({cleared_counts: {investments: 1, orders: 1}, status: 200});
  })
  .delete('/v1/stock/profile', c => {
    const household = householdOf(c);
    const {customer_id, investor_id = ''} = c.req.query();
    forget(household, investor_id, 'broker');
    // Profiles are matched by both ids joined: customer 'c1' and investor 'm2' match 'c1-m2'.
    // Profiles of other products stay.
    household.profiles = household.profiles.filter(
      one => !(one.product === 'indian_stocks' && one.customer_id === `${customer_id}-${investor_id}`),
    );
    return c.json(REMOVED);
  });
