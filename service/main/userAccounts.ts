/*
 * Serves and changes who the household is: its profile, members, accounts, registration and
 * contacts. Reads look up the household and shape the answer with the profile helpers, or give a
 * 404 when there is nothing to show. Writes go two ways: registrations pass through `register`,
 * which may refuse, and user changes go straight to the household, with a one-time password needed
 * for a new contact.
 */
import {type Context, Hono} from 'hono';
import {actionItems} from '../household/actionItems';
import {householdOf, today} from '../household/household';
import {type Household, memberOf} from '../household/model';
import {pickLists} from '../household/pickLists';
import {accountDetails, confirmContact, memberDetails, profile, rename} from '../household/profile';
import {branchOf, isRefusal, kycStatusOf, placeOf, register} from '../household/registration';
import {isOneTimePassword} from '../people';
import {now, type Visit} from '../visitor';

const FEATURES = [
  'invest',
  'fund_recommendation',
  'withdrawal',
  'portfolio_audit',
  'portfolio_audit_actionable',
];

/** Also for a relationship manager, who writes for a customer. */
export async function writeRegistration(c: Context<Visit>, household: Household) {
  // Refusals come back as a value carrying their own status and error, so both outcomes are
  // handled here without a try block. The household is a parameter because the caller decides
  // whose it is.
  const result = register(c.var.visitor, household, await c.req.json(), today(c));
  return isRefusal(result)
    ? c.json({error: result.error}, result.status)
    : c.json({api_version: '1.0', data: result});
}

const NOBODY = {error: {code: 404, errors: [{message: 'Not found'}]}};

export const userAccounts = new Hono<Visit>()
  .get('/:version/feature-tags', c => {
    // Spread into the features, the members and their accounts alike, so one object switches all
    // three levels.
    const enabled = {is_enabled: true, disabled_reason: ''};
    const members = householdOf(c).members.map(({id, account}) => ({
      ...enabled,
      id,
      product_accounts: [{...enabled, id: account.id}],
    }));
    return c.json({data: {features: FEATURES.map(name => ({...enabled, name, members}))}});
  })
  .get('/:version/users/profile', c => {
    const household = householdOf(c);
    // A household that isn't set up yet still comes back as an object, so `exists` decides, not a
    // null check.
    return household.exists ? c.json({data: profile(household)}) : c.json(NOBODY, 404);
  })
  .get('/:version/members/:id', c => {
    const household = householdOf(c);
    const member = memberOf(household, c.req.param('id'));
    return member ? c.json({data: memberDetails(household, member)}) : c.json(NOBODY, 404);
  })
  .get('/:version/product-accounts/:id', c => {
    const household = householdOf(c);
    const member = memberOf(household, c.req.param('id'));
    return member ? c.json({data: accountDetails(household, member)}) : c.json(NOBODY, 404);
  })
  .post('/:version/action-items', c =>
    c.json({data: {kind: 'actions', actions: actionItems(householdOf(c))}}),
  )
  .put('/:version/registrations', c => writeRegistration(c, householdOf(c)))
  .get('/:version/registrations/pick-lists', c => c.json({data: {kind: 'pick_list', items: pickLists}}))
  .get('/:version/registrations/bank-branch', c => {
    // A missing code is looked up as empty text, and a code without a branch is a 404.
    const branch = branchOf(c.req.query('ifsc_code') ?? '');
    return branch ? c.json({data: branch}) : c.json(NOBODY, 404);
  })
  .get('/:version/registrations/location', c => {
    const place = placeOf(c.req.query('pin_code') ?? '');
    return place ? c.json({data: place}) : c.json(NOBODY, 404);
  })
  .post('/:version/kra/kyc/status', async c => {
    const {data} = await c.req.json();
    // Upper case first, so that "abcde9999f" meets the test below like "ABCDE9999F": characters 5
    // to 8, counted from 0, are "9999". A missing PAN becomes empty text.
    const pan = String(data?.pan ?? '').toUpperCase();
    // The agencies don't answer for this one, as on a bad day.
    if (pan.slice(5, 9) === '9999')
      return c.json({error: {code: 400, errors: [{message: 'No answer'}]}}, 400);
    return c.json({data: {kind: 'kyc', pan, status: kycStatusOf(pan), kra_provider: 'CVLKRA'}});
  })
  .put('/:version/users', async c => {
    const household = householdOf(c);
    const {data = []} = await c.req.json();
    // The body is a list of records told apart by `kind`; the first of a kind counts, and an
    // absent one is undefined.
    const find = (kind: string) => data.find((record: {kind: string}) => record.kind === kind);
    // A contact needs an `otp` record with a `txn_id` and a valid password, while a name alone
    // needs none. The check precedes both changes, so a wrong password leaves the name in the same
    // request unchanged too.
    const [contact, otp, user] = [find('contact'), find('otp'), find('user')];
    if (contact && !(otp?.txn_id && isOneTimePassword(otp.otp)))
      return c.json({error: {code: 422, errors: [{message: 'Incorrect OTP. Please try again.'}]}}, 422);
    if (contact) confirmContact(household, contact, now(c.var.visitor).toISOString());
    if (user?.name) rename(household, user.name);
    // Built after both changes, so the client sees the new contact and name at once.
    return c.json({data: profile(household)});
  });
