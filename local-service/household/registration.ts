import type {Visitor} from '../visitor';
import {householdFor} from './household';
import {newId, numberFor} from './ids';
import {closeDirectAccounts} from './membership';
import {baseOf, type Contact, type Fields, type Household, type Member, memberOf, newMember} from './model';
import {registered} from './seedParts';
import {changeSubscription} from './subscription';

type Records = (Fields & {kind?: string})[];

type Refusal = {
  status: 400 | 422;
  error: {code: number; errors: {code?: string; reason: string; message: string; location?: string}[]};
};

const refuse = (status: 400 | 422, reason: string, message: string, code?: string): Refusal => ({
  status,
  error: {code: status, errors: [{code, reason, message}]},
});

const PAN = /^[A-Z]{3}P[A-Z]\d{4}[A-Z]$/;

/** What the KYC agencies answer for a PAN with these digits. All other PANs are approved. */
const KYC_BY_DIGITS: Record<string, string> = {
  1111: 'under_process',
  2222: 'on_hold',
  3333: 'not_available',
  4444: 'rejected',
  5555: 'kyc_registered_incomplete',
};

export const kycStatusOf = (pan: string) => KYC_BY_DIGITS[pan.slice(5, 9)] ?? 'approved';

/** For PANs with these digits the KYC agencies have other contacts. The e-mail address already has an account here. */
const KYC_CONTACTS: Record<string, Contact[]> = {
  6666: [kycContact('mobile_number', '9800000066')],
  7777: [kycContact('mobile_number', '9800000077'), kycContact('email', 'family@example.com')],
};

function kycContact(contact_type: Contact['contact_type'], communication_id: string): Contact {
  const region_code = contact_type === 'email' ? null : '91';
  return {contact_type, communication_id, region_code, is_primary: false, verified_at: null, source: 'kyc'};
}

/** Carries out one registration call. Returns all records of its member, or the reason for refusing it. */
export function register(
  visitor: Visitor,
  household: Household,
  {data, context}: {data?: unknown; context?: string},
  today: string,
): Records | Refusal {
  if (!Array.isArray(data) || !data.length) return refuse(400, 'InvalidRequest', 'Nothing to save');
  const records = data as Records;
  const find = (kind: string) => records.find(record => record.kind === kind);
  const pan = find('pan')?.account_number;
  const born = find('member')?.date_of_birth;

  if (pan !== undefined) {
    if (typeof pan !== 'string' || !PAN.test(pan)) return refuse(422, 'InvalidPan', 'Enter valid PAN number');
    if (isTaken(visitor, household, pan, memberIn(household, find('member'))))
      return refuse(422, 'DuplicatePan', 'PAN already exists', 'CM0001');
    const hasMobile = [...household.contacts, ...itemsOf(find('contact'))].some(
      contact => contact.contact_type === 'mobile_number',
    );
    if (!hasMobile) return refuse(422, 'MobileRequired', 'Mobile number is required', 'CM0002');
  }
  if (born !== undefined && !(Date.parse(String(born)) <= Date.parse(today)))
    return refuse(400, 'InvalidDateOfBirth', 'Enter a valid date of birth');

  const bank = find('bank_account');
  if (bank && !branchOf(String(bank.ifsc_code))) return refuse(422, 'InvalidIfsc', 'Enter valid IFSC code');

  const known = memberIn(household, find('member'));
  if (known?.account.registration_status === 'activated' && replacesDetails(known, records))
    return refuse(422, 'AccountActivated', 'These details change by a request in your profile');

  const member = choose(household, find('member'));
  if (member === 'unknown') return refuse(422, 'InvalidMember', 'No such member');
  household.exists = true;
  for (const record of records) write(household, member, record, today);
  if (member && isLastQuestion(household, member, context)) submit(member);
  return answer(household, member);
}

export const isRefusal = (result: Records | Refusal): result is Refusal => 'error' in result;

const itemsOf = (record?: Fields) => (Array.isArray(record?.items) ? (record.items as Fields[]) : []);

/** Whether another person has this PAN, even in the same family. A member's archived records are still the same person. */
const isTaken = (visitor: Visitor, own: Household, pan: string, member?: Member) =>
  visitor.people
    .flatMap(({leads}) => leads)
    .some(lead =>
      householdFor(visitor, lead).members.some(
        other => other.pan === pan && (lead !== own.lead || baseOf(other.id) !== baseOf(member?.id ?? '')),
      ),
    );

/** With an open account these details change only by a change request. The same PAN or bank account may be sent again. */
const replacesDetails = (member: Member, records: Records) =>
  records.some(
    record =>
      record.kind === 'nominee' ||
      (record.kind === 'bank_account' && !isSameAccount(member, record)) ||
      (record.kind === 'pan' && member.pan !== null && record.account_number !== member.pan),
  );

const isSameAccount = ({bank_accounts: [known]}: Member, {account_number, ifsc_code}: Fields) =>
  known?.account_number === account_number && known?.ifsc_code === ifsc_code;

/** The member whom a call names by id. Without an id it is the first member, unless the call is about a relative. */
function memberIn(household: Household, record?: Fields) {
  if (record?.id) return memberOf(household, record.id);
  return record?.primary_member_relationship
    ? undefined
    : household.members.find(({is_primary}) => is_primary);
}

/** The member to update. Adds one if the record has no id and matches no member; 'unknown' if its id is wrong. */
function choose(household: Household, record?: Fields) {
  const found = memberIn(household, record);
  if (found || !record) return found;
  if (record.id) return 'unknown';
  const first = household.members.find(({is_primary}) => is_primary);
  const member = newMember(`member-${newId().slice(0, 8)}`, String(record.first_name || 'User'), !first);
  household.members.push(member);
  household.version++;
  return member;
}

/** Fields of a member that a write may set as they come. */
const PLAIN = [
  'first_name',
  'date_of_birth',
  'gender',
  'marital_status',
  'citizenship_type',
  'resident_type',
  'entity_type',
  'primary_member_relationship',
  'guardian_id',
  'guardian_relation',
] as const;
const NESTED = ['fatca_details', 'professional_details', 'birth_place'] as const;

function write(
  household: Household,
  member: Member | undefined,
  record: Fields & {kind?: string},
  today: string,
) {
  const items = itemsOf(record);
  if (record.kind === 'user') return writeUser(household, record, today);
  if (record.kind === 'contact') return writeContacts(household, items);
  if (!member) return;

  switch (record.kind) {
    case 'member':
      for (const name of PLAIN) if (record[name]) Object.assign(member, {[name]: record[name]});
      if (record.nationality)
        member.nationality = record.nationality === 'IN' ? 'India' : String(record.nationality);
      for (const name of NESTED) {
        const {kind: _, ...fields} = (record[name] ?? {}) as Fields;
        member[name] = {...member[name], ...fields};
      }
      takeAfterGuardian(household, member);
      break;
    case 'pan':
      member.pan = String(record.account_number);
      member.kyc_status = kycStatusOf(member.pan);
      member.kyc_details_fetched_at = `${today}T06:30:00Z`;
      if (member.is_primary) {
        const own = household.contacts.filter(({source}) => source !== 'kyc');
        household.contacts = [...own, ...(KYC_CONTACTS[member.pan.slice(5, 9)] ?? [])];
      }
      break;
    case 'tax_detail': {
      member.tax_details = items;
      const [first] = items;
      member.tax_residence_country = String(first?.country ?? 'IN');
      member.tax_account_number = String(first?.tpin ?? member.pan ?? '');
      break;
    }
    case 'address':
      member.addresses = items;
      break;
    case 'bank_account':
      writeBankAccount(member, record);
      break;
    case 'document':
      if (items.some(({document_type}) => document_type === 'signature_for_kyc'))
        member.owesSignature = false;
      // The newest comes first.
      for (const item of items)
        member.documents = [
          item,
          ...member.documents.filter(known => known.document_type !== item.document_type),
        ];
      break;
    case 'nominee':
      // An item without a name only changes the share of the nominee in that place.
      member.nominees = items.map((item, place) =>
        'full_name' in item ? item : {...member.nominees[place], ...item},
      );
      break;
    case 'product_account':
      member.no_nomination = record.no_nomination === true;
      break;
  }
}

/** Minors aren't asked for these details, and take over their guardian's. */
function takeAfterGuardian(household: Household, member: Member) {
  const guardian = member.guardian_id && memberOf(household, member.guardian_id);
  if (!guardian) return;
  member.entity_type ||= guardian.entity_type;
  member.citizenship_type ||= guardian.citizenship_type;
  member.resident_type ||= guardian.resident_type;
}

function writeUser(household: Household, {name, preferences, subscription}: Fields, today: string) {
  if (subscription) changeSubscription(household, subscription as Fields, today);
  if (subscription && household.subscription.fee_mode === 'distribution')
    closeDirectAccounts(household, today);
  if (name) household.name = String(name);
  household.preferences = {...household.preferences, ...(preferences as object)};
}

function writeContacts(household: Household, items: Fields[]) {
  for (const {contact_type, communication_id, region_code} of items) {
    const type = contact_type === 'email' ? 'email' : 'mobile_number';
    const isKnown = household.contacts.some(known => known.communication_id === communication_id);
    if (isKnown || !communication_id) continue;
    const region = type === 'email' ? null : String(region_code ?? '91');
    const rivals = household.contacts.filter(
      known => known.is_primary && known.contact_type === type && known.region_code === region,
    );
    household.contacts.push({
      contact_type: type,
      communication_id: String(communication_id),
      is_primary: rivals.length === 0,
      region_code: region,
      verified_at: null,
    });
  }
}

function writeBankAccount(member: Member, record: Fields) {
  if (record.account_number && !isSameAccount(member, record)) changeBankAccount(member, record, null);
}

/** A new bank account replaces the old one. */
export function changeBankAccount(
  member: Pick<Member, 'bank_accounts'>,
  record: Fields,
  verified: boolean | null = true,
) {
  const ifsc_code = String(record.ifsc_code ?? '');
  const branch = branchOf(ifsc_code);
  member.bank_accounts = [
    {
      id: `bank-${newId().slice(0, 8)}`,
      bank_name: branch?.bank_name ?? '',
      branch_name: branch?.branch_name ?? '',
      ifsc_code,
      account_number: String(record.account_number ?? ''),
      bank_account_type: String(record.bank_account_type ?? 'savings'),
      resident_type: String(record.resident_type ?? 'resident'),
      verified,
      status: verified ? 'approved' : 'pending',
    },
  ];
}

/** The trial deposit has come back the next time the app asks. It fails for accounts that end in 0000. */
function checkDeposit(member: Member) {
  for (const bank of member.bank_accounts) {
    if (bank.verified !== null) continue;
    bank.verified = !bank.account_number.endsWith('0000');
    if (bank.verified) bank.status = 'approved';
  }
}

const isNamed = ({first_name}: Member) => Boolean(first_name) && first_name !== 'User';

const lacking = (fields: Fields, names: string[]) => names.filter(name => !fields[name]);

/**
 * The app takes `fatca_details` and `professional_details` as missing if they aren't listed, so they are
 * always there, empty when complete. `birth_place` is listed only if something is missing in it.
 */
function missingFields(member: Member) {
  const birthPlace = lacking(member.birth_place, ['city', 'country']);
  const plain = lacking(member, [
    'gender',
    'citizenship_type',
    'resident_type',
    'marital_status',
    'nationality',
  ]);
  return {
    member: [
      ...(isNamed(member) ? [] : ['first_name']),
      ...plain,
      {fatca_details: lacking(member.fatca_details, ['father_or_spouse_name', 'source_of_wealth'])},
      {
        // The app expects "annual_income" here, though the field is saved as "annual_income_bracket".
        professional_details: lacking(member.professional_details, [
          'occupation',
          'annual_income_bracket',
        ]).map(name => name.replace('_bracket', '')),
      },
      ...(birthPlace.length ? [{birth_place: birthPlace}] : []),
    ],
    // The KYC agencies already have the address of an approved member.
    addresses:
      member.kyc_status === 'approved' || member.addresses.length ? [] : [{address_type: 'resident'}],
  };
}

const BANK_PAPERS: unknown[] = ['passbook', 'bank_statement', 'bank_cheque'];

const isBankProved = ({bank_accounts, documents}: Member) =>
  bank_accounts.some(({verified}) => verified) ||
  documents.some(({document_type}) => BANK_PAPERS.includes(document_type));

const isComplete = (member: Member) =>
  isBankProved(member) &&
  (member.guardian_id !== null ||
    (member.pan !== null &&
      (member.nominees.length > 0 || member.no_nomination) &&
      Boolean(member.fatca_details.political_status) &&
      missingFields(member).member.every(
        field => typeof field === 'object' && !Object.values(field).flat().length,
      )));

/** Whether both contacts are verified. Minors and non-residents aren't asked for theirs. */
const isReachable = ({contacts}: Household, {guardian_id, resident_type}: Member) =>
  guardian_id !== null ||
  resident_type === 'non_resident' ||
  ['email', 'mobile_number'].every(type =>
    contacts.some(({contact_type, verified_at}) => contact_type === type && verified_at),
  );

/** Whether the app won't ask again: it polls for the status, or resumes with so little missing that it never gets to polling. */
const isLastQuestion = (household: Household, member: Member, context = '') =>
  context === 'Polling for registration status' ||
  (/^(Get registration|Add bank account) details/.test(context) && isReachable(household, member));

/** Submits the registration as soon as nothing is missing. */
function submit(member: Member) {
  if (member.account.registration_status === 'initiated' && isComplete(member))
    member.account.registration_status = 'in_progress';
}

/** Opens the accounts of submitted registrations, unless the KYC is still under way. */
export function openAccounts({members}: Household) {
  for (const {id, account, kyc_status} of members) {
    if (account.registration_status !== 'in_progress' || kyc_status === 'under_process') continue;
    account.registration_status = 'activated';
    account.account_number ??= String(20_000 + numberFor(`account ${id}`, 70_000));
  }
}

/** Takes the result of the video KYC, which also submits the registration. */
export function acceptVideoCheck(household: Household, memberId: unknown, status: unknown) {
  const member = memberOf(household, memberId);
  if (!member || !['auto_approved', 'needs_review'].includes(String(status))) return;
  member.kyc_status = status === 'auto_approved' ? 'approved' : 'under_process';
  member.account.registration_status = 'in_progress';
  collect(household, member);
}

/** Fills in what the KYC vendor's screens ask for. What the member has entered before stays. */
function collect(household: Household, member: Member) {
  if (!isNamed(member)) member.first_name = 'Ishaan Verma';
  if (member.is_primary && ['', 'User'].includes(household.name)) household.name = member.first_name;
  const told = registered(member.id, {
    first_name: member.first_name,
    date_of_birth: member.date_of_birth,
    gender: 'male',
    marital_status: 'single',
    pan: member.pan ?? undefined,
  });
  for (const name of [...PLAIN, 'nationality', 'tax_residence_country', 'tax_account_number'] as const)
    Object.assign(member, {[name]: member[name] ?? told[name]});
  for (const name of NESTED) member[name] = {...told[name], ...member[name]};
  for (const name of ['addresses', 'tax_details', 'nominees'] as const)
    if (!member[name].length) member[name] = told[name];
  if (!member.bank_accounts.some(({verified}) => verified)) member.bank_accounts = told.bank_accounts;
}

function answer(household: Household, member?: Member): Records {
  const user = {
    kind: 'user',
    id: household.user,
    lead_id: household.lead,
    name: household.name,
    blockers: [],
  };
  // Contacts from the KYC agencies belong to the first member, so they aren't sent for relatives.
  const items = household.contacts.filter(({source}) => source !== 'kyc' || member?.is_primary);
  const contacts = {kind: 'contact', items};
  if (!member) return [user, contacts];
  const {
    account,
    bank_accounts,
    documents,
    nominees,
    addresses,
    tax_details,
    pan,
    kyc_details_fetched_at,
    ...person
  } = member;
  const needsCard =
    person.citizenship_type === 'pio_oci' &&
    !documents.some(({document_type}) => document_type === 'pio_oci_card');
  const missing = missingFields(member);
  const records: Records = [
    needsCard ? {...user, blockers: [{name: 'member_document_pio_oci_card_document_not_available'}]} : user,
    contacts,
    {...person, kind: 'member', display_name: person.first_name, last_name: '', middle_name: ''},
    {kind: 'address', items: addresses},
    {kind: 'bank_account', items: bank_accounts.map(bank => ({...bank}))},
    ...(pan ? [{kind: 'pan', account_number: pan, kyc_details_fetched_at}] : []),
    {kind: 'document', items: documents},
    {kind: 'tax_detail', items: tax_details},
    {kind: 'nominee', items: nominees},
    {kind: 'product_account', ...account, discrepancies: []},
    {kind: 'missing_required_fields', items: [{member: missing.member}, {addresses: missing.addresses}]},
  ];
  checkDeposit(member);
  return records;
}

const BANKS: Record<string, string> = {KNKB: 'KONKAN BANK', SHYB: 'SAHYADRI BANK', MLWB: 'MALWA BANK'};

/** The bank branch of an IFSC code. Codes that begin with XXXX have none. */
export function branchOf(ifsc: string) {
  if (!/^[A-Z]{4}0[A-Z0-9]{6}$/.test(ifsc) || ifsc.startsWith('XXXX')) return undefined;
  const bank_name = BANKS[ifsc.slice(0, 4)] ?? `${ifsc.slice(0, 4)} BANK`;
  return {kind: 'bank_branch', bank_name, branch_name: 'CAMP', branch_city: 'PUNE', valid: true};
}

const PLACES: Record<string, [state: string, ...cities: string[]]> = {
  1: ['Delhi', 'New Delhi'],
  2: ['Uttar Pradesh', 'Lucknow', 'Kanpur'],
  3: ['Rajasthan', 'Jaipur', 'Udaipur'],
  4: ['Maharashtra', 'Pune', 'Mumbai'],
  5: ['Karnataka', 'Bengaluru', 'Mysuru'],
  6: ['Tamil Nadu', 'Chennai', 'Coimbatore'],
  7: ['West Bengal', 'Kolkata'],
  8: ['Jharkhand', 'Ranchi'],
};

/** The state and cities of a PIN code. Codes that begin with 9 are the army's, and aren't found. */
export function placeOf(pin: string) {
  const [state, ...cities] = (/^\d{6}$/.test(pin) && PLACES[pin.slice(0, 1)]) || [];
  return state ? {state, cities} : undefined;
}
