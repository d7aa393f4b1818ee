/*
 * Records what a household enters by hand (deposits, government schemes, property) and moves
 * holdings from one plan to another. Each saving function checks its form and builds the asset's
 * fields, then hands them to one shared routine that adds or overwrites the asset and raises the
 * version. The checks throw Refused before the assets are touched, so a refused form leaves assets
 * and version as they were. Removal and tagging also look up each item they are given before
 * changing the list. Moves of funds end in reallocate, while entered assets get their plan set
 * directly.
 */
import {addMonths, daysBetween} from './days';
import {newId} from './ids';
import {type Asset, type Fields, type Household, OUTSIDE, text} from './model';
import {planFor, reallocate} from './orders';
import {positionsOf} from './positions';
import {amountIn, dayIn, nameIn, ownerIn, periodIn, positiveIn, Refused, rateIn} from './refused';

export const banks = ['Konkan Bank', 'Sahyadri Bank', 'Malwa Bank', 'Deccan Co-operative Bank'].map(
  bank_name => {
    // The id is derived from the name, so renaming a bank changes its id and its logo path, and
    // deposits saved under the old id no longer match when they are edited.
    const bank_id = bank_name.toLowerCase().replaceAll(' ', '-');
    return {bank_id, bank_name, bank_logo_url: `/cdn/houses/${bank_id}.png`};
  },
);

// Government schemes

const NPS = 'National Pension Scheme';
const NSC = 'NSC';
const NPS_CLASSES = [
  'Scheme E - Equity',
  'Scheme G - Government securities',
  'Scheme C - Corporate Debt',
  'Scheme A - Alternative Investment Funds',
];
/**
 * The product tells saved records apart. For the pension scheme it is only a starting value, which
 * pensionAccount replaces with the product of the chosen tier.
 */
const SCHEMES: [id: number, name: string, product: string][] = [
  [1, 'Employee Provident Fund', 'EPF'],
  [2, NPS, 'NPS_TIER_1'],
  [3, 'Public Provident Fund', 'PPF'],
  [4, 'General Provident Fund', 'GENERAL_PROVIDENT_FUND'],
  [5, 'Sukanya Samridhi Yojna', 'SUKANYA_SAMRIDHI_YOJNA'],
  [6, 'National Saving Certificate', NSC],
  [7, 'Senior Citizen Saving Scheme', 'SENIOR_CITIZEN_SAVING_SCHEME'],
];

/**
 * One row for each tier, fund and asset class, 16 in all. The id depends on tier and fund only: 10
 * and 11 in Tier 1, 20 and 21 in Tier 2. Each id therefore occurs four times, once per asset
 * class.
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

export const schemes = SCHEMES.map(([scheme_id, scheme_name]) => ({
  scheme_id,
  scheme_name,
  logo_url: `/cdn/houses/${scheme_name.toLowerCase().replaceAll(' ', '-')}.png`,
  funds: scheme_name === NPS ? npsFunds : null,
}));

// What investors enter themselves. Every change raises the portfolio's version by one.

const SCHEME_SOURCE = 'government_scheme.data_aggregator';

/**
 * The fields each form must supply. The others are optional because save fills them from the
 * stored record or from defaults.
 */
type Entered = Partial<Asset> & Pick<Asset, 'group' | 'product' | 'source' | 'cost'>;

function save(household: Household, id: string | undefined, entry: Fields, entered: Entered, today: string) {
  const known = household.assets.find(asset => asset.id === id && asset.group === entered.group);
  // The lookup also compares the group, so the id of a deposit sent with a property form counts as
  // unknown instead of turning one kind of record into another.
  if (id && !known) throw new Refused('No such record');
  if (text(entry.id ?? id) !== text(id)) throw new Refused('The address names another record');
  // The order of the spreads matters: defaults first, then the stored record, then the form. An
  // edit thus keeps the id, the plan and whatever else the form doesn't supply, while a new record
  // without a start date begins twelve months before today. The source is set after the spreads so
  // that an edited record keeps its first one, and removal goes by that source.
  const fresh: Asset = {
    id: newId(),
    member: ownerIn(household, entry, known?.member),
    asset_class: 'DEBT',
    sub_asset_class: entered.product,
    name: '',
    issuer_id: '',
    issuer_name: '',
    start: addMonths(today, -12),
    units: 1,
    ...known,
    ...entered,
    source: known?.source ?? entered.source,
    updated: today,
  };
  // Overwriting in place keeps the asset's position in the list and any reference to it valid.
  if (known) Object.assign(known, fresh);
  else household.assets.push(fresh);
  household.version++;
}

/** Each of the delete calls accepts only its own kind of record. */
export const DELETES: Record<string, (asset: Asset) => boolean> = {
  'government-scheme': ({source}) => source === SCHEME_SOURCE,
  'other-scheme': ({source}) => source.includes('other_scheme'),
  'real-estate': ({group}) => group === 'REAL_ESTATE',
};

export function removeAsset(household: Household, kind: string, id?: string) {
  // The id alone isn't enough: the test for the kind must also accept the asset, so a property
  // can't be removed through the government scheme call.
  const found = household.assets.find(asset => asset.id === id && DELETES[kind]?.(asset));
  if (!found) throw new Refused('No such record');
  household.assets = household.assets.filter(asset => asset !== found);
  household.version++;
}

const assetNamed = (household: Household, {instrument_id, investor_id, source}: Fields) =>
  household.assets.find(
    asset => asset.id === instrument_id && asset.member === investor_id && asset.source === source,
  );

export function removeHoldings(household: Household, items: Fields[]) {
  // An item of another kind becomes undefined, just like one that isn't found, and either refuses
  // the whole request. Nothing is removed unless each item matches. Naming the same asset twice
  // does no harm, and the version rises once for the whole list.
  const found = items.map(item => (item.kind === 'SoftDelete' ? assetNamed(household, item) : undefined));
  if (!found.length || found.includes(undefined)) throw new Refused('No such record');
  household.assets = household.assets.filter(asset => !found.includes(asset));
  household.version++;
}

export function saveDeposit(
  household: Household,
  {fixed_deposit: entry = {}}: {fixed_deposit?: Fields},
  today: string,
  id?: string,
) {
  const bank = banks.find(({bank_id}) => bank_id === entry.bank_id);
  if (!bank) throw new Refused('No such bank');
  const cost = positiveIn(entry.amount_invested);
  const rate = rateIn(entry.interest_rate);
  const [start, end] = periodIn(entry.start_date, entry.maturity_date);
  const years = daysBetween(start, end) / 365;
  // Interest is compounded four times a year, so the yearly percentage is divided by 400 and the
  // years are multiplied by 4. For example, 10000 at 8 percent over 365 days gives 10000 * 1.02 **
  // 4, stored as 10824.3216. The bank's name comes from the list and not from the form.
  const deposit = {
    group: 'BANK_ACCOUNTS',
    product: 'BANK_FIXED_DEPOSIT',
    sub_asset_class: 'FIXED_DEPOSIT',
    source: 'fixed_deposit.data_aggregator.fixed_deposit',
    name: bank.bank_name,
    issuer_id: bank.bank_id,
    issuer_name: bank.bank_name,
    start,
    cost,
    annotations: {
      __typename: 'FixedDepositAnnotation',
      interest_rate: String(rate),
      maturity_date: end,
      maturity_amount: (cost * (1 + rate / 400) ** (4 * years)).toFixed(4),
      compounding_period: 'QUARTERLY',
    },
  };
  save(household, id, entry, deposit, today);
}

function pensionAccount(more: Fields, value: number): Partial<Asset> {
  // Id, tier and name must all agree. The first of the four matching rows will do, since they
  // differ only in asset class, which isn't read from the row.
  const fund = npsFunds.find(
    one =>
      one.fund_id === Number(more.fund_id) &&
      one.tier_type === more.tier_type &&
      one.fund_name === more.fund_name,
  );
  if (!fund) throw new Refused('No such pension fund');
  const allocation = (more.asset_allocation ?? []) as Fields[];
  const total = allocation.reduce((sum, part) => sum + positiveIn(part.current_value), 0);
  // The parts may miss the amount by less than 1, which leaves room for rounding. For 1000, parts
  // of 600 and 399.5 pass, but 600 and 399 are refused.
  if (
    Math.abs(total - value) >= 1 ||
    allocation.some(part => !NPS_CLASSES.includes(text(part.asset_class_name)))
  )
    throw new Refused('The asset classes don’t add up to the amount');
  // The last character of the tier name is its number, so 'Tier 2' gives TIER_2 and the product
  // NPS_TIER_2.
  const tier = `TIER_${fund.tier_type.slice(-1)}`;
  return {
    product: `NPS_${tier}`,
    name: `${NPS}_${tier}`,
    issuer_id: String(fund.fund_id),
    issuer_name: fund.fund_name,
    annotations: {
      __typename: 'NpsAnnotation',
      asset_allocation: allocation.map(({amount_invested, ...part}) => ({
        ...part,
        cost_value: amount_invested,
      })),
    },
  };
}

/**
 * Gives the certificate its own start date. The other schemes pass none and fall back on the
 * default in save.
 */
function certificate(more: Fields, rate: unknown): Partial<Asset> {
  const [start, maturity_date] = periodIn(more.start_date, more.maturity_date);
  return {
    start,
    annotations: {__typename: 'NSCAnnotation', interest_rate: String(rateIn(rate)), maturity_date},
  };
}

export function saveScheme(
  household: Household,
  {government_scheme: entry = {}}: {government_scheme?: Fields},
  today: string,
  id?: string,
) {
  const scheme = SCHEMES.find(([one]) => String(one) === text(entry.scheme_id));
  if (!scheme) throw new Refused('No such scheme');
  const [schemeId, name, product] = scheme;
  const more = (entry.additional_params ?? {}) as Fields;
  const cost = positiveIn(entry.amount_invested);
  const value = positiveIn(entry.current_value);
  if (name !== NPS && (more.asset_allocation as Fields[] | undefined)?.length)
    throw new Refused('Only a pension account has asset classes');
  // The spreads come last so that their product, name, issuer and start win over the general
  // values. When a condition is false, spreading it adds nothing.
  const savings = {
    group: 'GOVERNMENT_SAVINGS',
    product,
    source: SCHEME_SOURCE,
    name,
    issuer_id: String(schemeId),
    issuer_name: name,
    cost,
    value,
    ...(name === NPS && pensionAccount(more, value)),
    ...(product === NSC && certificate(more, entry.interest_rate)),
  };
  // An edit can't change the product, which also rules out moving a pension account from Tier 1 to
  // Tier 2. A new record has no id, so nothing matches and the check passes.
  if (household.assets.some(asset => asset.id === id && asset.product !== savings.product))
    throw new Refused('The record is of another scheme');
  save(household, id, entry, savings, today);
}

export function saveProperty(
  household: Household,
  {real_estate: entry = {}}: {real_estate?: Fields},
  today: string,
  id?: string,
) {
  const name = nameIn(entry.property_name);
  const cost = positiveIn(entry.amount_invested);
  // The asset class is given here because save would otherwise file the property under DEBT. An
  // estimate of zero counts as no estimate.
  const property = {
    group: 'REAL_ESTATE',
    product: 'REAL_ESTATE',
    asset_class: 'REAL_ESTATE',
    source: 'real_estate.data_aggregator.real_estate',
    name,
    issuer_name: name,
    start: dayIn(entry.purchase_date),
    cost,
    // Without an estimate it is worth what was paid.
    value: amountIn(entry.current_value) || cost,
  };
  save(household, id, entry, property, today);
}

// Moving holdings to another plan

/** Moves funds that were bought here. */
export function moveOwn(
  household: Household,
  member: string,
  items: Parameters<typeof reallocate>[1],
  today: string,
) {
  const own = positionsOf(household, today).filter(({outside}) => !outside);
  // Plan, folio and fund code together identify a holding. One item without a match stops the
  // request before reallocate is called.
  const held = items.map(({from, folio_number, fund_scheme_code}) =>
    own.find(
      one => one.plan === from && one.folio === folio_number && one.fund.code === String(fund_scheme_code),
    ),
  );
  if (held.includes(undefined) || held.at(-1)?.member !== member) throw new Refused('No such holding');
  reallocate(household, items, today);
}

/** Assigns what is held elsewhere to a plan. */
export function tag(household: Household, items: Fields[], today: string) {
  if (!items.length) throw new Refused('No such holding');
  const outside = positionsOf(household, today).filter(one => one.outside);
  // This pass finds each item and checks its target before any asset is changed, so a bad item
  // late in the list doesn't leave earlier ones tagged. An item may name an entered asset or an
  // outside fund position; one match is enough. The target OUTSIDE stands for no plan and skips
  // planFor.
  const tags = items.map(item => {
    const asset = assetNamed(household, item);
    const position = outside.find(
      ({fund, folio, member}) =>
        fund.code === item.instrument_id &&
        folio === item.instrument_account_number &&
        member === item.investor_id,
    );
    if (!asset && !position) throw new Refused('No such holding');
    const to = text(item.offering_code);
    if (to !== OUTSIDE) planFor(household, to, text(item.offering_template_code), today);
    return {asset, position, to};
  });
  for (const {asset, to} of tags) if (asset) asset.plan = to;
  // Items that matched only an entered asset drop out here, so the list can be empty when
  // reallocate receives it.
  const funds = tags.flatMap(({position, to}) =>
    position
      ? {from: position.plan, to, folio_number: position.folio, fund_scheme_code: position.fund.code}
      : [],
  );
  reallocate(household, funds, today);
}
