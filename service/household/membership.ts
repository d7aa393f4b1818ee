import {newId} from './ids';
import type {Fields, Household, Member} from './model';

/** The paid plan is begun with a member of its own; the old one is put away with its orders carried over. */
export function cloneMember(household: Household, member: Member, fee_mode: Member['fee_mode']) {
  const id = `member-${newId().slice(0, 8)}`;
  const clone: Member = {
    ...structuredClone(member),
    id,
    fee_mode,
    account: {...member.account, id: `account-${id}`},
  };
  member.status = 'archived';
  household.members.push(clone);
  for (const instruction of household.instructions)
    if (instruction.member === member.id) instruction.member = id;
  for (const asset of household.assets) if (asset.member === member.id) asset.member = id;
  household.subscription.fee_mode = fee_mode;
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
