/*
 * Builds the answer describing the signed-in user: the investors with their plans, the investment
 * accounts, the plan catalogue and the user's own plans. An investor starts as a blank record;
 * registering lays typical answers over it, and details of that person go on top. The holder's
 * plans are built once and used twice, in full under the investor and shortened in the user's
 * list. The helpers are constants, so they must be defined before the investors are built, which
 * happens as the module loads.
 */
import {userDataMock} from './dailyValues';
import {contact, family, goalPlans, lead, type Person} from './family';
import {cashManagement, offeringTemplates} from './offeringTemplates';
import {uuid} from './records';

/**
 * Only id is required, and null means the investor has no such plan yet, which gives a null
 * plan_id. Left-out amounts count as 0, the title falls back to the template's name and the
 * template to the plan's code.
 */
type Plan = {
  id: number | null;
  title?: string;
  template?: string;
  /** Rupees; none where nothing was ever invested. */
  value?: number;
  /**
   * Subtracted from the value to give gains: 230504.9874 less 205000 is 25504.9874 for the
   * holder's debt plan. The differences aren't rounded, so floating-point tails can show.
   */
  invested?: number;
  /**
   * Subtracted from the value to give returns, and may be negative. The holder's Cobaltis plan has
   * value 0 and flow -48210.5521, so its returns are 48210.5521 while its gains are 0.
   */
  flow?: number;
  /**
   * Becomes null when left out, and also serves as created_on in the user's own list.
   */
  since?: string;
};

/** A plan of an investor, and how it stands. */
const plan = (
  code: string,
  template_name: string,
  {id, title = template_name, template = code, value = 0, invested = 0, flow = 0, since}: Plan,
) => ({
  name: code,
  template_name,
  title,
  plan_id: id === null ? null : uuid(id),
  code,
  template_code: template,
  portfolio_detail: {
    current_value: value,
    amount_invested: invested,
    gains: value - invested,
    net_cash_flow: flow,
    returns: value - flow,
  },
  first_investment_date: since ?? null,
});

const genders = {male: 'M', female: 'F'};

/**
 * Blank investors hold this very object, while registered ones spread it into a new one. The
 * spread is shallow, so arrays that aren't replaced are still shared and shouldn't be changed in
 * place.
 */
const blankActions = {
  document_discrepant_investor_docs: [],
  data_discrepant_investor_docs: [],
  available_mandate_registration_types: [],
  bank_change_in_progress: null,
  active_mandate_methods: [],
  mandate_cancellation_requested: false,
};

/** An investor who has told nothing yet. */
const blank = (person: Person) => ({
  id: person.id,
  name: person.name,
  pan_number: person.pan,
  country_of_birth_id: null,
  investor_type_id: 1,
  aadhaar_number: null,
  gross_annual_income: null,
  city_of_birth: null,
  source_of_wealth: null,
  occupation: null,
  gender: genders[person.gender],
  no_nomination: null,
  politically_exposed_person: null,
  related_to_politically_exposed_person: null,
  marital_status: null,
  date_of_birth: person.dateOfBirth,
  nationality_id: 1,
  registration_state: 'initiated',
  profile_image_url: null,
  account_status: null,
  account_closure_notes: null,
  e_kyc_investor: false,
  us_ca_resident: false,
  esign_status: 'completed',
  ecas_investor: false,
  is_registration_completed: false,
  is_minimum_registration_completed: false,
  merger_company: null,
  lead_id: lead,
  block_nkyc: null,
  ipv_approved: false,
  ipv_completed: false,
  bank_account_attributes: null,
  minor_has_guardian_bank_account: false,
  investor_documents_attributes: null,
  tax_residency_attributes: null,
  tax_residency_india: null,
  relations_attributes: null,
  address_attributes: {},
  nominee_attributes: null,
  name_attributes: null,
  guardian_relationship: null,
  guardian_id: null,
  kyc_name: '',
  kyc_name_match: false,
  kyc_status: 'not_done',
  mandate_status: null,
  investor_user_relationship: 'Self',
  actions: blankActions,
  offerings: [],
  is_bse: false,
  account_type: 'rta',
  is_transaction_enabled: false,
  accepted_transaction: false,
  'address_confirmed?': false,
  delegated_investor: false,
  supported_features: [],
  offering_data: [],
});

/**
 * Offered by default to registered investors, whose mandate is still pending. The holder's mandate
 * is approved, and his own actions start again from blankActions, so this list is empty for him.
 */
const mandateTypes = [{type: 'e_mandate', actor: 'server', provider: 'TP'}, {type: 'paper_mandate'}];

/** An investor who has registered. */
const registered = (person: Person, own: object) => ({
  ...blank(person),
  country_of_birth_id: 106,
  occupation: 'Private Sector Service',
  no_nomination: true,
  politically_exposed_person: false,
  related_to_politically_exposed_person: false,
  marital_status: 'Single',
  registration_state: 'activated',
  esign_status: 'pending',
  bank_account_attributes: {
    account_holder_name: person.name,
    bank_account_type_id: 1,
    ifsc_code: 'KVTR0000001',
    verified: true,
    account_number: `50XXXXXX${bankDigits(person)}`,
    instant_verification_attributes: {},
  },
  tax_residency_india: true,
  name_attributes: {
    first_name: person.firstName,
    last_name: person.lastName,
    salutation: person.gender === 'male' ? 'Mr' : 'Mrs',
  },
  kyc_name: null,
  kyc_name_match: true,
  kyc_status: 'approved',
  mandate_status: 'pending',
  actions: {
    ...blankActions,
    available_mandate_registration_types: mandateTypes,
    bank_change_in_progress: false,
  },
  'address_confirmed?': true,
  ...own,
});

/**
 * Defined below registered, which uses it. That works because registered is first called further
 * down, when this constant has its value; building an investor above this line would throw a
 * ReferenceError.
 */
const bankDigits = ({accountNumber}: Person) => String(accountNumber).slice(-4);

/**
 * The salutation follows from the relation: Mr for a father, Mrs for a mother. Names aren't
 * trimmed, so the space in 'Mohan ' reaches the data.
 */
const relation = (relation_type: 'FATHER' | 'MOTHER', first_name: string, last_name = 'Deshmukh') => ({
  salutation: relation_type === 'FATHER' ? 'Mr' : 'Mrs',
  first_name,
  middle_name: null,
  last_name,
  relation_type,
});

/**
 * City, state and postcode are the same for everyone; only the first line and the proof vary. That
 * line may hold line breaks of either kind or commas. The identifier has to be passed even when it
 * is null, while the expiry date may be left out.
 */
const address = (
  line_1: string,
  proof: string,
  identifier: string | null,
  expiry_date: string | null = null,
) => ({
  line_1,
  pincode: '411004',
  city_name: 'Pune',
  state_name: 'Maharashtra',
  country_id: 1,
  address_proof_identifier: identifier,
  address_proof_type: proof,
  expiry_date,
});

/**
 * Nothing here checks the shares, so the callers must make them add up to 100 for each investor:
 * 50 and 50 for the mother, 100 for the spouse.
 */
const nominee = ({name, dateOfBirth}: Person, relationship: string, percentage: number) => ({
  name,
  relationship,
  date_of_birth: dateOfBirth,
  nominee_address: '12 Tulsi Lane\nDeccan Gymkhana\nPune',
  guardian_name: null,
  percentage,
  pan_number: null,
});

/** A link that was signed for half an hour, long ago, with an invented key. */
const signedImage = (number: number, file: string) =>
  `https://storage.kovantra.example/investor_profile_images/profile_image/${number}/${file}?${new URLSearchParams(
    {
      'X-Amz-Expires': '1800',
      'X-Amz-Date': '20230102T101500Z',
      'X-Amz-Algorithm': 'AWS4-HMAC-SHA256',
      'X-Amz-Credential': 'INVENTED-KEY/20230102/ap-south-1/s3/aws4_request',
      'X-Amz-SignedHeaders': 'host',
      'X-Amz-Signature': '0'.repeat(64),
    },
  )}`;

const CORE = 'Core Mutual Fund Portfolio';

/**
 * Plans made for a goal have a code of their own, so they must name their template; otherwise
 * template_code would repeat the goal's code and not lead to the catalogue entry, such as
 * financial_freedom.
 */
const holderPlans = [
  plan('cobaltis', 'Cobaltis', {id: 0x401, flow: -48210.5521, since: '2016-09-05'}),
  plan('ala_carte', CORE, {
    title: 'Long Term Portfolio',
    id: 0x402,
    value: 1176099.1263,
    invested: 939864.8969,
    flow: 869238.7176,
    since: '2017-06-05',
  }),
  plan('liquid', 'Emergency Fund', {id: 0x403, flow: -1320.0874, since: '2018-03-12'}),
  plan('debt', 'Short Term Money', {
    id: 0x404,
    value: 230504.9874,
    invested: 205000,
    flow: 205000,
    since: '2018-08-20',
  }),
  plan(goalPlans.child, 'Sproutel', {
    title: `Sproutel for ${family.son.lastName}`,
    template: 'child_crorepati',
    id: 0x405,
    value: 89365.7674,
    invested: 65960,
    flow: 63381.9334,
    since: '2018-05-02',
  }),
  plan(goalPlans.retirement, 'Dunmere', {
    template: 'financial_freedom',
    id: 0x406,
    value: 521428.6099,
    invested: 365000,
    flow: 362108.9682,
    since: '2019-08-01',
  }),
];

/**
 * What is passed as own details replaces whole top-level fields. An upper-case name therefore
 * changes only the investor's name, while the bank account holder and the name parts still come
 * from the person, and a new actions object must bring all of its fields along. The son is the
 * only one left blank, with the holder as his guardian.
 */
const investors = [
  registered(family.holder, {
    aadhaar_number: '000000000001',
    gross_annual_income: 6,
    city_of_birth: 'Pune',
    source_of_wealth: 'Salary',
    profile_image_url: signedImage(101, 'arjun.jpg'),
    relations_attributes: [relation('FATHER', 'Mohan '), relation('MOTHER', 'Savitri ')],
    address_attributes: address('12 Tulsi Lane\r\nDeccan Gymkhana\r\nNear the library', 'Passport', null),
    mandate_status: 'approved',
    actions: {...blankActions, bank_change_in_progress: false, active_mandate_methods: ['NACH']},
    offerings: holderPlans,
    supported_features: [
      {name: 'one_time_switch', offering_template_codes: ['equity', 'cobaltis']},
      {name: 'offering_upgrade', offering_template_codes: ['cash_management_plan']},
    ],
    offering_data: [cashManagement],
  }),
  registered(family.mother, {
    name: family.mother.name.toUpperCase(),
    aadhaar_number: '000000000002',
    gross_annual_income: 1,
    city_of_birth: 'PUNE',
    source_of_wealth: 'Rental Income',
    occupation: 'Housewife',
    no_nomination: false,
    marital_status: 'Married',
    ipv_completed: true,
    relations_attributes: [relation('FATHER', 'Govind', 'Joshi '), relation('MOTHER', 'Sharada', 'Joshi')],
    address_attributes: address('12 Tulsi Lane\nDeccan Gymkhana', 'Aadhaar Card (UID)', '000000000002'),
    nominee_attributes: [nominee(family.holder, 'Son', 50), nominee(family.brother, 'Son', 50)],
    investor_user_relationship: 'Mother',
    offerings: [
      plan('ala_carte', CORE, {id: 0x407}),
      plan('liquid', 'Emergency Fund', {id: null}),
      plan(goalPlans.motherRetirement, 'Dunmere', {template: 'financial_freedom', id: 0x408}),
      plan('elss', 'Tax Saver', {id: 0x409}),
    ],
  }),
  registered(family.spouse, {
    gross_annual_income: 5,
    city_of_birth: 'Nashik',
    source_of_wealth: 'Others',
    no_nomination: false,
    marital_status: 'Married',
    profile_image_url: signedImage(105, 'kavya.jpg'),
    relations_attributes: [relation('FATHER', 'Sudhir', 'Patil')],
    address_attributes: address('12 Tulsi Lane, Deccan Gymkhana', 'CAMS KRA Portal', 'not applicable'),
    nominee_attributes: [nominee(family.holder, 'Husband', 100)],
    investor_user_relationship: 'Wife',
    offerings: [
      plan('debt', 'Short Term Money', {
        id: 0x40a,
        value: 286958.7162,
        invested: 260000,
        flow: 260000,
        since: '2020-10-05',
      }),
      plan('ala_carte', CORE, {id: 0x40b}),
    ],
  }),
  registered(family.holderAgain, {
    name: family.holder.name.toUpperCase(),
    gross_annual_income: 2.99,
    city_of_birth: 'Poona',
    source_of_wealth: 'Salary',
    relations_attributes: [relation('FATHER', 'Mohan')],
    address_attributes: address('12 Tulsi Lane, Deccan Gymkhana', 'Passport', 'A0000001', '2027-06-30'),
    offerings: [plan('ala_carte', CORE, {id: 0x40c}), plan('elss', 'Tax Saver', {id: 0x40d})],
  }),
  {
    ...blank(family.son),
    guardian_relationship: 'Father',
    guardian_id: family.holder.id,
    investor_user_relationship: 'Son',
  },
];

/**
 * Where the person has no pan, the && passes that empty value on in place of both bank fields, and
 * the account digits are never read.
 */
const investmentAccount = (person: Person, operating_instruction_type: 'Singly' | null) => ({
  investment_account_id: person.accountNumber,
  first_investor_id: person.id,
  second_investor_id: null,
  third_investor_id: null,
  first_investor_name: person.name,
  second_investor_name: null,
  third_investor_name: null,
  operating_instruction_type,
  first_investor: {
    bank_account_number: person.pan && `XXXXXXXX${bankDigits(person)}`,
    bank_account_type: person.pan && 'Savings Account',
  },
});

/**
 * Found by identity, so the entries must be the objects in family itself; a copy with the same
 * fields wouldn't match. Their accounts get null as operating instruction.
 */
const neverOperated: Person[] = [family.cousin, family.son];

/**
 * Accounts are made for each member of family, so the brother and the cousin have one without
 * being among the investors. The top-level offering_data is the full catalogue, unlike the
 * holder's, which holds just the cash management plan. The user's list drops the amounts and calls
 * each plan active, even those worth 0.
 */
export const meJsonMock = {
  data: {
    id: uuid(0x201),
    name: family.holder.name,
    email: contact.email,
    india_mobile_number: contact.mobile,
    investors,
    default_investor_id: family.holder.id,
    is_email_confirmed: true,
    lead_id: lead,
    last_sign_in_at: '2023-01-02T15:40:12+05:30',
    overseas_mobile_number: '',
    overseas_country_code: '',
    read_only_mode: false,
    is_mobile_confirmed: true,
    client_type: 'Distribution',
    client_segment: 'defence',
    investment_accounts: Object.values(family).map(person =>
      investmentAccount(person, neverOperated.includes(person) ? null : 'Singly'),
    ),
  },
  offering_data: offeringTemplates,
  user_offerings: holderPlans.map(({code, template_code, title, plan_id, first_investment_date}) => ({
    code,
    template_code,
    title,
    status: 'active',
    created_on: first_investment_date,
    plan_id,
  })),
  user_data: {data: userDataMock},
};
