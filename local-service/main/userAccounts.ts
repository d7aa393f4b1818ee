/*
 * Answers the calls about a customer's account: features, members, registration, change requests,
 * the move to another plan, and login details. Handlers that need the household take that of the
 * request, let functions of the household modules do the work, and put the result into the shape
 * the app reads. Refusals inside change requests and clones are turned into error answers by
 * answerChange, while a record that is not found gives NOBODY with 404. Writes act on the
 * household object itself, so checks run before them.
 */
import {type Context, Hono} from 'hono';
import {actionItems} from '../household/actionItems';
import {
  applyChange,
  changeOf,
  confirmChange,
  expireChange,
  IN_PROGRESS,
  refreshChange,
  requestChange,
  submitChange,
} from '../household/changes';
import {householdOf, instant, today} from '../household/household';
import {newId} from '../household/ids';
import {agreements, checkClone, cloneMember, saveProfile, sipsOf} from '../household/membership';
import {accountsOf, type Household, memberOf} from '../household/model';
import {pickLists} from '../household/pickLists';
import {
  accountDetails,
  confirmContact,
  contactOf,
  keepFolioContacts,
  memberDetails,
  profileAnswer,
  rename,
} from '../household/profile';
import {Refused} from '../household/refused';
import {branchOf, isRefusal, kycStatusOf, openAccounts, placeOf, register} from '../household/registration';
import {EXPIRED_PASSWORD, follow, hasLapsed, isOneTimePassword} from '../people';
import {now, type Visit} from '../visitor';
import {sent} from './auth';
import {checkMigrationPassword} from './passwords';

const FEATURES = [
  'invest',
  'fund_recommendation',
  'withdrawal',
  'portfolio_audit',
  'portfolio_audit_actionable',
];

/** Saves registration details. A relationship manager's calls use it too, for a customer's household. */
export async function writeRegistration(c: Context<Visit>, household: Household) {
  // register can report a fault in its result rather than by throwing, so the error and its status
  // are read from there.
  const result = register(c.var.visitor, household, await c.req.json(), today(c));
  return isRefusal(result)
    ? c.json({error: result.error}, result.status)
    : c.json({api_version: '1.0', data: result});
}

function keepLogin(c: Context<Visit>, {lead, name, contacts}: Household) {
  // Only contacts with a verified_at reach the login, so an e-mail that was entered but not
  // confirmed is left out of it.
  const confirmed = {contacts: contacts.filter(({verified_at}) => verified_at)};
  const mobile = contactOf(confirmed, 'mobile_number');
  follow(c.var.visitor.people, lead, name, {mobile, email: contactOf(confirmed, 'email')});
}

/** Checks the one-time password that proves a new contact: it must have been sent to that very contact. */
function faultOfProof(c: Context<Visit>, contact: string, proof?: {txn_id?: string; otp?: unknown}) {
  // An unknown transaction id gives an empty record, whose value cannot equal a real contact, so
  // it ends as an incorrect password.
  const {value, sentAt = ''} = sent(c, proof?.txn_id) ?? {};
  if (value !== contact || !isOneTimePassword(proof?.otp)) return 'Incorrect OTP. Please try again.';
  // Lapse is tested last, so only somebody who gave the right contact and password is told that it
  // is too old.
  return hasLapsed(sentAt, instant(c)) ? `${EXPIRED_PASSWORD} Please ask for a new one.` : undefined;
}

const NOBODY = {error: {code: 404, errors: [{message: 'Not found'}]}};

/** Answers with a change request, or with the reason why it was refused, in the form that these calls use for errors. */
function answerChange(c: Context<Visit>, code: 400 | 422, act: () => object) {
  // act runs inside the try, so what it throws as Refused becomes an answer with the given code;
  // other errors go on to the caller.
  try {
    return c.json({data: act()});
  } catch (error) {
    if (!(error instanceof Refused)) throw error;
    const {message} = error;
    // A change already in progress is marked as a clash on the member, 'unique', so that it can be
    // told from invalid input without reading the message.
    const cause =
      message === IN_PROGRESS ? {location: '/data/member_id', reason: 'unique'} : {reason: 'invalid'};
    return c.json({error: {code, errors: [{...cause, message}]}}, code);
  }
}

export const userAccounts = new Hono<Visit>()
  .get('/v1/feature-tags', c => {
    const enabled = {is_enabled: true, disabled_reason: ''};
    const {members, barred} = householdOf(c);
    const membersFor = (feature: string) =>
      members.map(member => {
        const {id} = member;
        // A bar is a reason stored by member and feature. With {m1: {withdrawal: 'On hold'}}, the
        // accounts of m1 are disabled under 'withdrawal' and enabled under the others, while the
        // member entry itself stays enabled.
        const disabled_reason = barred?.[id]?.[feature] ?? '';
        const tag = {is_enabled: !disabled_reason, disabled_reason};
        return {
          ...enabled,
          id,
          product_accounts: accountsOf(member).map(({account}) => ({...tag, id: account.id})),
        };
      });
    return c.json({data: {features: FEATURES.map(name => ({...enabled, name, members: membersFor(name)}))}});
  })
  .get('/v1/users/profile', c => {
    const household = householdOf(c);
    // Goes before the answer is built, so that accounts it opens are already in the profile.
    openAccounts(household);
    return household.exists ? c.json(profileAnswer(household)) : c.json(NOBODY, 404);
  })
  .get('/v1/members/:id', c => {
    const household = householdOf(c);
    const member = memberOf(household, c.req.param('id'));
    return member ? c.json({data: memberDetails(household, member)}) : c.json(NOBODY, 404);
  })
  .get('/v1/product-accounts/:id', c => {
    const household = householdOf(c);
    for (const member of household.members)
      for (const records of accountsOf(member))
        if (records.account.id === c.req.param('id'))
          return c.json({data: accountDetails(household, member, records)});
    return c.json(NOBODY, 404);
  })
  .post('/v2/action-items', c =>
    c.json({data: {kind: 'actions', actions: actionItems(householdOf(c), instant(c))}}),
  )
  .put('/v1/registrations', c => writeRegistration(c, householdOf(c)))
  .get('/v1/registrations/pick-lists', c => c.json({data: {kind: 'pick_list', items: pickLists}}))
  .get('/v1/registrations/bank-branch', c => {
    const branch = branchOf(c.req.query('ifsc_code') ?? '');
    return branch ? c.json({data: branch}) : c.json(NOBODY, 404);
  })
  .get('/v1/registrations/location', c => {
    const place = placeOf(c.req.query('pin_code') ?? '');
    return place ? c.json({data: place}) : c.json(NOBODY, 404);
  })
  .post('/v1/kra/kyc/status', async c => {
    const {data} = await c.req.json();
    // Upper case lets a PAN match however it was typed; characters 5 to 8, counted from zero, are
    // its digits, so 'abcde9999f' takes the branch below.
    const pan = String(data?.pan ?? '').toUpperCase();
    // For this PAN the KYC agencies are down.
    if (pan.slice(5, 9) === '9999')
      return c.json({error: {code: 400, errors: [{message: 'No answer'}]}}, 400);
    return c.json({data: {kind: 'kyc', pan, status: kycStatusOf(pan), kra_provider: 'CVLKRA'}});
  })
  // Changes of contacts, nominees, addresses and bank accounts
  .get('/v1/members/:id/nfts', c => {
    // A member without changes, or an unknown one, gets an empty list and no 404.
    const items = householdOf(c).changes.filter(({member_id}) => member_id === c.req.param('id'));
    return c.json({data: {kind: 'nft', items, total_items: items.length, start_index: 1, per_page: 50}});
  })
  .post('/v1/nfts', async c => {
    const household = householdOf(c);
    const {data = {}, context} = await c.req.json();
    return answerChange(c, 422, () => {
      const change = requestChange(household, data, instant(c));
      // A nominee named while investing needs no password, and must stand before the order itself arrives.
      if (context === 'update' && data.nft_type === 'nominee') applyChange(household, change, instant(c));
      return change;
    });
  })
  .post('/v1/nfts/:id/:action{submit|verify_otp|expire|refresh_status}', async c => {
    const household = householdOf(c);
    const {id, action} = c.req.param();
    const change = changeOf(household, id);
    if (!change) return c.json(NOBODY, 404);
    // This constant hides the imported now function within the handler; the call to confirmContact
    // further down uses the import.
    const now = instant(c);
    // The body is read for this action alone, as the others need nothing from it.
    const otp = action === 'verify_otp' && (await c.req.json()).data?.otp;
    return answerChange(c, 400, () => {
      if (action === 'submit') submitChange(change, now);
      if (action === 'expire') expireChange(change, now);
      if (action === 'refresh_status') refreshChange(household, change, now);
      if (action === 'verify_otp') {
        // Thrown before confirmChange, so a wrong password leaves the change as it was.
        if (!isOneTimePassword(otp)) throw new Refused('Incorrect OTP. Please try again.');
        confirmChange(change, now);
      }
      return change;
    });
  })

  // Papers, and the paid plan
  .get('/v1/members/:id/document_upload_url', c => {
    const {document_type = 'document', extension = 'pdf'} = c.req.query();
    const file_name = `${document_type}-${newId()}.${extension}`;
    return c.json({data: {url: new URL(`/cdn/uploads/${file_name}`, c.req.url).href, file_name}});
  })
  .patch('/:version{v[12]}/members/:id/clone', async c => {
    const household = householdOf(c);
    const member = memberOf(household, c.req.param('id'));
    const {data = {}} = await c.req.json();
    if (!member) return c.json(NOBODY, 404);
    return answerChange(c, 422, () => {
      // Order counts: whether the member may move is settled first, the password is checked only
      // if there are SIPs to take along to the direct plan, and cloning comes last, after both
      // checks have passed.
      checkClone(household, member, data.fee_mode, instant(c));
      if (data.fee_mode === 'advisory' && sipsOf(household, member.id, today(c)).length)
        checkMigrationPassword(c, data.sip_migration_otp);
      return memberDetails(household, cloneMember(household, member, data.fee_mode, today(c)));
    });
  })
  .get('/v2/users/:id/advisory-agreements', c => c.json({data: agreements(householdOf(c), c.req.url)}))
  .post('/v2/users/:id/advisory-agreements/refresh', c =>
    c.json({data: agreements(householdOf(c), c.req.url)}),
  )

  // Profiles for tracking shares or insurance
  .get('/v1/registration/profile', c => {
    const {customer_id, product} = c.req.query();
    // Without a product, the customer's profiles for every product are returned.
    const profiles = householdOf(c).profiles.filter(
      one => one.customer_id === customer_id && (!product || one.product === product),
    );
    return c.json({data: {errors: [], profiles}});
  })
  .put('/v1/registration/profile', async c => {
    const {data} = await c.req.json();
    const saved = saveProfile(householdOf(c), data?.profile ?? {});
    return c.json({data: {errors: [], profile: saved, profiles: [saved]}});
  })
  .post('/guest-user-data', c => c.json({message: 'Saved'}))
  .put('/v1/users', async c => {
    const household = householdOf(c);
    const {data = []} = await c.req.json();
    const find = (kind: string) => data.find((record: {kind: string}) => record.kind === kind);
    const [contact, otp, user] = [find('contact'), find('otp'), find('user')];
    // A new contact without an otp record fails here, before anything is saved; without a contact
    // there is nothing to prove and message stays undefined.
    const message = contact && faultOfProof(c, contact.communication_id, otp);
    if (message) return c.json({error: {code: 422, errors: [{message}]}}, 422);
    // Runs ahead of confirmContact, while the household still has its former contact.
    if (contact && !contact.trigger_nft) keepFolioContacts(household);
    if (contact) confirmContact(household, contact, now(c.var.visitor).toISOString());
    if (user?.name) rename(household, user.name);
    // Comes last so that the login takes the new name and the contact just confirmed.
    keepLogin(c, household);
    return c.json(profileAnswer(household));
  });
