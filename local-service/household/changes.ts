import {newId} from './ids';
import {type Fields, type Household, memberOf} from './model';
import {confirmContact} from './profile';
import {changeBankAccount} from './registration';

export const changeOf = (household: Household, id: string) =>
  household.changes.find(change => change.id === id);

const isOpen = ({nft_state}: Fields) => nft_state === 'pending' || nft_state === 'submitted';

/** A member has one request of a kind under way at a time. */
export function requestChange(household: Household, data: Fields, now: string) {
  const {member_id, nft_type, item, folios = []} = data;
  const member = memberOf(household, member_id);
  if (!member || household.changes.some(change => change.member_id === member_id && isOpen(change)))
    return undefined;
  const contact = (type: string) =>
    household.contacts.find(({contact_type}) => contact_type === type)?.communication_id ?? null;
  const change: Fields = {
    created_at: now,
    email: contact('email'),
    folios,
    id: newId(),
    item,
    kind: 'nft',
    member_id,
    mobile: contact('mobile_number'),
    // An address or a bank account needs papers, not passwords: it is under way at once.
    nft_state: nft_type === 'address' || nft_type === 'bank_account' ? 'pending' : 'prepared',
    nft_type,
    otp: {required: false, sent_at: null},
    status_details: [],
    updated_at: now,
  };
  household.changes.unshift(change);
  return change;
}

export function submitChange(change: Fields, now: string) {
  Object.assign(change, {nft_state: 'submitted', otp: {required: true, sent_at: now}, updated_at: now});
}

/** A new contact is confirmed twice: with the old one and with the new one. */
export function confirmChange(change: Fields, now: string) {
  const isFirstOfTwo = change.nft_type !== 'nominee' && !change.confirmed;
  Object.assign(change, {confirmed: true, updated_at: now});
  if (!isFirstOfTwo)
    Object.assign(change, {nft_state: 'pending', otp: {...(change.otp as Fields), required: false}});
}

/** The fund houses agree by the time somebody asks again. */
export function refreshChange(household: Household, change: Fields, now: string) {
  if (change.nft_state !== 'pending') return;
  Object.assign(change, {nft_state: 'approved', updated_at: now});
  const item = change.item as Fields;
  const member = memberOf(household, change.member_id);
  if (item.kind === 'nominee' && member) member.nominees = item.nominees as Fields[];
  if (item.kind === 'address' && member) member.addresses = [item];
  if (item.kind === 'bank_account' && member) changeBankAccount(member, item);
  if (item.kind === 'contact') confirmContact(household, item as Parameters<typeof confirmContact>[1], now);
}
