import {EXPIRED_PASSWORD, hasLapsed} from '../people';
import {dayOf} from './days';
import {newId} from './ids';
import {endMandate} from './mandates';
import {
  type AccountRecords,
  accountOfFolio,
  type Contact,
  type Fields,
  type Household,
  memberOf,
} from './model';
import {positionsOf, unitsOf} from './positions';
import {contactOf, contactsOnFolios} from './profile';
import {dayIn, Refused} from './refused';
import {branchOf, changeBankAccount, placeOf} from './registration';

export const changeOf = (household: Household, id: string) =>
  household.changes.find(change => change.id === id);

export const IN_PROGRESS = 'Request in progress';

/** The kind of item that each type of request must contain. */
const KINDS: Fields = {
  phone: 'contact',
  email: 'contact',
  nominee: 'nominee',
  address: 'address',
  bank_account: 'bank_account',
};

const NOMINEE_FIELDS =
  'full_name relationship gender address pincode city state country email phone_number identifier identifier_type'.split(
    ' ',
  );

const needsPapers = (type: unknown) => type === 'address' || type === 'bank_account';

const isOpen = ({nft_state}: Fields) => ['prepared', 'submitted', 'pending'].includes(String(nft_state));

function checkNominees(nominees: Fields[] = []) {
  if (!nominees.length || nominees.length > 3) throw new Refused('Name one to three nominees');
  for (const nominee of nominees) {
    dayIn(nominee.dob);
    if (!NOMINEE_FIELDS.every(field => nominee[field]))
      throw new Refused('A nominee’s details are incomplete');
  }
  const shares = nominees.map(({percentage}) => Number(percentage));
  if (shares.some(share => share < 1) || shares.reduce((sum, share) => sum + share) !== 100)
    throw new Refused('The nominees’ shares must add up to 100%');
}

function checkItem(type: unknown, item: Fields) {
  const text = (field: string) => String(item[field] ?? '');
  if (type === 'nominee') checkNominees(item.nominees as Fields[]);
  if (type === 'phone' && !/^[6-9]\d{9}$/.test(text('communication_id')))
    throw new Refused('Enter a valid mobile number');
  if (type === 'email' && !text('communication_id').includes('@')) throw new Refused('Enter a valid email');
  if (type === 'address') {
    const place = placeOf(text('pincode'));
    if (!text('premises') || !text('address_label')) throw new Refused('The address is incomplete');
    if (place?.state !== item.state_name || !place?.cities.includes(text('city_name')))
      throw new Refused('The pincode is not of this city');
  }
  if (type === 'bank_account') {
    if (!/^\d{9,18}$/.test(text('account_number')) || !text('bank_account_type'))
      throw new Refused('The bank account is incomplete');
    if (!branchOf(text('ifsc_code').toUpperCase())) throw new Refused('Enter valid IFSC code');
  }
}

/** A request must name the folios that it changes, unless the member holds no funds yet. */
function checkFolios(household: Household, member: string, folios: Fields[], today: string) {
  const holdsFunds = positionsOf(household, today).some(
    position => position.member === member && !position.outside && unitsOf(position) > 0,
  );
  if (folios.length ? folios.some(({amc_code, folio_number}) => !amc_code || !folio_number) : holdsFunds)
    throw new Refused('Name the folios that are to change');
}

/** A member can have only one open request of each type. */
export function requestChange(household: Household, data: Fields, now: string) {
  const {member_id, nft_type} = data;
  const item = (data.item ?? {}) as Fields;
  const folios = (data.folios ?? []) as Fields[];
  const member = memberOf(household, member_id);
  if (!member) throw new Refused('No such investor');
  if (!item.kind || item.kind !== KINDS[String(nft_type)]) throw new Refused('Nothing to change');
  if (
    household.changes.some(
      change => change.member_id === member_id && change.nft_type === nft_type && isOpen(change),
    )
  )
    throw new Refused(IN_PROGRESS);
  checkFolios(household, member.id, folios, dayOf(new Date(now)));
  checkItem(nft_type, item);

  const contacts = contactsOnFolios(household, accountOfFolio(member, folios[0]?.folio_number));
  const contact = (type: Contact['contact_type']) => contactOf({contacts}, type) || null;
  // These contacts get the first one-time password.
  if (
    (data.mobile && data.mobile !== contact('mobile_number')) ||
    (data.email && data.email !== contact('email'))
  )
    throw new Refused('This is not the contact that is registered');
  const change: Fields = {
    created_at: now,
    email: contact('email'),
    folios,
    id: newId(),
    item,
    kind: 'nft',
    member_id,
    mobile: contact('mobile_number'),
    // A change of address or bank account needs papers instead of passwords, so it is under way at once.
    nft_state: needsPapers(nft_type) ? 'pending' : 'prepared',
    nft_type,
    otp: {required: false, sent_at: null},
    status_details: [],
    updated_at: now,
  };
  household.changes.unshift(change);
  return change;
}

function demand(change: Fields, ...states: unknown[]) {
  if (!states.includes(change.nft_state)) throw new Refused(`This request is ${change.nft_state}`);
}

export function submitChange(change: Fields, now: string) {
  demand(change, 'prepared');
  Object.assign(change, {nft_state: 'submitted', otp: {required: true, sent_at: now}, updated_at: now});
}

export function expireChange(change: Fields, now: string) {
  demand(change, 'prepared', 'submitted', 'expired');
  Object.assign(change, {nft_state: 'expired', updated_at: now});
}

/** Records a correct one-time password. A changed contact needs two: one sent to the old contact, then one to the new. */
export function confirmChange(change: Fields, now: string) {
  demand(change, 'submitted');
  if (hasLapsed(String((change.otp as Fields).sent_at), now))
    throw new Refused(`${EXPIRED_PASSWORD} Please go back and start again.`);
  const isFirstOfTwo = change.nft_type !== 'nominee' && !change.confirmed;
  Object.assign(change, {confirmed: true, otp: {required: true, sent_at: now}, updated_at: now});
  if (!isFirstOfTwo)
    Object.assign(change, {nft_state: 'pending', otp: {...(change.otp as Fields), required: false}});
}

/** By the time the app asks again, the fund houses have answered. "reject" or "partial" in the new details makes them refuse. */
export function refreshChange(household: Household, change: Fields, now: string) {
  if (change.nft_state !== 'pending') return;
  const asked = JSON.stringify(change.item);
  if (/reject/i.test(asked)) Object.assign(change, {nft_state: 'rejected', updated_at: now});
  else applyChange(household, change, now, /partial/i.test(asked) ? 'partially_approved' : 'approved');
}

const PAPERS_TAKE = 5 * 60_000;

/** The app never asks about a change of address or bank account, so these are answered after five minutes by themselves. */
export function answerPapers(household: Household, now: string) {
  for (const change of household.changes) {
    const answered = new Date(Date.parse(String(change.created_at)) + PAPERS_TAKE).toISOString();
    if (needsPapers(change.nft_type) && answered <= now) refreshChange(household, change, answered);
  }
}

export function applyChange(household: Household, change: Fields, now: string, nft_state = 'approved') {
  Object.assign(change, {nft_state, updated_at: now});
  const member = memberOf(household, change.member_id);
  if (!member) return;
  const named = (change.folios as Fields[]).map(({folio_number}) => accountOfFolio(member, folio_number));
  for (const records of new Set(named.length ? named : [member]))
    enter(household, records, change.item as Fields);
  if (change.nft_type === 'bank_account' && (!named.length || named.includes(member))) {
    endMandate(household, member, dayOf(new Date(now)));
    member.upi = [];
  }
}

function enter(household: Household, records: AccountRecords, item: Fields) {
  if (item.kind === 'nominee') records.nominees = item.nominees as Fields[];
  if (item.kind === 'address') records.addresses = [item];
  if (item.kind === 'bank_account')
    changeBankAccount(records, {...item, ifsc_code: String(item.ifsc_code).toUpperCase()});
  if (item.kind === 'contact') {
    // The registrars take over the new contact, and no longer have a different one.
    household.registrar[item.contact_type === 'email' ? 'email' : 'mobile_number'] = undefined;
    records.folioContacts = contactsOnFolios(household, records).map(contact =>
      contact.contact_type === item.contact_type
        ? {...contact, communication_id: String(item.communication_id)}
        : contact,
    );
  }
}
