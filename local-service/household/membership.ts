import {fundOf, variantOf} from './funds';
import {newId} from './ids';
import {amountsAt, type Instalment} from './instalments';
import {baseOf, type Fields, type Household, type Member} from './model';
import {place} from './orders';
import {Refused} from './refused';
import {isPaid, UNPAID} from './subscription';
import {nextSips} from './transactions';

/** From its next instalment on, a SIP buys the direct or the regular variants of its funds. */
function changeFunds(household: Household, {instruction, index, on}: Instalment, isDirect: boolean) {
  const {shares, times, member, plan, does, monthly, stepUp} = instruction;
  const amounts = amountsAt(instruction, index);
  place(household, {
    member,
    plan,
    does,
    monthly,
    stepUp,
    times: times - index,
    start: on,
    shares: shares.map(({fund}, part) => ({
      fund: variantOf(fundOf(fund), isDirect).code,
      amount: amounts[part] ?? 0,
    })),
  });
  instruction.end = on;
}

/** Refuses a move to another plan that the member isn't ready for. */
export function checkClone(household: Household, member: Member, fee_mode: unknown, now: string) {
  if (fee_mode !== 'advisory' && fee_mode !== 'distribution') throw new Refused('Choose a plan');
  if (member.status !== 'active' || member.fee_mode === fee_mode)
    throw new Refused('This investor has been moved already');
  if (fee_mode === 'distribution') return;
  if (!isPaid(household, now)) throw new Refused(UNPAID);
}

/** Whether the agreement is still to be signed, before or after the move to direct funds. Minors don't sign. */
export const owesAgreement = ({advisory_agreement_signed_at, guardian_id}: Member) =>
  !advisory_agreement_signed_at && !guardian_id;

export const sipsOf = (household: Household, member: string, today: string) =>
  nextSips(household, today).filter(({instruction}) => instruction.member === member);

/** Moves everything that is stored under one member's id to another. */
function handOver(household: Household, from: string, to: string) {
  for (const child of household.members) if (child.guardian_id === from) child.guardian_id = to;
  for (const owned of [...household.instructions, ...household.assets, ...household.statements])
    if (owned.member === from) owned.member = to;
  for (const owned of [...household.policies, ...household.loans, ...household.changes])
    if (owned.member_id === from) owned.member_id = to;
  for (const profile of household.profiles)
    if (profile.investor_id === from)
      Object.assign(profile, {investor_id: to, customer_id: `${household.lead}-${to}`});
  for (const [key, strategy] of Object.entries(household.strategies))
    if (key.endsWith(` ${from}`)) household.strategies[key.replace(from, to)] = strategy;
  const {barred = {}, audit} = household;
  for (const byMember of [barred, audit.internal, audit.external])
    if (byMember[from]) byMember[to] = byMember[from];
}

/**
 * Moves a member to direct or regular funds: a copy with a new id and account, and without a mandate, takes
 * over everything the old member had, and the old one is archived. The user's own plan changes only by the
 * registration that follows.
 */
export function cloneMember(
  household: Household,
  member: Member,
  fee_mode: Member['fee_mode'],
  today: string,
) {
  const id = `${baseOf(member.id)}~${household.members.length + 1}`;
  const isDirect = fee_mode === 'advisory';
  const clone: Member = {
    ...structuredClone(member),
    id,
    fee_mode,
    mandate: null,
    mandateAttempt: undefined,
    owesSignature: isDirect,
    account: {...member.account, id: `account-${id}`, provider_name: isDirect ? 'bse' : 'rta'},
  };
  Object.assign(member, {status: 'archived', is_primary: false});
  household.members = [...household.members.map(one => (one === member ? clone : one)), member];
  handOver(household, member.id, id);
  for (const next of sipsOf(household, id, today)) changeFunds(household, next, isDirect);
  household.version++;
  return clone;
}

/** Without the paid plan its accounts are closed. Their owners move to regular ones, unless they have one already. */
export function closeDirectAccounts(household: Household, today: string) {
  const active = household.members.filter(({status}) => status === 'active');
  const hasRegular = ({pan}: Member) =>
    active.some(one => pan && one.pan === pan && one.fee_mode === 'distribution');
  for (const member of active)
    if (member.fee_mode === 'advisory' && !hasRegular(member))
      cloneMember(household, member, 'distribution', today);
}

/** Who has signed the advisory agreement, and the page on which to sign it. */
export const agreements = ({members}: Household, address: string) =>
  members
    .filter(({status}) => status === 'active')
    .map(({id, advisory_agreement_signed_at: signed_at}) => ({
      member_id: id,
      signed_at,
      status: signed_at ? 'signed' : 'pending',
      url: new URL(`/invest/agreement?member=${id}`, address).href,
    }));

/** Saves a tracking profile. Each answer is stored with the label that the app shows beside it. */
export function saveProfile(household: Household, {customer_id, product, provider, ...answers}: Fields) {
  const {pan_number, date_of_birth, ...fields} = answers;
  const known = household.profiles.find(one => one.customer_id === customer_id && one.product === product);
  const label = (name: string) => name[0]?.toUpperCase() + name.slice(1).replaceAll('_', ' ');
  const profile = {
    id: known?.id ?? newId(),
    customer_id,
    investor_id: String(customer_id).slice(household.lead.length + 1),
    product,
    provider,
    pan_number,
    date_of_birth,
    documents: [],
    fields: Object.fromEntries(
      Object.entries(fields).map(([name, value]) => [name, {label: label(name), value}]),
    ),
  };
  household.profiles = [...household.profiles.filter(one => one !== known), profile];
  return profile;
}
