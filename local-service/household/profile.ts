import {panHash} from './holdings';
import {type AccountRecords, accountsOf, type Contact, type Household, type Member} from './model';
import {Refused} from './refused';
import {subscriptionRecord} from './subscription';

/** A number with only its last digits. */
const masked = (text: string, shown = 4) =>
  `${'X'.repeat(Math.max(0, text.length - shown))}${text.slice(-shown)}`;

const contactRecord = ({source: _, ...contact}: Contact) => ({...contact, etag: null, kind: 'contact'});

type Reachable = Pick<Household, 'contacts'>;

export const contactOf = ({contacts}: Reachable, type: Contact['contact_type']) =>
  contacts.find(({contact_type}) => contact_type === type)?.communication_id ?? '';

export function firstMember({members}: Household) {
  const first = members.find(({is_primary}) => is_primary) ?? members[0];
  if (!first) throw new Refused('No such investor');
  return first;
}

export const ownContacts = (household: Reachable) => ({
  email: contactOf(household, 'email'),
  mobile: contactOf(household, 'mobile_number'),
});

/**
 * The contacts that get the one-time passwords for an account's folios. The folios keep their contacts until
 * a change request is approved, and the registrars may have others on record.
 */
export function registeredContacts(household: Household, records: AccountRecords) {
  const own = ownContacts(household);
  const onFolios = ownContacts({contacts: contactsOnFolios(household, records)});
  const {email = onFolios.email, mobile_number: mobile = onFolios.mobile} = household.registrar;
  return {
    own,
    registered: {email, mobile},
    differs: {email_discrepant: email !== own.email, phone_number_discrepant: mobile !== own.mobile},
  };
}

const accountRecord = ({id, first_name}: Member, {account}: AccountRecords) => ({
  ...account,
  etag: null,
  kind: 'product_account',
  member_id: id,
  name: first_name,
  product_type: 'MF',
  secondary_member_id: null,
  tertiary_member_id: null,
});

const accountRecords = (member: Member) => accountsOf(member).map(records => accountRecord(member, records));

/** The folios' contacts: the same as the login's until one of the two is changed. */
export const contactsOnFolios = ({contacts}: Reachable, {folioContacts = []}: AccountRecords) =>
  contacts.map(own => folioContacts.find(({contact_type}) => contact_type === own.contact_type) ?? own);

const memberRecord = (member: Member) => ({
  id: member.id,
  kind: 'member',
  etag: null,
  is_primary: member.is_primary,
  status: member.status,
  display_name: member.first_name,
  first_name: member.first_name,
  middle_name: '',
  last_name: '',
  salutation_title: null,
  profile_image: null,
  date_of_birth: member.date_of_birth,
  gender: member.gender,
  marital_status: member.marital_status,
  entity_type: member.entity_type,
  citizenship_type: member.citizenship_type,
  resident_type: member.resident_type,
  nationality: member.nationality,
  kyc_status: member.kyc_status,
  masked_pan: member.pan && masked(member.pan),
  pan_hash: panHash(member.pan),
  fee_mode: member.fee_mode,
  advisory_agreement_signed_at: member.advisory_agreement_signed_at,
  tax_residence_country: member.tax_residence_country,
  guardian_id: member.guardian_id,
  primary_member_relationship: member.primary_member_relationship,
});

const profile = (household: Household) => ({
  id: household.user,
  kind: 'user',
  etag: null,
  lead_id: household.lead,
  name: household.name,
  contacts: household.contacts.map(contactRecord),
  subscription: subscriptionRecord(household),
  // Seeded plans can be older than the household; the user must not be younger than their plans.
  created_at: [household.created_at, ...household.plans.map(({created_on}) => created_on)].sort()[0],
  members: household.members.map(member => ({
    ...memberRecord(member),
    product_accounts: accountRecords(member),
  })),
});

/** The profile as it is answered, with the preferences beside it. */
export const profileAnswer = (household: Household) => ({
  data: profile(household),
  preferences: household.preferences,
});

export const memberDetails = (household: Household, member: Member) => ({
  ...memberRecord(member),
  user_id: household.user,
  contacts: household.contacts.map(contactRecord),
  addresses: member.addresses,
  birth_details: member.birth_place,
  fatca_details: member.fatca_details,
  profession_details: member.professional_details,
  tax_details: member.tax_details,
  tax_account_number: member.tax_account_number,
  product_accounts: accountRecords(member),
});

export const accountDetails = (household: Household, member: Member, records: AccountRecords = member) => ({
  ...accountRecord(member, records),
  citizenship_type: member.citizenship_type,
  resident_type: member.resident_type,
  operating_instruction_type: 'singly',
  no_nomination: member.no_nomination,
  contacts: contactsOnFolios(household, records)
    .filter(({communication_id}) => communication_id)
    .map(contact => ({...contactRecord(contact), status: 'approved'})),
  addresses: records.addresses.map(address => ({...address, status: 'approved'})),
  tax_details: member.tax_details,
  nominees: records.nominees.map(({dob, ...nominee}) => ({
    ...nominee,
    date_of_birth: dob,
    status: 'approved',
  })),
  bank_accounts: records.bank_accounts.map(({account_number, ...bank}) => ({
    ...bank,
    masked_account_number: masked(account_number),
  })),
});

/** Replaces a contact by the one that was just confirmed with a one-time password. */
export function confirmContact(
  household: Household,
  {contact_type, communication_id, region_code}: Contact,
  at: string,
) {
  const isRival = (known: Contact) =>
    known.contact_type === contact_type || known.communication_id === communication_id;
  household.contacts = [
    ...household.contacts.filter(known => !isRival(known)),
    {
      contact_type,
      communication_id,
      is_primary: true,
      region_code: contact_type === 'email' ? null : (region_code ?? '91'),
      verified_at: at,
    },
  ];
}

/** Called before the login's contact changes: folios of open accounts keep the old one until a change request is approved. */
export function keepFolioContacts(household: Household) {
  for (const records of household.members.flatMap(accountsOf))
    if (records.account.registration_status === 'activated')
      records.folioContacts = contactsOnFolios(household, records);
}

export function rename(household: Household, name: string) {
  household.name = name;
  const first = household.members.find(({is_primary}) => is_primary);
  if (first) first.first_name = name;
}
