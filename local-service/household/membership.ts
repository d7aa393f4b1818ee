import {fundOf, variantOf} from './funds';
import {newId} from './ids';
import {amountsAt, type Instalment} from './instalments';
import {baseOf, type Fields, type Household, type Member} from './model';
import {place} from './orders';
import {nextSips} from './transactions';

/** From its next instalment on an SIP buys the same funds with or without a distributor. */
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

/** The paid plan is begun with a member of its own; the old one is put away with its orders carried over. */
export function cloneMember(
  household: Household,
  member: Member,
  fee_mode: Member['fee_mode'],
  today: string,
) {
  const id = `${baseOf(member.id)}~${household.members.length + 1}`;
  const clone: Member = {
    ...structuredClone(member),
    id,
    fee_mode,
    account: {...member.account, id: `account-${id}`},
  };
  Object.assign(member, {status: 'archived', is_primary: false});
  household.members = [...household.members.map(one => (one === member ? clone : one)), member];
  for (const child of household.members) if (child.guardian_id === member.id) child.guardian_id = id;
  for (const owned of [...household.instructions, ...household.assets])
    if (owned.member === member.id) owned.member = id;
  for (const next of nextSips(household, today))
    if (next.instruction.member === id) changeFunds(household, next, fee_mode === 'advisory');
  household.subscription.fee_mode = fee_mode;
  if (fee_mode === 'distribution') household.subscription.start_at = null;
  household.version++;
  return clone;
}

/** An agreement is signed on a page of its own. */
export const agreements = ({members}: Household, address: string) =>
  members
    .filter(({status}) => status === 'active')
    .map(({id, advisory_agreement_signed_at: signed_at}) => ({
      member_id: id,
      signed_at,
      status: signed_at ? 'signed' : 'pending',
      url: new URL(`/invest/agreement?member=${id}`, address).href,
    }));

/** Answers are kept with the words they are shown under. */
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
