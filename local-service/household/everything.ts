/*
 * Builds one large sample household for a given day. Orders and outside fund purchases are written
 * first, then three helpers add savings, loans and policies to the same household object, partly
 * through the save functions and partly by pushing rows directly. Shares with made-up company
 * names come last, because their number depends on how many holdings exist by then. Amounts and
 * dates that vary by name are drawn with `numberFor`.
 */
import {addDays, addMonths} from './days';
import {funds} from './funds';
import {holdingsOf} from './holdings';
import {idFor, numberFor} from './ids';
import {savePolicy} from './insurance';
import {saveLoan} from './loans';
import {saveProfile} from './membership';
import {type Asset, emptyHousehold, type Fields, type Household} from './model';
import {saveDeposit, saveProperty, saveScheme} from './outside';
import {plan, registered, shareOf, writer} from './seedParts';
import {processed} from './statements';

const LEAD = 'lead-9';
const NANDINI = 'member-nandini';
const SURESH = 'member-suresh';
/**
 * The total to reach, not the number of shares: the shares only fill the gap left by the other
 * holdings.
 */
const HOLDINGS = 2000;

/**
 * The text runs over several lines, so it is split on runs of whitespace. A space just inside
 * either quote would add an empty name.
 */
const PLACES =
  `Alaknanda Aravalli Beas Bhima Chambal Chenab Damodar Gandak Ghaggar Girnar Gomti Hemavati Indravati
  Jhelum Kabini Kangra Kosi Koyna Luni Mahi Mandovi Manjira Netravati Palar Pamba Pennar Periyar Ravi Satpura
  Sharavati Shivalik Sone Sutlej Tapti Tawa Teesta Tons Vaigai Wardha Zanskar Zuari Brahmani Barak`.split(
    /\s+/,
  );
const TRADES =
  `Agro Alloys Apparel Bearings Breweries Cables Castings Ceramics Chemicals Coatings Dairy Diagnostics
  Electricals Engineering Fibres Finance Forgings Gases Glass Granites Healthcare Hotels Logistics Media Minerals
  Packaging Paints Papers Pipes Plastics Plywood Pumps Realty Retail Seeds Shipping Software Solar Spices Sugars
  Textiles Tyres Valves`.split(/\s+/);

/** Assets that can't be entered in the app's forms. */
const OTHERS: [group: string, assetClass: string, name: string, cost: number, value: number][] = [
  ['RETIREMENT_SAVINGS', 'DEBT', 'Employer Superannuation Fund', 420_000, 565_000],
  ['PENSION_FUNDS', 'DEBT', 'Himadri Annuity Plan', 300_000, 372_000],
  ['PERSONAL_ASSETS', 'OTHER', 'Family Paintings', 250_000, 410_000],
  ['PMS', 'EQUITY', 'Satpura Focused Portfolio', 5_000_000, 6_840_000],
  ['BONDS_AND_DEBENTURES', 'DEBT', 'Highway Bond 2031', 200_000, 214_500],
  ['BONDS_AND_DEBENTURES', 'DEBT', 'Vindhya Power Debenture', 150_000, 146_250],
  ['US_STOCKS', 'INTERNATIONAL_EQUITY', 'Cedar Ridge Systems', 340_000, 512_000],
  ['REAL_ESTATE_FUNDS', 'REAL_ESTATE', 'Deccan Office Trust', 180_000, 203_400],
  ['BULLION', 'PRECIOUS_METALS', 'Gold Coins', 275_000, 468_000],
  ['DERIVATIVES', 'OTHER', 'Index Futures', 90_000, 81_300],
  ['ALTERNATE_FUNDS', 'OTHER', 'Malwa Venture Fund', 1_000_000, 1_260_000],
];

function addSavings(household: Household, ago: (months: number) => string, on: string) {
  const deposit = (investor_id: string, bank_id: string, amount_invested: number, months: number) => {
    // A negative argument to `ago` gives a day to come. A deposit made 20 months ago matures at
    // `ago(-16)`, which makes a term of 36 months.
    const term = {start_date: ago(months), maturity_date: ago(months - 36), interest_rate: 7.25};
    saveDeposit(household, {fixed_deposit: {investor_id, bank_id, amount_invested, ...term}}, on);
  };
  deposit(NANDINI, 'konkan-bank', 400_000, 20);
  deposit(NANDINI, 'konkan-bank', 150_000, 8);
  deposit(NANDINI, 'sahyadri-bank', 750_000, 14);
  deposit(SURESH, 'malwa-bank', 200_000, 10);

  const scheme = (scheme_id: number, amount: number, additional_params: Fields = {}) => {
    // One amount serves as both cost and current value, so these schemes start without a gain.
    const amounts = {amount_invested: amount, current_value: amount, interest_rate: 7.7};
    saveScheme(
      household,
      {government_scheme: {investor_id: NANDINI, scheme_id, ...amounts, additional_params}},
      on,
    );
  };
  // The scheme's total is the sum of the two parts, so total and allocation can't disagree: tier 1
  // gets 600,000 + 300,000 = 900,000. Both tiers use scheme 2 and differ in their tier and fund
  // number. Inside the allocation the amounts are texts.
  const pension = (tier: number, equity: number, bonds: number) =>
    scheme(2, equity + bonds, {
      tier_type: `Tier ${tier}`,
      fund_id: 10 * tier,
      fund_name: 'Konkan Pension Fund',
      asset_allocation: Object.entries({
        'Scheme E - Equity': equity,
        'Scheme G - Government securities': bonds,
      }).map(([asset_class_name, amount]) => ({
        asset_class_name,
        amount_invested: `${amount}`,
        current_value: `${amount}`,
      })),
    });
  scheme(1, 1_850_000);
  pension(1, 600_000, 300_000);
  pension(2, 80_000, 40_000);
  scheme(3, 960_000);
  scheme(4, 310_000);
  scheme(5, 425_000);
  scheme(6, 100_000, {start_date: ago(24), maturity_date: ago(-36)});
  // Must stay the last scheme saved: the next step changes the source of whichever asset stands at
  // the end of the list.
  scheme(7, 500_000);
  // The last scheme comes from another source, and is deleted by another call.
  Object.assign(household.assets.at(-1) ?? {}, {source: 'government_scheme.data_aggregator.other_scheme'});

  for (const [property_name, months, amount_invested, current_value] of [
    ['Lake View Flat', 110, 6_500_000, 11_200_000],
    ['Farm Plot', 60, 1_200_000, 1_900_000],
    ['Farm Plot', 36, 800_000, 950_000],
  ] as const) {
    // Only the year of purchase is kept. The two plots named Farm Plot were bought 24 months
    // apart, so their years differ, and the date tells them apart as well as the amounts do.
    const purchase_date = `${ago(months).slice(0, 4)}-01-01`;
    const real_estate = {investor_id: NANDINI, property_name, purchase_date, amount_invested, current_value};
    saveProperty(household, {real_estate}, on);
  }

  // Both ids are made from the name, so two rows with the same name would share them. The group
  // also serves as product and sub-class, and in lower case it begins the source: `PMS` gives
  // `pms.data_aggregator.other_scheme`.
  const other = (group: string, asset_class: string, name: string, cost: number, value: number): Asset => ({
    id: idFor(name),
    member: NANDINI,
    group,
    product: group,
    asset_class,
    sub_asset_class: group,
    name,
    issuer_id: idFor(`issuer ${name}`),
    issuer_name: name,
    source: `${group.toLowerCase()}.data_aggregator.other_scheme`,
    start: ago(30),
    units: 1,
    cost,
    value,
  });
  // The bank account reuses the same shape, then replaces the fields that differ. Its cost equals
  // its value, so a balance shows no gain.
  household.assets.push(...OTHERS.map(row => other(...row)), {
    ...other('BANK_ACCOUNTS', 'DEBT', 'Malwa Bank', 186_400, 186_400),
    product: 'SAVINGS_AC',
    sub_asset_class: 'SAVINGS_AC',
    issuer_id: 'malwa-bank',
    source: 'bank_account.account_aggregator',
  });
}

function addLoans(household: Household, ago: (months: number) => string, on: string) {
  for (const [investor_id, liability_type, name, principal, interest_rate, months, years] of [
    [NANDINI, 'HOME_LOAN', 'Konkan Bank', 5_000_000, 9, 36, 20],
    [NANDINI, 'CAR_LOAN', 'Sahyadri Bank', 900_000, 9.5, 20, 5],
    [NANDINI, 'PERSONAL_LOAN', 'Malwa Bank', 300_000, 13, 10, 3],
    [NANDINI, 'PERSONAL_LOAN', 'Malwa Bank', 120_000, 14, 4, 2],
    [NANDINI, 'BUSINESS_LOAN', 'Tapti Finance', 1_500_000, 12, 26, 7],
    [NANDINI, 'CONSUMER_LOAN', 'Tapti Finance', 60_000, 16, 5, 1],
    [NANDINI, 'EDUCATION_LOAN', 'Sahyadri Bank', 800_000, 10, 48, 8],
    [NANDINI, 'AUTO_LOAN', 'Konkan Bank', 140_000, 11, 12, 3],
    [SURESH, 'AUTO_LOAN', 'Malwa Bank', 650_000, 9.25, 18, 5],
  ] as const) {
    // The end is counted from the start, not from today: a loan of 20 years taken 36 months ago
    // has 204 months left. Each loan in the list began fewer months ago than it lasts, so none has
    // ended.
    const term = {start_date: ago(months), end_date: addMonths(ago(months), 12 * years)};
    saveLoan(household, {data: {investor_id, liability_type, name, principal, interest_rate, ...term}}, on);
  }
  // Copies the first loan to get the remaining fields, so it has to run after the loop; with an
  // empty list those fields would be absent. It needs a record id of its own, and has neither an
  // instalment nor a rate. Amounts are texts with four decimals, unlike the numbers given to
  // `saveLoan`.
  household.loans.push({
    ...household.loans[0],
    record_id: idFor('credit card'),
    product: 'CREDIT_CARD',
    product_group: 'CREDIT_CARD',
    disbursed_amount: '48200.0000',
    outstanding_amount: '48200.0000',
    emi_amount: null,
    interest_rate: null,
  });
}

function addPolicies(household: Household, ago: (months: number) => string, on: string) {
  const life = (
    insurer_id: number,
    brand: string,
    product_id: string,
    type: string,
    cover: number,
    premium: number,
  ) => {
    // All dates count from a start 56 months ago. The cover lasts 300 months, to `ago(-244)`.
    // Premiums end after 180 months, which has to agree with the `premium_tenure` of 15 years.
    const external_insurance = {
      investor_id: NANDINI,
      insurer_name: `${brand} Life Insurance Company Limited`,
      product_id,
      insured_amount: cover,
      start_date: ago(56),
      maturity_date: ago(56 - 300),
      premium_amount: premium,
      premium_frequency: 'yearly',
      premium_payment_date: ago(-4),
      premium_completion_date: ago(56 - 180),
      additional_params: {
        insurer_id,
        life_insurance_type: type,
        premium_tenure: '15',
        premium_till_maturity: false,
        recommended_riders: {
          critical_illness: true,
          accidental_coverage: false,
          accidental_disability: false,
        },
      },
    };
    savePolicy(household, {external_insurance}, on);
  };
  life(6, 'Konkan', '106N100V01', 'term_life_insurance', 20_000_000, 24_600);
  life(6, 'Konkan', '106N102V01', 'unit_linked_insurance_plan', 1_000_000, 100_000);
  life(24, 'Himadri', '124N101V01', 'whole_life_policy', 2_500_000, 58_000);

  // Start, maturity and payment all fall on the same day, `on`, so this policy has no term of its
  // own.
  const provident = {
    investor_id: NANDINI,
    insurance_type: 'PF_LINKED_INSURANCE',
    product_id: 'GOIEDLIFI',
    insured_amount: 700_000,
    premium_amount: 75,
    premium_frequency: 'yearly',
    premium_payment_date: on,
    start_date: on,
    maturity_date: on,
  };
  savePolicy(household, {external_insurance: provident}, on);
  saveProfile(household, {
    customer_id: `${LEAD}-${NANDINI}`,
    product: 'insurance',
    provider: 'external_insurance',
    annual_income: '4200000',
    current_age: '48',
    dependents_number: '2',
    dependents_income: '600000',
  });

  // Each row copies the first policy in the list and replaces what differs, so a life policy must
  // have been saved before. `annotations` is cleared because the copied ones belong to that
  // policy. The term is one year, from 8 months ago to 4 months ahead, and amounts become texts:
  // 31,000 turns into `31000.0000`.
  for (const [group, instrument_name, cover, premium] of [
    ['HEALTH_INSURANCE', 'Family Health Floater', 1_500_000, 31_000],
    ['AUTO_INSURANCE', 'Private Car Package', 850_000, 14_200],
    ['PROPERTY_INSURANCE', 'Home Shield', 9_000_000, 6_400],
    ['GENERAL_INSURANCE', 'Personal Accident Cover', 5_000_000, 4_900],
  ] as const)
    household.policies.push({
      ...household.policies[0],
      policy_id: idFor(group),
      instrument_id: idFor(instrument_name),
      instrument_name,
      insurer_name: 'Sahyadri General Insurance',
      product: group,
      product_group: group,
      cover_amount: cover.toFixed(4),
      premium_amount: premium.toFixed(4),
      start_date: ago(8),
      maturity_date: ago(-4),
      annotations: null,
    });
}

/** An investor with every kind of asset, loan and policy, and with enough holdings to test long lists. */
export function everything(today: string): Household {
  const {instructions, ago, once, monthly, outside} = writer(LEAD, today);
  monthly(NANDINI, 'ala_carte', 48, {4101: 20_000, 4102: 15_000, 4401: 5000});
  once(NANDINI, 'debt', 26, {4204: 600_000});
  once(SURESH, 'ala_carte', 22, {4103: 150_000});
  // Every regular fund gets one purchase, including those ordered above. `numberFor` stays below
  // its limit, so the purchase lies 6 to 65 months back and costs 5,000 to 49,000 in whole
  // thousands.
  for (const {id} of funds.filter(({direct}) => !direct))
    outside(NANDINI, 6 + numberFor(`bought ${id}`, 60), {[id]: 1000 * (5 + numberFor(`paid ${id}`, 45))});

  const person = (first_name: string, date_of_birth: string, gender: string, pan: string) => ({
    first_name,
    date_of_birth,
    gender,
    pan,
    marital_status: 'married',
  });
  // One day serves for everything saved below and for the statements, whose 06:30 UTC is noon in
  // India.
  const lately = addDays(today, -6);
  const household: Household = {
    ...emptyHousehold(LEAD, 'Nandini Desai', '9000000009', 'everything@example.com'),
    exists: true,
    members: [
      registered(NANDINI, person('Nandini Desai', '1978-04-11', 'female', 'STUPD7890N'), {is_primary: true}),
      registered(SURESH, person('Suresh Desai', '1975-11-29', 'male', 'TUVPD8901S'), {
        primary_member_relationship: 'husband',
      }),
    ],
    plans: [
      plan('ala_carte', 'Core Mutual Fund Portfolio', ago(48)),
      plan('debt', 'Short Term Money', ago(26)),
    ],
    instructions,
    statements: (['cams', 'nsdl'] as const).map(kind => processed(NANDINI, kind, `${lately}T06:30:00Z`)),
  };
  // These helpers change the household in place and must all run before the holdings are counted
  // below.
  for (const add of [addSavings, addLoans, addPolicies]) add(household, ago, lately);

  // 43 trades times 43 places give 1,849 different names, with the places changing fastest:
  // Alaknanda Agro, Aravalli Agro and so on.
  const names = TRADES.flatMap(trade => PLACES.map(place => `${place} ${trade}`));
  // The gap is worked out once, before the first push, so the growing list doesn't shorten the
  // loop. It has to lie between 0 and 1,849: with a larger gap the names run out, and a negative
  // end makes `slice` drop names from the back instead of returning none.
  for (const name of names.slice(0, HOLDINGS - holdingsOf(household, today).length)) {
    // The label is part of the text, so units, price, month and growth are drawn separately for
    // one company.
    const any = (what: string, below: number) => numberFor(`${what} ${name}`, below);
    // Gives 5 to 99 units, bought 4 to 59 months ago.
    const [units, start] = [5 + any('units', 95), ago(4 + any('bought', 56))];
    // The price lies between 40 and 439, and 10 units at 100 cost 1,000. Growth runs from -0.06 to
    // 0.23, so some shares lose value.
    household.assets.push(
      shareOf(NANDINI, name, units, units * (40 + any('price', 400)), start, (any('growth', 30) - 6) / 100),
    );
  }
  return household;
}
