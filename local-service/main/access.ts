import {type Context, Hono} from 'hono';
import {createMiddleware} from 'hono/factory';
import {matchedRoutes} from 'hono/route';
import {answerPapers} from '../household/changes';
import {householdOf, instant} from '../household/household';
import {type Household, memberOf} from '../household/model';
import {Refused} from '../household/refused';
import {leadOf} from '../session';
import type {Visit} from '../visitor';

/** What is answered without a token, by the beginning of its path. */
const PUBLIC = [
  '/main/auth/v2/user/check',
  '/main/auth/v1/user/session',
  '/main/auth/v1/otp/',
  '/main/auth/v1/user/password',
  '/main/advisory/public/',
  '/main/public_data/',
  '/main/instruments/',
];

/** Here a relationship manager, with a token of their own, names a customer. */
const FOR_OTHERS = ['/main/user-accounts/webhook/', '/main/external/hyperverge/link-generation'];

/** The app's own notes, which are kept as they come. */
const UNREAD = ['user_data', 'financial_data'];

const isMember = (household: Household, id: unknown) => !!memberOf(household, id);
const isLead = ({lead}: Household, id: unknown) => id === lead;

/** The fields that name somebody, and whom they may name. */
const NAMES: Record<string, (household: Household, id: unknown) => boolean> = {
  investor_id: isMember,
  investor_uuid: isMember,
  lead_id: isLead,
  // Tracking profiles join the lead's id and the member's.
  customer_id: (household, id) =>
    isLead(household, id) || household.members.some(member => id === `${household.lead}-${member.id}`),
};

/** An empty field names nobody; a call that needs an investor refuses that by `callerOf`. */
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
  const {investor_uuid, ...query} = c.req.query();
  // The financial plan is the whole household's, and asks for its strategy by the lead.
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
