export type Fields = Record<string, unknown>;

/** Forms leave fields out. */
export const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));

export type Contact = {
  contact_type: 'email' | 'mobile_number';
  communication_id: string;
  is_primary: boolean;
  region_code: string | null;
  verified_at: string | null;
  source?: 'kyc';
};

type BankAccount = {
  id: string;
  bank_name: string;
  branch_name: string;
  ifsc_code: string;
  account_number: string;
  bank_account_type: string;
  resident_type: string;
  /** Null until the trial deposit has come back. */
  verified: boolean | null;
  status: 'approved' | 'pending';
};

type Account = {
  id: string;
  account_number: string | null;
  provider_name: string;
  registration_status: 'activated' | 'in_progress' | 'initiated' | 'discrepant' | null;
  status: string;
};

export type Member = {
  id: string;
  is_primary: boolean;
  status: 'active' | 'archived';
  first_name: string;
  gender: string | null;
  date_of_birth: string | null;
  kyc_status: string;
  marital_status: string | null;
  citizenship_type: string | null;
  resident_type: string | null;
  entity_type: string | null;
  nationality: string | null;
  tax_residence_country: string | null;
  tax_account_number: string | null;
  primary_member_relationship: string | null;
  guardian_id: string | null;
  guardian_relation: string | null;
  fee_mode: 'distribution' | 'advisory';
  advisory_agreement_signed_at: string | null;
  /** Moved to direct funds, and the signature for the new account isn't filed yet. */
  owesSignature?: boolean;
  pan: string | null;
  kyc_details_fetched_at: string | null;
  fatca_details: Fields;
  professional_details: Fields;
  birth_place: Fields;
  addresses: Fields[];
  documents: Fields[];
  tax_details: Fields[];
  nominees: Fields[];
  no_nomination: boolean;
  bank_accounts: BankAccount[];
  /** The highest sum that the bank may take by itself; null without a mandate. */
  mandate: number | null;
  /** Addresses for payments by UPI, the last used first. */
  upi: {id: string; account: string}[];
  /** The address that was entered last, and how often the app has asked after it. It joins the others once verified. */
  unverifiedUpi?: {id: string; account: string; asked: number};
  /** The registration or upgrade of a mandate that was begun last. */
  mandateAttempt?: {id: string; way: 'bank' | 'upi' | 'exchange'; limit: number; hasFailed?: boolean};
  /** Where the investor's bank is not like most. */
  bank?: {
    hasCheckout?: boolean;
    closed?: 'upi' | 'net_banking';
    isPaperOnly?: boolean;
    isUpgrading?: boolean;
  };
  account: Account;
  /** Where the account's folios have another contact than the login. */
  folioContacts?: Contact[];
  /** A second account with records of its own, and the folios that belong to it. */
  second?: AccountRecords & {folios: string[]};
};

/** What is registered on one account. A member holds those of their first themselves. */
export type AccountRecords = {
  account: Account;
  addresses: Fields[];
  nominees: Fields[];
  bank_accounts: BankAccount[];
  folioContacts?: Contact[];
};

export const accountsOf = (member: Member): AccountRecords[] =>
  member.second ? [member, member.second] : [member];

export const accountOfFolio = (member: Member, folio: unknown): AccountRecords =>
  member.second?.folios.includes(String(folio)) ? member.second : member;

/** One fund's part of an instruction. */
export type Share = {
  fund: string;
  amount: number;
  units?: number;
  all?: boolean;
  folio?: string;
  /** The fund that a switch buys. */
  into?: string;
};

/** The plan of whatever is held elsewhere. */
export const OUTSIDE = 'outside_kovantra';

type Does = 'Investment' | 'Withdrawal' | 'Switch';

/** An order, once or every month. Its instalments and the units they bought follow from it and the date. */
export type Instruction = {
  id: string;
  number: number;
  member: string;
  plan: string;
  does: Does;
  /** Instalments, a month apart. */
  times: number;
  monthly: boolean;
  /** A week apart instead. */
  weekly?: boolean;
  start: string;
  shares: Share[];
  stepUp: number;
  /** Months that had gone by since the last step-up when a changed SIP began, if it keeps its anniversary. */
  sinceStepUp?: number;
  /** No instalment falls due from this day on. */
  end?: string;
  skipped: string[];
  /** Days on which the bank didn't let the mandate take the money. */
  refused?: string[];
  /** Times in which no mandate let the bank pay: nothing is debited then. */
  unbacked?: {from: string; to?: string}[];
  /** Refused orders that were placed again. */
  retried?: string[];
  /** A refused instalment also lists an order that the house has withdrawn. */
  hasInvalidOrder?: boolean;
  /** Funds whose houses turned the order down. */
  rejected?: string[];
  /** The shares as they were first ordered, where the house has changed them since. */
  asked?: number[];
  /** It came into the books by another way than an order in the app. */
  entry?: 'transferred_in' | 'transferred_out' | 'offline';
  /** The instruction that goes on from this one: the SIP after its first payment, the purchase after a sale. */
  next?: string;
  /** The audit's switch into liquid funds that this sale completes. */
  completes?: string;
  /** Set where the investor pays by hand; without it the bank's mandate pays. */
  payment?: 'waiting' | 'initiated' | 'paid' | 'failed';
  mode?: string;
  /** Where the request for the payment went, and how often the app has asked after it. */
  upiRequest?: {address: string; asked: number};
  /** Taken without the password that was due. */
  isUnconfirmed?: boolean;
  /** One of the two parts of an investment above the mandate's limit. */
  stagger?: 'PARENT' | 'CHILD';
  /** The second part of an audit's purchase, which goes with the first when its sale is cancelled. */
  rest?: string;
  intent?: string;
  /** Bought at another house, and known from a statement. */
  outside?: boolean;
};

/** What isn't a mutual fund: a deposit, shares, a flat. */
export type Asset = {
  id: string;
  member: string;
  group: string;
  product: string;
  asset_class: string;
  sub_asset_class: string;
  name: string;
  issuer_id: string;
  issuer_name: string;
  source: string;
  start: string;
  units: number;
  cost: number;
  /** The plan that the investor counts it to. */
  plan?: string;
  /** Where the value follows a price, its growth and swing in a year; else the value stands as entered. */
  price?: {growth: number; swing: number};
  value?: number;
  annotations?: Fields;
  updated?: string;
};

export type Plan = {
  code: string;
  template_code: string;
  title: string;
  status: 'active' | 'closed' | 'draft';
  created_on: string;
  plan_id: string;
  /** What was asked for when the investor made the plan. */
  request?: unknown;
};

/** A fund that the investor counts to another plan from some day on, with all that was bought until then. */
export type Move = {fund: string; folio: string; from: string; to: string; on: string; after: number};

/** Holdings that were read from a statement. */
export type Statement = {
  id: string;
  status: 'pending' | 'processed' | 'failed';
  failure_reason: string | null;
  kind: 'cams' | 'nsdl';
  member: string;
  /** How often the app has asked after it. */
  asked: number;
  updated_at: string;
};

export type Household = {
  lead: string;
  /** False until the first registration has made the user. */
  exists: boolean;
  user: string;
  name: string;
  contacts: Contact[];
  preferences: Record<'email_subscription' | 'sms_subscription' | 'whatsapp_subscription', boolean>;
  subscription: {
    fee_mode: string;
    service_channel: string;
    subscription_code?: string;
    /** What was paid for runs from here to `end_at`. */
    start_at: string | null;
    end_at?: string | null;
    fee_mode_switched_at?: string;
  };
  /** Has asked for a call about the direct plan, and not changed plans since. */
  wantsDirect?: boolean;
  created_at: string;
  /** The rows of funds that are held elsewhere name no member. */
  hidesOwners?: boolean;
  members: Member[];
  plans: Plan[];
  instructions: Instruction[];
  moves: Move[];
  assets: Asset[];
  policies: Fields[];
  loans: Fields[];
  features: Record<string, unknown>;
  /** What a member may not do, by member and feature, with the reason that they are told. */
  barred?: Record<string, Record<string, string>>;
  /** The growth strategy that an investor chose for a plan, by plan and investor. */
  strategies: Record<string, Fields>;
  statements: Statement[];
  /** How often the registrars can still be asked for a statement this month. */
  requestsLeft: number;
  /** What the fund houses' registrars know differently, and whether they ask for a password before units are sold. */
  registrar: {email?: string; mobile_number?: string; hasPassword: boolean};
  /** When each investor followed the audit's advice, for funds held here and elsewhere. */
  audit: Record<'internal' | 'external', Record<string, string>>;
  /** Where the audit does more than advise to leave poor funds whole. */
  review?: {
    /** Funds below a fiftieth of the portfolio are to go too. */
    findsClutter?: boolean;
    /** How much may stay in a poor fund, by its code. */
    keeps?: Record<string, number>;
    /** Plans whose orders don't get through. */
    failing?: string[];
    /** No new report can be asked for. */
    isFinal?: boolean;
    /** Amounts come as texts. */
    writesAmounts?: boolean;
  };
  /** Requests to change a contact, a nominee or an address. */
  changes: Fields[];
  /** What the investor told about themselves to track shares or insurance. */
  profiles: Fields[];
  userData: {type: string; schema_version: string; data: Fields}[];
  financialData?: Fields;
  /** The books have some funds' categories in words, and some as codes. */
  writesWords?: boolean;
  /** Rises with every change that moves a figure. */
  version: number;
};

export function emptyHousehold(
  lead: string,
  name: string,
  mobile?: string,
  email?: string,
  verified = '2024-01-15T06:30:00Z',
): Household {
  const contacts: Contact[] = [];
  const contact = {is_primary: true, verified_at: verified};
  if (email) contacts.push({...contact, contact_type: 'email', communication_id: email, region_code: null});
  if (mobile)
    contacts.push({...contact, contact_type: 'mobile_number', communication_id: mobile, region_code: '91'});
  return {
    lead,
    exists: false,
    user: `user-${lead}`,
    name,
    contacts,
    preferences: {email_subscription: true, sms_subscription: true, whatsapp_subscription: false},
    subscription: {fee_mode: 'distribution', service_channel: 'self_served', start_at: null},
    created_at: verified,
    members: [],
    plans: [],
    instructions: [],
    moves: [],
    assets: [],
    policies: [],
    loans: [],
    features: {project_genesis: false, genesis_web: false, assisted_service: false},
    strategies: {},
    statements: [],
    requestsLeft: 3,
    registrar: {hasPassword: true},
    audit: {internal: {}, external: {}},
    changes: [],
    profiles: [],
    userData: [],
    version: 1,
  };
}

/** A member of whom only the name is known. */
export const newMember = (id: string, first_name: string, is_primary: boolean): Member => ({
  id,
  is_primary,
  status: 'active',
  first_name,
  gender: null,
  date_of_birth: null,
  kyc_status: 'not_available',
  marital_status: null,
  citizenship_type: null,
  resident_type: null,
  entity_type: null,
  nationality: null,
  tax_residence_country: null,
  tax_account_number: null,
  primary_member_relationship: null,
  guardian_id: null,
  guardian_relation: null,
  fee_mode: 'distribution',
  advisory_agreement_signed_at: null,
  pan: null,
  kyc_details_fetched_at: null,
  fatca_details: {},
  professional_details: {},
  birth_place: {},
  addresses: [],
  documents: [],
  tax_details: [],
  nominees: [],
  no_nomination: false,
  bank_accounts: [],
  mandate: null,
  upi: [],
  account: {
    id: `account-${id}`,
    account_number: null,
    provider_name: 'rta',
    registration_status: 'initiated',
    status: 'active',
  },
});

/** A member who goes on as another keeps the name of the first, and with it the folios. */
export const baseOf = (member: string) => member.split('~')[0] ?? '';

/** The member with this id, or nobody. */
export const memberOf = (household: Household, id: unknown) =>
  household.members.find(member => member.id === id);

/** What is kept about the investor under names of the app's own. */
export const propertiesOf = ({userData}: Household): Fields =>
  userData.find(({type}) => type === 'user_properties')?.data ?? {};

/** How much risk the investor can bear and likes, once they have told. */
export const riskProfileOf = (household: Household) =>
  propertiesOf(household).asset_allocation as {ability: string; willingness: string} | undefined;
