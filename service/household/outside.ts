/*
 * Keeps what a household holds elsewhere: deposits, government schemes, property, loans,
 * insurance, and the funds and stocks that statements bring. Form entries arrive as loose fields,
 * are made into text and numbers, and become complete records. Assets go through save, which
 * creates or updates in one step, while loans and policies are replaced in lists of their own.
 * Imported funds are written as instructions, not as assets. The household's version rises with
 * changes, so code that adds another way to change it has to raise it too.
 */
import {addDays, addMonths, daysBetween} from './days';
import {newId} from './ids';
import type {Asset, Fields, Household} from './model';

/**
 * Missing input and text that isn't a number both count as 0, so the sums below never meet NaN
 * from a form field.
 */
const number = (value: unknown) => Number(value ?? 0) || 0;
/**
 * Null and undefined alone become empty text; a 0 or false is kept as its word.
 */
const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));

// Government schemes

const NPS = 'National Pension Scheme';
const NPS_CLASSES = [
  'Scheme E - Equity',
  'Scheme G - Government securities',
  'Scheme C - Corporate Debt',
  'Scheme A - Alternative Investment Funds',
];
/**
 * Rows are read by position: saveScheme takes the name from the second place and the product from
 * the third. The pension scheme is recognised by its name, and its product there comes from the
 * tier, not from this table.
 */
const SCHEMES: [id: number, name: string, product: string][] = [
  [1, 'Employee Provident Fund', 'EPF'],
  [2, NPS, 'NPS_TIER_1'],
  [3, 'Public Provident Fund', 'PPF'],
  [4, 'General Provident Fund', 'GENERAL_PROVIDENT_FUND'],
  [5, 'Sukanya Samridhi Yojna', 'SUKANYA_SAMRIDHI_YOJNA'],
  [6, 'National Saving Certificate', 'NSC'],
  [7, 'Senior Citizen Saving Scheme', 'SENIOR_CITIZEN_SAVING_SCHEME'],
];

/**
 * Two tiers with two funds and four classes give 16 rows. The ids are 10 and 11 in Tier 1, 20 and
 * 21 in Tier 2, and one id is shared by the four classes of its fund.
 */
const npsFunds = ['Tier 1', 'Tier 2'].flatMap((tier_type, tier) =>
  ['Konkan Pension Fund', 'Himadri Pension Fund'].flatMap((fund_name, place) =>
    NPS_CLASSES.map(asset_class_name => ({
      fund_id: 10 * (tier + 1) + place,
      fund_name,
      tier_type,
      asset_class_name,
    })),
  ),
);

/**
 * The pension scheme alone offers funds to choose from; the others carry null.
 */
export const schemes = SCHEMES.map(([scheme_id, scheme_name]) => ({
  scheme_id,
  scheme_name,
  logo_url: `/cdn/houses/scheme-${scheme_id}.png`,
  funds: scheme_name === NPS ? npsFunds : null,
}));

// What investors enter themselves. Every change raises the portfolio's version by one.

type Entered = Partial<Asset> & Pick<Asset, 'group' | 'product' | 'source' | 'cost'>;

/**
 * Creates or updates an asset, depending on whether the id is found, and returns the object that
 * is in the list.
 */
function save(household: Household, id: string | undefined, entered: Entered, today: string) {
  const known = household.assets.find(asset => asset.id === id);
  // Later spreads win: the defaults give way to what is known, and that gives way to what was just
  // entered. A field left out of the entry thus survives an update, while one given as empty text
  // overwrites the old value.
  const fresh: Asset = {
    id: newId(),
    member: household.members[0]?.id ?? '',
    asset_class: 'DEBT',
    sub_asset_class: entered.product,
    name: '',
    issuer_id: '',
    issuer_name: '',
    start: today,
    units: 1,
    ...known,
    ...entered,
    updated: today,
  };
  // A known asset is changed in place, so it keeps its position in the list and other references
  // to it see the change.
  if (known) Object.assign(known, fresh);
  else household.assets.push(fresh);
  household.version++;
  return known ?? fresh;
}

export function remove(household: Household, id: string) {
  // Assets are known by id, loans by record_id and policies by policy_id. Testing all three lets
  // the caller remove a thing without saying which list holds it.
  const isOther = (row: {id?: unknown; record_id?: unknown; policy_id?: unknown}) =>
    ![row.id, row.record_id, row.policy_id].includes(id);
  household.assets = household.assets.filter(isOther);
  household.loans = household.loans.filter(isOther);
  household.policies = household.policies.filter(isOther);
  // Rises even when no row had the id.
  household.version++;
}

export function saveDeposit(
  household: Household,
  {fixed_deposit: entry}: {fixed_deposit: Fields},
  today: string,
  id?: string,
) {
  // The bank's name is made from its id: konkan-bank becomes Konkan Bank.
  const name = text(entry.bank_id)
    .split('-')
    .map(word => word[0]?.toUpperCase() + word.slice(1))
    .join(' ');
  const cost = number(entry.amount_invested);
  const [start, end] = [text(entry.start_date), text(entry.maturity_date)];
  // Years of 365 days, used for the maturity amount. Interest is compounded by the quarter, so the
  // yearly rate is divided by 400 and the years are multiplied by 4. At 8 per cent, 100000 for 365
  // days grows to 108243.2160.
  const years = daysBetween(start, end) / 365;
  return save(
    household,
    id,
    {
      member: text(entry.investor_id),
      group: 'BANK_ACCOUNTS',
      product: 'BANK_FIXED_DEPOSIT',
      sub_asset_class: 'FIXED_DEPOSIT',
      source: 'fixed_deposit.data_aggregator.fixed_deposit',
      name,
      issuer_id: text(entry.bank_id),
      issuer_name: name,
      start,
      cost,
      annotations: {
        __typename: 'FixedDepositAnnotation',
        interest_rate: text(entry.interest_rate),
        maturity_date: end,
        maturity_amount: (cost * (1 + number(entry.interest_rate) / 400) ** (4 * years)).toFixed(4),
        compounding_period: 'QUARTERLY',
      },
    },
    today,
  );
}

export function saveScheme(
  household: Household,
  {government_scheme: entry}: {government_scheme: Fields},
  today: string,
  id?: string,
) {
  // Ids are compared as text, so a form may send 2 or "2". An unknown id still saves, with an
  // empty product.
  const scheme = SCHEMES.find(([one]) => String(one) === text(entry.scheme_id));
  const more = (entry.additional_params ?? {}) as Fields;
  // Anything other than the exact words Tier 2 counts as the first tier.
  const tier = text(more.tier_type) === 'Tier 2' ? 2 : 1;
  const isNps = scheme?.[1] === NPS;
  const allocation = (more.asset_allocation ?? []) as Fields[];
  // A pension account is described by how its money is spread, the other schemes by rate and
  // maturity.
  const annotations = isNps
    ? {__typename: 'NpsAnnotation', asset_allocation: allocation}
    : {
        __typename: 'NSCAnnotation',
        interest_rate: text(entry.interest_rate),
        maturity_date: text(more.maturity_date),
      };
  // The fund is the issuer where one was chosen, otherwise the scheme is. Without a start date the
  // holding is taken to have begun 12 months ago.
  return save(
    household,
    id,
    {
      member: text(entry.investor_id),
      group: 'GOVERNMENT_SAVINGS',
      product: isNps ? `NPS_TIER_${tier}` : (scheme?.[2] ?? ''),
      source: 'government_scheme.data_aggregator',
      name: isNps ? `${NPS}_TIER_${tier}` : (scheme?.[1] ?? ''),
      issuer_id: text(more.fund_id ?? entry.scheme_id),
      issuer_name: text(more.fund_name) || (scheme?.[1] ?? ''),
      start: text(more.start_date) || addMonths(today, -12),
      cost: number(entry.amount_invested),
      value: number(entry.current_value),
      annotations,
    },
    today,
  );
}

/**
 * A property is worth what the investor says. The asset class is given here because save would
 * otherwise file it under DEBT.
 */
export const saveProperty = (
  household: Household,
  {real_estate: entry}: {real_estate: Fields},
  today: string,
  id?: string,
) =>
  save(
    household,
    id,
    {
      member: text(entry.investor_id),
      group: 'REAL_ESTATE',
      product: 'REAL_ESTATE',
      asset_class: 'REAL_ESTATE',
      source: 'real_estate.data_aggregator.real_estate',
      name: text(entry.property_name),
      issuer_name: text(entry.property_name),
      start: text(entry.purchase_date),
      cost: number(entry.amount_invested),
      value: number(entry.current_value),
    },
    today,
  );

/** The instalment that repays a loan, and back: one of the two is given. */
function loanTerms(principal: number, months: number, emi: number, rate: number) {
  // The usual formula for equal instalments, with the yearly percentage divided by 1200 to get a
  // monthly fraction. For 120000 over 12 months at 12 per cent it gives about 10661.85. A rate of
  // zero would divide by zero, so the principal is then simply spread over the months.
  const instalment = (yearly: number) => {
    const monthly = yearly / 1200;
    return monthly ? (principal * monthly) / (1 - (1 + monthly) ** -months) : principal / months;
  };
  // An instalment of 0 means none was given; it is worked out from the rate and rounded to whole
  // rupees.
  if (!emi) return {emi: Math.round(instalment(rate)), rate};
  // The formula can't be turned round to give the rate, so the rate is searched for between 0 and
  // 100 per cent. A higher rate means a higher instalment, so each step can drop half of the
  // range, and after 30 steps it is narrower than a millionth.
  let [low, high] = [0, 100];
  for (let step = 0; step < 30; step++) {
    const middle = (low + high) / 2;
    if (instalment(middle) < emi) low = middle;
    else high = middle;
  }
  // A rate that was entered wins over the one found. The search counts just when the rate is
  // missing or 0, and is rounded to two decimals.
  return {emi, rate: rate || Math.round(low * 100) / 100};
}

export function saveLoan(household: Household, {data}: {data: Fields}, today: string, id?: string) {
  const [start, end] = [text(data.start_date), text(data.end_date)];
  // 30.44 is the average length of a month in days, so 365 days make 12 months. At least one month
  // is assumed, because loanTerms divides by this number.
  const months = Math.max(1, Math.round(daysBetween(start, end) / 30.44));
  const {emi, rate} = loanTerms(number(data.principal), months, number(data.emi), number(data.interest_rate));
  // Held between none and the full term: a loan that has ended owes nothing, and one that has yet
  // to start owes no more than all its instalments.
  const left = Math.min(months, Math.max(0, Math.round(daysBetween(today, end) / 30.44)));
  const record_id = id ?? newId();
  // The record is built anew from the form, so nothing of the old one but its id is carried over.
  // The outstanding amount is the instalments still to come, interest included: 4 left at 10662
  // make 42648.0000.
  const loan = {
    record_id,
    user_id: household.user,
    member_id: text(data.investor_id),
    name: text(data.name),
    product: text(data.liability_type).toUpperCase(),
    product_group: text(data.liability_type).toUpperCase(),
    managed_by: 'NON_KOVANTRA',
    source: 'liability_account.data_aggregator',
    disbursed_amount: number(data.principal).toFixed(4),
    emi_amount: emi.toFixed(4),
    emi_frequency: 'MONTHLY',
    interest_rate: String(rate),
    outstanding_amount: (left * emi).toFixed(4),
    start_date: start,
    end_date: end,
    record_date: today,
  };
  // An edited loan replaces the old one and moves to the end of the list. For a new loan id is
  // undefined, which matches no record, so the filter keeps them all.
  household.loans = [...household.loans.filter(known => known.record_id !== id), loan];
  household.version++;
  return {...data, id: record_id};
}

// Insurance

export const insurers = [
  {insurer_id: 6, insurer_name: 'Konkan Life Insurance Company Limited'},
  {insurer_id: 24, insurer_name: 'Himadri Life Insurance Company Limited'},
].map(insurer => ({...insurer, slug: null, logo_url: null, insurance_type: 'Life'}));

/**
 * The position of a name goes into its product_uin, so reordering this list would make saved
 * product ids point to other plans.
 */
const PLANS = ['Secure Term Plan', 'Whole Life Promise', 'Wealth Builder ULIP'];

export function policiesOf({filter}: {filter?: {insurer_id?: unknown[]}}) {
  // Ids may come as text or numbers. Without a filter nothing is found, rather than everything.
  const found = insurers.filter(({insurer_id}) =>
    (filter?.insurer_id ?? []).map(Number).includes(insurer_id),
  );
  // Builds the products on the fly, in the nested _source shape that savePolicy also reads. The
  // first plan of insurer 6 gets the product_uin 106N100V01.
  return found.flatMap(({insurer_id, insurer_name}) =>
    PLANS.map((plan, index) => ({
      _source: {
        product_uin: `${100 + insurer_id}N10${index}V01`,
        product_name: `${insurer_name.split(' ')[0]} ${plan}`,
        insurer_id: String(insurer_id),
        insurer_name,
        logo_url: null,
        insurance_type: 'Life',
      },
    })),
  );
}

/**
 * Maps the form's kinds to product names; both sorts of endowment end up under one.
 */
const POLICY_KINDS: Record<string, string> = {
  unit_linked_insurance_plan: 'UNIT_LINKED_INSURANCE_PLANS',
  money_back: 'MONEYBACK_POLICY',
  full_profit_endowment: 'ENDOWMENT_PLANS',
  non_profit_endowment: 'ENDOWMENT_PLANS',
  term_life_insurance: 'TERM_INSURANCE',
  pension_plans: 'RETIREMENT_PLANS',
  whole_life_policy: 'WHOLE_LIFE_INSURANCE',
  child_plan: 'CHILD_INSURANCE_PLANS',
};

export function savePolicy(
  household: Household,
  {external_insurance: entry}: {external_insurance: Fields},
  today: string,
  id?: string,
) {
  const known = household.policies.find(({policy_id}) => policy_id === id);
  const more = (entry.additional_params ?? {}) as Fields;
  // The stored policy is asked as well, so an edit that leaves out the insurance type doesn't turn
  // it into a life policy.
  const isProvident =
    entry.insurance_type === 'PF_LINKED_INSURANCE' || known?.product === 'PF_LINKED_INSURANCE';
  // The insurer has to be given along with the product id, as the search covers that insurer's
  // plans alone. If none matches, a new policy gets a general name.
  const product = policiesOf({filter: {insurer_id: [more.insurer_id]}}).find(
    ({_source}) => _source.product_uin === entry.product_id,
  );
  // The place of the known policy in this object matters. Fields above it, such as policy_id,
  // member_id and the names, are set at the first save and kept through edits; fields below it are
  // taken from the form each time. Moving a field across that line changes whether it can be
  // edited.
  const policy = {
    policy_id: newId(),
    user_id: household.user,
    member_id: text(entry.investor_id),
    instrument_id: text(entry.product_id),
    instrument_name: isProvident
      ? 'EPF linked insurance'
      : (product?._source.product_name ?? 'Life insurance'),
    insurer_name: isProvident ? 'Government Of India' : text(entry.insurer_name),
    instrument_account_number: '',
    product_account_id: null,
    aggregate_type: 'INDIVIDUAL',
    ...known,
    insured_members: [text(entry.investor_id ?? known?.member_id)],
    managed_by: 'NON_KOVANTRA',
    source: 'insurance.data_aggregator',
    product_group: 'LIFE_INSURANCE',
    product: isProvident
      ? 'PF_LINKED_INSURANCE'
      : (POLICY_KINDS[text(more.life_insurance_type)] ?? known?.product),
    cover_amount: number(entry.insured_amount).toFixed(4),
    premium_amount: number(entry.premium_amount).toFixed(4),
    premium_frequency: text(entry.premium_frequency).toUpperCase(),
    premium_payment_date: entry.premium_payment_date,
    start_date: entry.start_date,
    maturity_date: entry.maturity_date,
    record_date: today,
    annotations: {
      __typename: 'LifeInsuranceAnnotation',
      premium_completion_date: entry.premium_completion_date,
      premium_tenure: more.premium_tenure,
      premium_till_maturity: more.premium_till_maturity,
      recommended_coverage: '0',
      recommended_riders: Object.entries((more.recommended_riders ?? {}) as Fields).map(
        ([rider, is_covered]) => ({
          rider,
          is_covered,
        }),
      ),
    },
  };
  // The old policy is taken out by identity and the new one goes to the end; for a first save
  // nothing is taken out.
  household.policies = [...household.policies.filter(one => one !== known), policy];
  household.version++;
  return {...entry, id: policy.policy_id, product_name: policy.instrument_name};
}

// Statements bring what is held elsewhere

/** Two funds for a member who had none outside. A second statement finds them as they are. */
export function importFunds(household: Household, member: string, today: string) {
  // One outside instruction is enough to count as imported, so a second statement adds no
  // duplicates. The version rises all the same.
  const isKnown = household.instructions.some(one => one.outside && one.member === member);
  household.version++;
  if (isKnown) return;
  // The place in the list sets age and amount: the first fund gets 75000 and starts 20 months
  // before the day three days ago, the second 100000 and 35 months.
  for (const [place, fund] of ['9102', '4107'].entries())
    household.instructions.push({
      id: newId(),
      number: 600_000 + household.instructions.length,
      member,
      plan: 'outside_kovantra',
      does: 'Investment',
      times: 1,
      monthly: false,
      start: addMonths(addDays(today, -3), -20 - place * 15),
      shares: [{fund, amount: 75_000 + place * 25_000}],
      stepUp: 0,
      skipped: [],
      outside: true,
    });
}

const STOCKS = ['Sabarmati Motors', 'Godavari Labs'];

export function importStocks(household: Household, member: string, source: string, today: string) {
  // The id is made from member and name, and is passed both as the one to look for and as the one
  // to store. Without the second, save would give a new id and a repeated import would add the
  // stocks again instead of updating them.
  for (const name of STOCKS)
    save(
      household,
      `stock-${member}-${name}`,
      {
        id: `stock-${member}-${name}`,
        member,
        group: 'STOCKS',
        product: 'STOCKS',
        asset_class: 'EQUITY',
        source,
        name,
        issuer_id: name.toLowerCase().replaceAll(' ', '-'),
        issuer_name: name,
        start: addMonths(today, -14),
        units: 50,
        cost: 42_000,
        price: {growth: 0.12, swing: 0.22},
      },
      today,
    );
}

/** Forgets what statements or a broker brought for a member. */
export function forget(household: Household, member: string, kind: 'funds' | 'stocks') {
  // Imported funds live among the instructions and stocks among the assets, so each kind is
  // cleared from its own list. Orders placed here stay, as they don't carry the outside mark. Once
  // the funds are gone, importFunds can add them afresh.
  if (kind === 'funds')
    household.instructions = household.instructions.filter(one => !(one.outside && one.member === member));
  else household.assets = household.assets.filter(one => !(one.group === 'STOCKS' && one.member === member));
  household.version++;
}
