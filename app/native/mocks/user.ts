/*
 * Canned answers about a user: agreement, account and member, a list of action items, the full
 * profile with its members, and small answers about sync, link and password. The first three are
 * mostly fixed texts, tied together by one example id. The profile takes its people from family
 * instead, so names, ids and most account numbers follow that module. Small builders fill in the
 * fields that stay the same, and their callers pass what differs. Two further mocks are passed on
 * from their own modules, so that they can be imported from here too.
 */
import {contact, family, lead, type Person} from './family';
import {ASSETS, CONTENT, hexId, SITE, uuid} from './records';

export {investmentSummaryMock} from './investmentSummary';
export {meJsonMock} from './offerings';

// Agreement, account and member are the service's schema examples: placeholder texts, one id, and links in place of records.

const EXAMPLE_ID = uuid(0x300);
/**
 * One object shared by all the places that use it: a test that changed it in one answer would
 * change it in the others as well, so treat it as read-only.
 */
const link = {self_link: '/api/path?query_params=value'};

export const advisoryAgreementMock = {
  api_version: '0.1.0',
  context: 'set_by_client',
  id: 'string_value',
  lang: 'en',
  method: 'http_method',
  data: [
    {
      member_id: EXAMPLE_ID,
      signed_at: '2023-01-15T09:30:00Z',
      status: 'pending',
      url: `${SITE}/path/to/resource`,
    },
  ],
};

/**
 * Fields that could hold whole records, such as member or nominees, hold the link here, so code
 * that looks for a name or an address in them finds only self_link.
 */
export const investmentAccountDetailsMock = {
  api_version: '0.1.0',
  context: 'user',
  data: {
    account_number: '10000001',
    addresses: link,
    bank_accounts: link,
    etag: 'Its used for cache validation',
    id: EXAMPLE_ID,
    kind: 'product_account',
    member: link,
    name: 'Arjun',
    nominees: link,
    product_type: 'stocks',
    provider_name: 'nse',
    registration_status: 'activated',
    secondary_member: link,
    status: 'active',
    tertiary_member: link,
  },
  id: '1',
  method: 'get',
};

/**
 * id and user_id are the same example id, which the account's id and the agreement's member_id
 * carry too. Within the data, only the authorized contact comes from family; the other names are
 * fixed texts.
 */
export const memberDetailsMock = {
  api_version: '0.1.0',
  context: 'member',
  data: {
    addresses: [link],
    birth_details: {city: 'Pune', country: 'India', state: 'maharashtra'},
    contacts: [link],
    date_of_birth: '1986-07-14',
    display_name: 'Arjun',
    entity_type: 'individual',
    etag: 'Its used for cache validation',
    fatca_details: {
      father_name: 'Mohan',
      market_experience: 10,
      mother_maiden_name: 'Joshi',
      networth: 2500000.5,
      networth_on_date: '2022-12-31',
      other_source_of_wealth: 'other',
      political_status: 'politically_exposed',
      source_of_wealth: 'Salary',
    },
    first_name: 'Arjun',
    gender: 'male',
    id: EXAMPLE_ID,
    is_primary: true,
    kind: 'member',
    kyc_status: 'verified',
    last_name: 'Deshmukh',
    marital_status: 'single',
    masked_pan: 'XXXXX001A',
    middle_name: 'Mohan',
    nationality: 'India',
    non_individual_details: {
      authorized_personal: {
        email_id: contact.email,
        mobile_number: contact.mobile,
        name: family.holder.name,
      },
    },
    product_accounts: [link],
    profession_details: {
      annual_income: '>5 Lacs',
      company_name: 'KOVANTRA',
      designation: 'Product Manager',
      education: 'Graduation',
      industry: 'Investment Banking',
      occupation: 'Engineer',
    },
    profile_image: 'https://videos.example/thumbnails/1.jpg',
    salutation_title: 'Mr',
    status: 'active',
    tax_residence_country: 'India',
    user_id: EXAMPLE_ID,
  },
  method: 'member.get',
  response_id: '1',
};

const START_INVESTING =
  'kovantra://go/select_product_account?offeringTemplate=ala_carte&offeringCode=ala_carte&flow=invest';

/**
 * weblink is empty for every item, and criticality is low unless null is passed. Leaving the
 * argument out gives the default, so null must be written out, as the first item does. That item
 * is also the one whose completed is null rather than true or false.
 */
const actionItem = (
  title: string,
  description: string,
  completed: boolean | null,
  deeplink: string,
  image_link: string,
  criticality: 'low' | null = 'low',
) => ({description, title, completed, weblink: '', deeplink, image_link, criticality});

/**
 * Takes the bare file name: sip-checklist becomes /assets/checklist/sip-checklist.svg below
 * ASSETS.
 */
const checklistImage = (name: string) => `${ASSETS}/assets/checklist/${name}.svg`;

export const userActionItemsMock = {
  data: {
    kind: 'actions',
    actions: [
      actionItem(
        'Outdated SIPs Found',
        'New fund recommendations are out now.',
        null,
        'kovantra://go/transactions_screen?refreshTransaction=true&doNotInitializeAllTransaction=true',
        `${CONTENT}/wp-content/uploads/2024/03/sent-rocket.png`,
        null,
      ),
      actionItem(
        'Start investing',
        'Congrats on starting with your investing journey with Kovantra!',
        true,
        START_INVESTING,
        checklistImage('easy-withdrawal'),
      ),
      actionItem(
        'Get your financial plan',
        'Your financial plan is ready',
        true,
        'kovantra://go/financial_planner_tab',
        checklistImage('fp-tab-icon'),
      ),
      actionItem('Start an SIP', 'SIP started', true, START_INVESTING, checklistImage('sip-checklist')),
      actionItem(
        'Know your risk profile',
        'For a personalised investing strategy',
        false,
        'kovantra://go/survey',
        checklistImage('asset-allocation'),
      ),
      actionItem(
        'Upcoming Milestone',
        'Investment milestone of 25.0L achieved!. Up next 50.0L',
        true,
        '',
        checklistImage('asset-allocation-strategy-default'),
      ),
    ],
  },
  id: 'CannedActionItemList',
  context: null,
  method: 'actions.get',
  api_version: '1.0.0',
};

/**
 * In the profile a verified number has a region code and the email has null. The third contact
 * there is a blank number with an empty region and no time of verification. The times come with
 * and without a closing Z, so whatever parses them has to take both.
 */
const userContact = (
  contact_type: 'email' | 'mobile_number',
  communication_id: string,
  is_primary: boolean,
  region_code: string | null,
  verified_at: string | null,
) => ({communication_id, contact_type, etag: null, is_primary, kind: 'contact', region_code, verified_at});

/**
 * Only kyc is required. A missing marital or registration is sent as null, and a missing account
 * as active. For accountNumber, missing and null differ: missing takes the person's own number,
 * while null stays null, as for the son.
 */
type MemberStatus = {
  kyc: string;
  marital?: 'single' | 'married';
  registration?: 'activated' | 'initiated';
  account?: 'active' | 'deleted';
  /** When it isn't the person's own. */
  accountNumber?: string | null;
};

/** A member of the profile with the one account of theirs. */
const member = (
  person: Person,
  {
    kyc,
    marital,
    registration,
    account = 'active',
    accountNumber = String(person.accountNumber),
  }: MemberStatus,
) => ({
  date_of_birth: person.dateOfBirth,
  display_name: person.firstName,
  entity_type: 'individual',
  etag: null,
  first_name: person.firstName,
  gender: person.gender,
  id: person.id,
  is_primary: person === family.holder,
  kind: 'member',
  kyc_status: kyc,
  ...(person === family.holder && {citizenship_type: 'oci', resident_type: 'resident'}),
  last_name: '',
  marital_status: marital ?? null,
  masked_pan: person.pan && `XXXXXX${person.pan.slice(-4)}`,
  middle_name: '',
  nationality: 'India',
  product_accounts: [
    {
      account_number: accountNumber,
      etag: null,
      id: person.accountId,
      kind: 'product_account',
      member_id: person.id,
      name: person.firstName,
      product_type: 'MF',
      provider_name: 'winsoft',
      registration_status: registration ?? null,
      secondary_member_id: null,
      status: account,
      tertiary_member_id: null,
    },
  ],
  profile_image: null,
  salutation_title: null,
  status: 'active',
  tax_residence_country: person.pan ? 'IN' : null,
});

/**
 * People are compared with family.holder as objects, so a copy of the holder would be neither
 * primary nor given the citizenship fields. A PAN keeps its last four characters behind six X, so
 * ABCDE1234F reads XXXXXX234F. For a person without one, masked_pan stays the empty value it was
 * and the tax country is null.
 */
export const userDetailsMock = {
  api_version: '1.0.0',
  context: null,
  data: {
    contacts: [
      userContact('email', contact.email, true, null, '2021-03-08T10:12:45Z'),
      userContact('mobile_number', contact.mobile, true, '91', '2021-03-08T10:10:02'),
      userContact('mobile_number', '', false, '', null),
    ],
    etag: null,
    id: uuid(0x201),
    kind: 'user',
    lead_id: lead,
    members: [
      member(family.holder, {kyc: 'incomplete', marital: 'single', registration: 'activated'}),
      member(family.mother, {kyc: 'approved', marital: 'married', registration: 'activated'}),
      member(family.uncle, {kyc: 'pending', marital: 'single', account: 'deleted'}),
      member(family.holderAgain, {kyc: 'approved', marital: 'single', account: 'deleted'}),
      member(family.spouse, {kyc: 'approved', marital: 'married', registration: 'activated'}),
      member(family.father, {
        kyc: 'approved',
        marital: 'married',
        registration: 'activated',
        account: 'deleted',
      }),
      member(family.cousin, {
        kyc: 'pending',
        marital: 'single',
        registration: 'initiated',
        account: 'deleted',
        accountNumber: hexId(7).slice(-20),
      }),
      member(family.brother, {kyc: 'approved', marital: 'single', registration: 'activated'}),
      member(family.son, {kyc: 'not_available', registration: 'activated', accountNumber: null}),
    ],
    name: family.holder.name,
    subscription: {
      etag: null,
      fee_mode: 'distribution',
      kind: 'subscription',
      service_type: 'self_served',
      start_at: '2021-03-08T10:12:45Z',
    },
  },
  preferences: {email_subscription: false, sms_subscription: true, whatsapp_subscription: false},
  id: hexId(0x301),
  method: 'user.get',
};

/**
 * lead_id and auth_id are the same id here, so this answer can't show whether code mixes the two
 * up.
 */
export const userSyncDetailsMock = {
  api_version: '2.0.0',
  method: 'user.patch',
  context: null,
  data: {kind: 'lead', attributes: {lead_id: uuid(0x200), auth_id: uuid(0x200)}},
};

export const rmCustomerLinkMock = {data: {link: SITE}};

/**
 * The id is that of the user in userDetailsMock, so change both together.
 */
export const userPasswordCheckMock = {
  data: {attributes: {has_credential: true}, id: uuid(0x201), type: 'user'},
};
