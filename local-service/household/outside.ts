import {addMonths, daysBetween} from './days';
import {newId} from './ids';
import {type Asset, type Fields, type Household, text} from './model';
import {reallocate} from './orders';
import {positionsOf} from './positions';
import {amountIn, dayIn, Refused} from './refused';

// Government schemes

const NPS = 'National Pension Scheme';
const NPS_CLASSES = [
  'Scheme E - Equity',
  'Scheme G - Government securities',
  'Scheme C - Corporate Debt',
  'Scheme A - Alternative Investment Funds',
];
const SCHEMES: [id: number, name: string, product: string][] = [
  [1, 'Employee Provident Fund', 'EPF'],
  [2, NPS, 'NPS_TIER_1'],
  [3, 'Public Provident Fund', 'PPF'],
  [4, 'General Provident Fund', 'GENERAL_PROVIDENT_FUND'],
  [5, 'Sukanya Samridhi Yojna', 'SUKANYA_SAMRIDHI_YOJNA'],
  [6, 'National Saving Certificate', 'NSC'],
  [7, 'Senior Citizen Saving Scheme', 'SENIOR_CITIZEN_SAVING_SCHEME'],
];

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
  logo_url: `/cdn/houses/scheme-${scheme_id}.png`,
  funds: scheme_name === NPS ? npsFunds : null,
}));

// What investors enter themselves. Every change raises the portfolio's version by one.

type Entered = Partial<Asset> & Pick<Asset, 'group' | 'product' | 'source' | 'cost'>;

function save(household: Household, id: string | undefined, entered: Entered, today: string) {
  const known = household.assets.find(asset => asset.id === id);
  if (id && !known) throw new Refused('No such record');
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
  if (known) Object.assign(known, fresh);
  else household.assets.push(fresh);
  household.version++;
  return known ?? fresh;
}

export function remove(household: Household, id: string) {
  const isOther = (row: {id?: unknown; record_id?: unknown; policy_id?: unknown}) =>
    ![row.id, row.record_id, row.policy_id].includes(id);
  household.assets = household.assets.filter(isOther);
  household.loans = household.loans.filter(isOther);
  household.policies = household.policies.filter(isOther);
  household.version++;
}

export function saveDeposit(
  household: Household,
  {fixed_deposit: entry}: {fixed_deposit: Fields},
  today: string,
  id?: string,
) {
  const name = text(entry.bank_id)
    .split('-')
    .map(word => word[0]?.toUpperCase() + word.slice(1))
    .join(' ');
  const cost = amountIn(entry.amount_invested);
  const rate = amountIn(entry.interest_rate);
  const [start, end] = [dayIn(entry.start_date), dayIn(entry.maturity_date)];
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
        interest_rate: String(rate),
        maturity_date: end,
        maturity_amount: (cost * (1 + rate / 400) ** (4 * years)).toFixed(4),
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
  const scheme = SCHEMES.find(([one]) => String(one) === text(entry.scheme_id));
  if (!scheme) throw new Refused('No such scheme');
  const more = (entry.additional_params ?? {}) as Fields;
  const tier = text(more.tier_type) === 'Tier 2' ? 2 : 1;
  const isNps = scheme[1] === NPS;
  const allocation = (more.asset_allocation ?? []) as Fields[];
  const annotations = isNps
    ? {__typename: 'NpsAnnotation', asset_allocation: allocation}
    : {
        __typename: 'NSCAnnotation',
        interest_rate: text(entry.interest_rate),
        maturity_date: text(more.maturity_date),
      };
  return save(
    household,
    id,
    {
      member: text(entry.investor_id),
      group: 'GOVERNMENT_SAVINGS',
      product: isNps ? `NPS_TIER_${tier}` : scheme[2],
      source: 'government_scheme.data_aggregator',
      name: isNps ? `${NPS}_TIER_${tier}` : scheme[1],
      issuer_id: text(more.fund_id ?? entry.scheme_id),
      issuer_name: text(more.fund_name) || scheme[1],
      start: more.start_date ? dayIn(more.start_date) : addMonths(today, -12),
      cost: amountIn(entry.amount_invested),
      value: amountIn(entry.current_value),
      annotations,
    },
    today,
  );
}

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
      start: dayIn(entry.purchase_date),
      cost: amountIn(entry.amount_invested),
      value: amountIn(entry.current_value),
    },
    today,
  );

/** The instalment that repays a loan, and back: one of the two is given. */
function loanTerms(principal: number, months: number, emi: number, rate: number) {
  const instalment = (yearly: number) => {
    const monthly = yearly / 1200;
    return monthly ? (principal * monthly) / (1 - (1 + monthly) ** -months) : principal / months;
  };
  if (!emi) return {emi: Math.round(instalment(rate)), rate};
  let [low, high] = [0, 100];
  for (let step = 0; step < 30; step++) {
    const middle = (low + high) / 2;
    if (instalment(middle) < emi) low = middle;
    else high = middle;
  }
  return {emi, rate: rate || Math.round(low * 100) / 100};
}

export function saveLoan(household: Household, {data}: {data: Fields}, today: string, id?: string) {
  if (id && !household.loans.some(({record_id}) => record_id === id)) throw new Refused('No such record');
  const [start, end] = [dayIn(data.start_date), dayIn(data.end_date)];
  const principal = amountIn(data.principal);
  const months = Math.max(1, Math.round(daysBetween(start, end) / 30.44));
  const {emi, rate} = loanTerms(principal, months, amountIn(data.emi), amountIn(data.interest_rate));
  const left = Math.min(months, Math.max(0, Math.round(daysBetween(today, end) / 30.44)));
  const record_id = id ?? newId();
  const loan = {
    record_id,
    user_id: household.user,
    member_id: text(data.investor_id),
    name: text(data.name),
    product: text(data.liability_type).toUpperCase(),
    product_group: text(data.liability_type).toUpperCase(),
    managed_by: 'NON_KOVANTRA',
    source: 'liability_account.data_aggregator',
    disbursed_amount: principal.toFixed(4),
    emi_amount: emi.toFixed(4),
    emi_frequency: 'MONTHLY',
    interest_rate: String(rate),
    outstanding_amount: (left * emi).toFixed(4),
    start_date: start,
    end_date: end,
    record_date: today,
  };
  household.loans = [...household.loans.filter(known => known.record_id !== id), loan];
  household.version++;
  return {...data, id: record_id};
}

type Tag = {
  instrument_id: string;
  investor_id: string;
  instrument_account_number: string;
  offering_code: string;
  offering_template_code?: string;
};

/** Counts what is held elsewhere to a plan: funds from their orders on, anything else by itself. */
export function tag(household: Household, items: Tag[], today: string) {
  const isAsset = ({instrument_id}: Tag) => household.assets.some(({id}) => id === instrument_id);
  for (const {instrument_id, offering_code} of items.filter(isAsset))
    for (const asset of household.assets) if (asset.id === instrument_id) asset.plan = offering_code;
  const positions = positionsOf(household, today);
  const funds = items.flatMap(item => {
    const {instrument_id, instrument_account_number: folio, offering_code, offering_template_code} = item;
    const held = positions.find(one => one.fund.code === instrument_id && one.folio === folio);
    return held
      ? {
          from: held.plan,
          to: offering_code,
          template: offering_template_code,
          folio_number: folio,
          fund_scheme_code: instrument_id,
        }
      : [];
  });
  reallocate(household, funds, today);
}
