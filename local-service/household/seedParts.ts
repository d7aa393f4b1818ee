/*
 * Makes the parts that seed households are put together from: members with their registration
 * filled in, plans, orders, shareholdings and the request behind a child plan. Orders differ from
 * the rest: writer keeps a growing list in its closure, and its shortcuts turn a number of months
 * into a date and append to that list. Orders name their plan by its code, so both have to be
 * given the same string.
 */
import {addMonths} from './days';
import {idFor, numberFor} from './ids';
import {type Asset, type Instruction, type Member, newMember, OUTSIDE, type Plan, type Share} from './model';

/**
 * What has to be given for a person; registered fills in the rest. A child without a PAN simply
 * leaves it out.
 */
export type Being = Pick<Member, 'first_name' | 'date_of_birth' | 'gender' | 'marital_status'> & {
  pan?: string;
};

/** A fully registered member with an approved bank account. */
export function registered(id: string, being: Being, more: Partial<Member> = {}): Member {
  // A PAN left out becomes null here, so the three fields below that repeat it agree.
  const {pan = null, ...person} = being;
  const plain = newMember(id, being.first_name, more.is_primary ?? false);
  const surname = being.first_name.split(' ').at(-1);
  // Later entries win, and more comes last. It replaces whole fields: an empty nominees list
  // leaves no nominee, and an account in it would drop the account number built here. Callers
  // therefore add provider_name to the finished member.
  return {
    ...plain,
    ...person,
    pan,
    kyc_status: 'approved',
    kyc_details_fetched_at: '2018-01-10T06:30:00Z',
    citizenship_type: 'indian',
    resident_type: 'resident',
    entity_type: 'individual',
    nationality: 'IN',
    tax_residence_country: 'IN',
    tax_account_number: pan,
    fatca_details: {
      father_or_spouse_name: `Mohan ${surname}`,
      source_of_wealth: 'salary',
      political_status: 'not_applicable',
    },
    professional_details: {
      occupation: 'private_sector_service',
      annual_income_bracket: 'twenty_five_to_hundred',
    },
    birth_place: {city: 'Pune', country: 'IN'},
    addresses: [
      {
        address_label: 'others',
        address_type: 'resident',
        premises: '14, Lake View Road',
        pincode: '411001',
        city_name: 'Pune',
        state_name: 'Maharashtra',
        country_name: 'IN',
      },
    ],
    tax_details: [{country: 'IN', tpin: pan}],
    nominees: [nominee(`Leela ${surname}`)],
    bank_accounts: [
      {
        id: `bank-${id}`,
        bank_name: 'Konkan Bank',
        branch_name: 'Camp, Pune',
        ifsc_code: 'KNKB0000411',
        account_number: `50100${String(numberFor(id, 10_000_000)).padStart(7, '0')}`,
        bank_account_type: 'savings',
        resident_type: 'resident',
        verified: true,
        status: 'approved',
      },
    ],
    mandate: 100_000,
    upi: [{id: `upi-${id}`, account: `${being.first_name.split(' ')[0]?.toLowerCase()}@konkan`}],
    account: {
      ...plain.account,
      account_number: String(20_000 + numberFor(`account ${id}`, 70_000)),
      registration_status: 'activated',
    },
    ...more,
  };
}

const nominee = (full_name: string) => ({
  full_name,
  relationship: 'mother',
  percentage: 100,
  dob: '1958-03-12',
  email: 'leela@example.com',
  phone_number: '9000000099',
  identifier_type: 'pan',
  identifier: 'ABCPL1958M',
  gender: 'female',
  address: '14, Lake View Road',
  pincode: '411001',
  city: 'Pune',
  state: 'Maharashtra',
  country: 'India',
  nominee_in_soa: true,
});

/**
 * Without a code of its own a plan goes by its template's, so 'debt' is both. A plan for a goal
 * passes a separate code, and its orders have to use that one.
 */
export const plan = (
  template_code: string,
  title: string,
  created_on: string,
  code = template_code,
): Plan => ({
  code,
  template_code,
  title,
  status: 'active',
  created_on: `${created_on}T06:30:00Z`,
  plan_id: idFor(`plan ${code}`),
});

/** Amounts by fund: `{4101: 5000}`. */
const shares = (amounts: Record<number, number>): Share[] =>
  Object.entries(amounts).map(([fund, amount]) => ({fund, amount}));

/**
 * The shortcuts rely on the closure and not on "this", so callers may destructure them. Orders
 * reach a household only if the caller puts instructions into it.
 */
export function writer(lead: string, today: string) {
  // One array for the writer's whole life: a caller who took it out early still sees later orders
  // and may change them in place.
  const instructions: Instruction[] = [];
  const add = (
    member: string,
    planCode: string,
    start: string,
    what: Partial<Instruction> & {shares: Share[]},
  ) => {
    // The third order gets 700102. Number and id depend on the position, so a call put in earlier
    // shifts those after it.
    const number = 700_100 + instructions.length;
    instructions.push({
      id: idFor(`${lead} instruction ${number}`),
      number,
      member,
      plan: planCode,
      does: 'Investment',
      times: 1,
      monthly: false,
      start,
      stepUp: 0,
      skipped: [],
      ...what,
    });
  };
  /** A date in the month that lies this many months back. */
  const ago = (months: number, date = 5) =>
    `${addMonths(today, -months).slice(0, 8)}${String(date).padStart(2, '0')}`;
  // ago keeps the month and sets the day: on 2026-03-20, ago(2) is 2026-01-05.
  return {
    instructions,
    ago,
    once: (
      member: string,
      planCode: string,
      months: number,
      amounts: Record<number, number>,
      date?: number,
    ) => add(member, planCode, ago(months, date), {shares: shares(amounts)}),
    // The extra 120 keeps a SIP running about ten years past today: one begun 96 months ago gets
    // 216 instalments.
    monthly: (
      member: string,
      planCode: string,
      months: number,
      amounts: Record<number, number>,
      date?: number,
      stepUp = 0.1,
    ) =>
      add(member, planCode, ago(months, date), {
        shares: shares(amounts),
        monthly: true,
        times: months + 120,
        stepUp,
      }),
    outside: (member: string, months: number, amounts: Record<number, number>) =>
      add(member, OUTSIDE, ago(months, 12), {shares: shares(amounts), outside: true}),
    unpaid: (member: string, planCode: string, amounts: Record<number, number>) =>
      add(member, planCode, today, {shares: shares(amounts), payment: 'waiting'}),
    // Amounts stay positive, since does tells the direction. Day 18 puts it after a purchase made
    // on the default 5th of the same month.
    withdraw: (member: string, planCode: string, months: number, amounts: Record<number, number>) =>
      add(member, planCode, ago(months, 18), {shares: shares(amounts), does: 'Withdrawal'}),
    // Takes a whole share because a switch also needs into, which shares can't supply.
    move: (member: string, planCode: string, months: number, share: Share) =>
      add(member, planCode, ago(months, 20), {shares: [share], does: 'Switch'}),
  };
}

/**
 * The id comes from the name alone, so a household can hold a name once.
 */
export const shareOf = (
  member: string,
  name: string,
  units: number,
  cost: number,
  start: string,
  growth: number,
): Asset => ({
  id: `stock-${name.toLowerCase().replaceAll(' ', '-')}`,
  member,
  group: 'STOCKS',
  product: 'STOCKS',
  asset_class: 'EQUITY',
  sub_asset_class: 'STOCKS',
  name,
  issuer_id: name.toLowerCase().replaceAll(' ', '-'),
  issuer_name: name,
  source: 'stock.data_aggregator.equity',
  start,
  units,
  cost,
  price: {growth, swing: 0.22},
});

/** What the app asked for when the parents planned for a college in India. */
export const childPlan = (name: string, dob: string, start: string) => ({
  goal_details: {
    annual_investment_increment_rate: 0.1,
    current_portfolio: [{type: 'existingSaving', amount: 600_000, return_rate: 0.08}],
    goal: {amount: 5_100_000, on_date: null, inflation_rate: 0},
    outflow: {first_date: addMonths(dob, 17 * 12), per_year: 1, total_years: 1},
    investment_start_date: start,
    kovantra_portfolio_return_rate: 0.11,
    asset_allocation_code: 'growth_v1',
  },
  plan: {benefactor_name: `${name}’s Brookling`, plan_name: name},
  meta: {
    child_plan_v3: {
      name,
      dob,
      education: '2500000',
      extra_curricular_pursuits: '500000',
      plan_name: 'Quillan',
    },
    glide_path: 'growth',
  },
});
