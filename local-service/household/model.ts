export type Fields = Record<string, unknown>;

/** The value as a text; fields that a form leaves out become empty. */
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
  /** Null while the trial deposit that checks the account is under way. */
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
  /** Has moved to direct funds, but hasn't handed in the signature for the new account. */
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
  /** The highest amount that the bank may debit by itself; null without a mandate. */
  mandate: number | null;
  /** The UPI ids, with the last used first. */
  upi: {id: string; account: string}[];
  /** The UPI id that was entered last, and how often the app has asked about it. Once verified it moves to `upi`. */
  unverifiedUpi?: {id: string; account: string; asked: number};
  /** The mandate registration or upgrade that was begun last. */
  mandateAttempt?: {id: string; way: 'bank' | 'upi' | 'exchange'; limit: number; hasFailed?: boolean};
  /** For investors whose bank offers other ways to pay than most. */
  bank?: {
    hasCheckout?: boolean;
    closed?: 'upi' | 'net_banking';
    isPaperOnly?: boolean;
    isUpgrading?: boolean;
  };
  account: Account;
  /** The contacts on the account's folios, where they differ from those of the login. */
  folioContacts?: Contact[];
  /** A second account with records of its own, and the folios that belong to it. */
  second?: AccountRecords & {folios: string[]};
};

/** What is registered for one account. For a member's first account these fields stand on the member itself. */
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

/** The plan code of everything that is held elsewhere. */
export const OUTSIDE = 'outside_kovantra';

type Does = 'Investment' | 'Withdrawal' | 'Switch';

/** An order, once or every month. Its instalments and the units they bought follow from it and the date. */
export type Instruction = {
  id: string;
  number: number;
  member: string;
  plan: string;
  does: Does;
  /** The number of instalments. */
  times: number;
  monthly: boolean;
  /** Instalments are a week apart instead of a month. */
  weekly?: boolean;
  start: string;
  shares: Share[];
  stepUp: number;
  /** For a changed SIP that keeps its yearly step-up date: months from the last step-up to the new start. */
  sinceStepUp?: number;
  /** No instalment falls due from this day on. */
  end?: string;
  skipped: string[];
  /** Days on which the bank refused to debit an instalment. */
  refused?: string[];
  /** Periods without a valid mandate: nothing is debited then. */
  unbacked?: {from: string; to?: string}[];
  /** Ids of refused orders that were placed again. */
  retried?: string[];
  /** Refused instalments also list an order that the fund house has withdrawn. */
  hasInvalidOrder?: boolean;
  /** Codes of funds whose houses rejected the order. */
  rejected?: string[];
  /** The amounts as first ordered, where the fund house has changed them since. */
  asked?: number[];
  /** Set where the transaction wasn't ordered in the app. */
  entry?: 'transferred_in' | 'transferred_out' | 'offline';
  /** The id of the instruction that follows: the SIP after its first payment, or the purchase after a sale. */
  next?: string;
  /** The id of the audit's switch into liquid funds which this sale now sells. */
  completes?: string;
  /** Set where the investor pays by hand; without it the bank's mandate pays. */
  payment?: 'waiting' | 'initiated' | 'paid' | 'failed';
  mode?: string;
  /** The UPI id that got the payment request, when, and how often the app has asked about it. */
  upiRequest?: {address: string; sentAt: string; asked: number};
  /** Accepted without the one-time password that it needs. */
  isUnconfirmed?: boolean;
  /** One of the two parts of an investment above the mandate's limit. */
  stagger?: 'PARENT' | 'CHILD';
  /** The id of the second part of an audit's purchase, which is cancelled together with the first. */
  rest?: string;
  intent?: string;
  /** Bought elsewhere, and known only from a statement. */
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
  /** The plan that the investor has assigned this to. */
  plan?: string;
  /** Yearly growth and swing, where the value follows a price. Other values stay as entered. */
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
  /** The request with which the investor made the plan. */
  request?: unknown;
};

/** A holding that the investor moved to another plan. `after` is the number of the last order before the move. */
export type Move = {fund: string; folio: string; from: string; to: string; on: string; after: number};

/** Holdings that were read from a statement. */
export type Statement = {
  id: string;
  status: 'pending' | 'processed' | 'failed';
  failure_reason: string | null;
  kind: 'cams' | 'nsdl';
  member: string;
  /** How often the app has asked whether it is processed. */
  asked: number;
  updated_at: string;
};

export type Household = {
  lead: string;
  /** False until the first registration call has created the user. */
  exists: boolean;
  user: string;
  name: string;
  contacts: Contact[];
  preferences: Record<'email_subscription' | 'sms_subscription' | 'whatsapp_subscription', boolean>;
  subscription: {
    fee_mode: string;
    service_channel: string;
    subscription_code?: string;
    /** When the paid time begins; it ends at `end_at`. */
    start_at: string | null;
    end_at?: string | null;
    fee_mode_switched_at?: string;
  };
  /** Has asked for a call about the direct plan, and not changed plans since. */
  wantsDirect?: boolean;
  created_at: string;
  /** Funds held elsewhere are listed without their member. */
  hidesOwners?: boolean;
  members: Member[];
  plans: Plan[];
  instructions: Instruction[];
  moves: Move[];
  assets: Asset[];
  policies: Fields[];
  loans: Fields[];
  features: Record<string, unknown>;
  /** What a member isn't allowed to do, by member and feature, with the reason to show. */
  barred?: Record<string, Record<string, string>>;
  /** The growth strategy that an investor chose for a plan, by plan and investor. */
  strategies: Record<string, Fields>;
  statements: Statement[];
  /** How many statements can still be requested from the registrars this month. */
  requestsLeft: number;
  /** Contacts that the registrars have on record, if different, and whether they ask for a password before units are sold. */
  registrar: {email?: string; mobile_number?: string; hasPassword: boolean};
  /** When each investor followed the audit's advice, for funds held here and elsewhere. */
  audit: Record<'internal' | 'external', Record<string, string>>;
  /** Set where the audit recommends more than to sell poor funds completely. */
  review?: {
    /** Also recommends to sell funds below 2% of the portfolio. */
    findsClutter?: boolean;
    /** How many rupees stay in a poor fund, by its code. */
    keeps?: Record<string, number>;
    /** Codes of plans whose audit orders fail. */
    failing?: string[];
    /** No new report can be requested. */
    isFinal?: boolean;
    /** Amounts are answered as texts. */
    writesAmounts?: boolean;
  };
  /** Requests to change a contact, a nominee or an address. */
  changes: Fields[];
  /** What the investor told about themselves to track shares or insurance. */
  profiles: Fields[];
  userData: {type: string; schema_version: string; data: Fields}[];
  financialData?: Fields;
  /** Some funds' categories are answered in words instead of codes. */
  writesWords?: boolean;
  /** Raised by every change that affects a figure. */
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

/** The id that a member had before moving to another plan, without the suffix ("~3") of the new id. Folios depend on it. */
export const baseOf = (member: string) => member.split('~')[0] ?? '';

/** The member with this id, or nobody. */
export const memberOf = (household: Household, id: unknown) =>
  household.members.find(member => member.id === id);

/** Properties of the investor that the app stores here. */
export const propertiesOf = ({userData}: Household): Fields =>
  userData.find(({type}) => type === 'user_properties')?.data ?? {};

/** How much risk the investor can bear and is willing to take; undefined before the survey. */
export const riskProfileOf = (household: Household) =>
  propertiesOf(household).asset_allocation as {ability: string; willingness: string} | undefined;
