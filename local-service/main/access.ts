import {type Context, Hono} from 'hono';
import {createMiddleware} from 'hono/factory';
import {matchedRoutes} from 'hono/route';
import {answerPapers} from '../household/changes';
import {householdOf, instant} from '../household/household';
import {type Household, memberOf} from '../household/model';
import {Refused} from '../household/refused';
import {answerUpiRequests} from '../household/upiRequests';
import {leadOf} from '../session';
import type {Visit} from '../visitor';

/** Paths that begin like this are answered without a token. */
const PUBLIC = [
  '/main/auth/v2/user/check',
  '/main/auth/v1/user/session',
  '/main/auth/v1/otp/',
  '/main/auth/v1/user/password',
  '/main/advisory/public/',
  '/main/public_data/',
  '/main/instruments/',
];

/** A relationship manager calls these with their own token, and names a customer who isn't in their household. */
const FOR_OTHERS = ['/main/user-accounts/webhook/', '/main/external/hyperverge/link-generation'];

/** Fields that hold the app's own notes. They are stored as sent, and no ids are checked in them. */
const UNREAD = ['user_data', 'financial_data'];

const isMember = (household: Household, id: unknown) => !!memberOf(household, id);
const isLead = ({lead}: Household, id: unknown) => id === lead;

/** Fields that hold a person's id, each with the check that the id belongs to the caller's household. */
const NAMES: Record<string, (household: Household, id: unknown) => boolean> = {
  investor_id: isMember,
  investor_uuid: isMember,
  lead_id: isLead,
  // A tracking profile's customer id is the lead's id and the member's, joined by a dash.
  customer_id: (household, id) =>
    isLead(household, id) || household.members.some(member => id === `${household.lead}-${member.id}`),
};

/** Refuses ids of people outside the household. Empty fields pass: a call that needs an investor checks that with `callerOf`. */
function refuseStrangers(household: Household, fields: unknown) {
  if (typeof fields !== 'object' || !fields) return;
  for (const [name, value] of Object.entries(fields)) {
    if (Object.hasOwn(NAMES, name) && value && !NAMES[name]?.(household, value))
      throw new Refused(`No such ${name.split('_')[0]}`);
    if (!UNREAD.includes(name)) refuseStrangers(household, value);
  }
}

const startsWith = (c: Context<Visit>, paths: string[]) => paths.some(path => c.req.path.startsWith(path));

const guard = createMiddleware<Visit>(async (c, next) => {
  const isKnown = matchedRoutes(c).some(({method, path}) => method !== 'ALL' && path !== '/*');
  if (!isKnown || startsWith(c, PUBLIC)) return next();
  leadOf(c);
  if (startsWith(c, FOR_OTHERS)) return next();
  const body = await c.req.json().catch(() => undefined);
  const household = householdOf(c);
  answerPapers(household, instant(c));
  answerUpiRequests(household, instant(c));
  const {investor_uuid, ...query} = c.req.query();
  // A financial plan belongs to the whole household, so it sends the lead's id as `investor_uuid` to get its strategy.
  const isForAll = c.req.path.includes('/asset-allocations/') && isLead(household, investor_uuid);
  refuseStrangers(household, [query, !isForAll && {investor_uuid}, body]);
  return next();
});

const guardPath = createMiddleware<Visit>((c, next) => {
  refuseStrangers(householdOf(c), c.req.param());
  return next();
});

/** Every call but the public ones needs a token, and may name nobody outside the household that the token is for. */
export const access = new Hono<Visit>()
  .use('/:base{main|middleware|legacy}/*', guard)
  .use('/main/oms/:version/investors/:investor_id/:more/*', guardPath)
  .use('/main/oms/:version/exports/investors/:investor_id/*', guardPath)
  .use('/main/notifications/:version/leads/:lead_id/*', guardPath)
  .use('/main/notifications/:version/lead/:lead_id', guardPath)
  .use('/main/external/hyperverge/token/:investor_id', guardPath)
  .put('/main/advisory/:version/users/:lead_id', guardPath)
  .put('/legacy/api/users/:lead_id', guardPath);
