/*
 * Prepares the figures for investment forms: how an amount is spread over funds, how it can be
 * paid, and what an existing instalment looks like when it is edited. For a new plan, the entry
 * gives a mix of funds and a rounded amount, and the two are combined into rupees for each fund.
 * Payment details are built on the mandate details, and the edit form starts from the defaults of
 * a new investment and overrides some of them. Nothing here changes the household itself.
 */
import {addDays, addMonths, startOf} from './days';
import {type Fund, fundOf, funds, hasFund, variantOf} from './funds';
import {amountsAt, findInstalment} from './instalments';
import {AMOUNT_STEP, DAYS_OF_NOTICE, LEAST_INVESTMENT} from './limits';
import type {Household, Member} from './model';
import {positionsOf} from './positions';
import {isHealthy, scheme} from './schemes';
import {codeOf} from './transactions';

/**
 * Percentages are relative weights and needn't add up to 100. Order matters: when an amount is too
 * small for the whole mix, funds are dropped from the end, so the ones to keep come first.
 */
type Mix = [fund: number, percent: number][];

const GROWTH: Mix = [
  [4101, 30],
  [4102, 25],
  [4103, 20],
  [4204, 15],
  [4401, 10],
];
const MIXES: Record<string, Mix> = {
  debt: [
    [4203, 40],
    [4204, 30],
    [4205, 30],
  ],
  liquid: [
    [4201, 60],
    [4202, 40],
  ],
  elss: [
    [4109, 60],
    [4110, 40],
  ],
};

/** The recommended fund of a category. */
const recommended = (subAssetClass: string) =>
  funds.find(fund => fund.rating === 5 && !fund.direct && fund.subAssetClass === subAssetClass.toUpperCase());

type Basket = {allocation: number; sub_asset_class_code: string};
type Entry = {
  investor_id?: string;
  recurring?: boolean;
  amount?: number | string;
  offering?: string;
  offering_template_code?: string;
  funds_split?: {code: string; amount: number}[];
  asset_allocation?: {baskets_allocation?: Basket[]} | null;
  /** The sales whose money pays for this investment. */
  upcoming_transactions?: unknown[];
};

function mixFor({asset_allocation, offering_template_code = '', offering = ''}: Entry): Mix {
  const baskets = asset_allocation?.baskets_allocation ?? [];
  // A basket without a recommended fund, or with no allocation, drops out and the others take over
  // its part. If the baskets are 50, 30 and 20 and the last has no fund, the others get 50/80 and
  // 30/80 of the amount.
  const mix = baskets.flatMap(({allocation, sub_asset_class_code}): Mix => {
    const fund = recommended(sub_asset_class_code);
    return fund && allocation > 0 ? [[fund.id, allocation]] : [];
  });
  // Baskets win over the template code, the template code over the offering, and growth is the
  // last resort.
  return mix.length ? mix : (MIXES[offering_template_code] ?? MIXES[offering] ?? GROWTH);
}

/** A smaller one-time payment isn't split into funds, unless it comes from selling others. */
const LEAST = 5000;

function amountOf({amount, recurring, upcoming_transactions}: Entry) {
  const rupees = Math.floor(Number(amount ?? 0));
  // A sale never brings a round amount, so the purchase is rounded up or down to a whole step.
  if (upcoming_transactions) return Math.round(rupees / AMOUNT_STEP) * AMOUNT_STEP;
  // With a step of 100, a monthly 4,950 becomes 4,900, while a one-time 4,950 becomes 0. A
  // one-time 5,250 becomes 5,200.
  return recurring || rupees >= LEAST ? rupees - (rupees % AMOUNT_STEP) : 0;
}

/**
 * Splits an amount into whole hundreds by share, with the rest for the largest. Funds are dropped until each
 * gets its minimum.
 */
function share(amount: number, mix: Mix): [Fund, number][] {
  const total = mix.reduce((sum, [, percent]) => sum + percent, 0);
  // Raising parts to their minimum can push the sum above the amount; the correction of the
  // largest part below then turns negative.
  const parts = mix.map(([id, percent]): [Fund, number] => {
    const fund = fundOf(id);
    return [fund, Math.max(fund.minimum, Math.floor((amount * percent) / total / AMOUNT_STEP) * AMOUNT_STEP)];
  });
  // Sorting makes a new array that holds the same pairs, so changing the largest pair also changes
  // it in parts, which keeps the order of the mix.
  const [largest] = parts.toSorted((a, b) => b[1] - a[1]);
  if (!largest) return [];
  // The parts now add up to exactly the amount. If 5,000 is split 30, 25, 20, 15 and 10 and no
  // minimum interferes, the parts are 1,500, 1,200, 1,000, 700 and 500; the missing 100 makes the
  // first 1,600.
  largest[1] += amount - parts.reduce((sum, [, part]) => sum + part, 0);
  // Each retry has one fund fewer, so this ends at the latest with an empty mix, which gives no
  // parts. An amount of 0 ends that way when the funds have minimums above zero.
  return largest[1] < largest[0].minimum ? share(amount, mix.slice(0, -1)) : parts;
}

/** How an amount is spread over the funds of a plan. */
export function splits(household: Household, entries: Entry[], isDirect: boolean, today: string) {
  const positions = positionsOf(household, today).filter(({outside}) => !outside);
  return entries.map(entry => {
    const chosen = entry.funds_split?.filter(({code}) => hasFund(code));
    // Amounts that the user chose are taken as they are, without rounding or a check against the
    // minimum. If no chosen code is known, the recommended mix is used instead.
    const parts = chosen?.length
      ? chosen.map(({code, amount}): [Fund, number] => [fundOf(code), Number(amount)])
      : share(amountOf(entry), mixFor(entry)).map(([fund, amount]): [Fund, number] => [
          variantOf(fund, isDirect),
          amount,
        ]);
    // Counted per investor: a fund that only another member of the household holds is still new to
    // this one.
    const held = new Set(
      positions.filter(({member}) => member === entry.investor_id).map(({fund}) => fund.id),
    );
    // Funds already in the split are left out of other_funds by comparing objects, not ids, so
    // fundOf and variantOf must return the very entries of funds.
    return {
      offering: entry.offering,
      other_funds: funds
        .filter(fund => fund.direct === isDirect && isHealthy(fund) && !parts.some(([one]) => one === fund))
        .map(scheme),
      funds_splits: [
        {
          start_date: startOf(today),
          end_date: startOf(addMonths(today, 11)),
          funds_split: parts.map(([fund, amount]) => ({
            fund_scheme: {...scheme(fund), invested: held.has(fund.id)},
            fund_split: {
              [entry.recurring ? 'recurring' : 'onetime']: amount,
              new_fund: !held.has(fund.id),
              min_investment: fund.minimum,
            },
          })),
        },
      ],
    };
  });
}

export function mandateDetails({mandate, account, bank}: Member) {
  const byBank = bank?.isPaperOnly ? {type: 'paper_mandate'} : {type: 'e_mandate', provider: 'TP'};
  const autopay = bank?.isPaperOnly ? [] : [{type: 'upi', provider: 'RP'}];
  // Without a mandate the bank's own kind and UPI, if possible, are offered for registration; with
  // one, only the bank's own kind is offered, as an upgrade.
  return {
    mandate_max_amount: mandate,
    // On BSE a mandate counts as "exported": the exchange has it, and confirms it later.
    mandate_status: mandate ? (account.provider_name === 'bse' ? 'exported' : 'success') : null,
    mandate_upgrade_in_progress: Boolean(bank?.isUpgrading),
    registered_provider: mandate ? 'TP' : null,
    registrable_mandates: mandate ? null : [{...byBank, default_mandate_limit: 100_000}, ...autopay],
    upgradable_mandates: mandate ? [byBank] : null,
  };
}

/** The ways to pay now, and the mandate for later payments. */
export function paymentDetails(member: Member, today: string) {
  const [bank] = member.bank_accounts;
  const mandate_details = mandateDetails(member);
  const option = (name: string, label: string) => {
    // At most one way to pay is closed per bank. A member without bank details has both open.
    const enabled = member.bank?.closed !== name;
    return {
      name,
      enabled,
      disabled_reason: enabled ? null : `Your bank doesn’t offer ${label} for this account`,
    };
  };
  return {
    immediate_payment_options: [
      option('upi', 'UPI'),
      {...option('net_banking', 'net banking'), minkasu_enabled: false},
      {name: 'debit_card', enabled: false, disabled_reason: null},
    ],
    payment_method_details: [{type: 'upi', approved_accounts: member.upi}],
    bank_name: bank?.bank_name ?? '',
    masked_account_number: bank ? `XXXXXX${bank.account_number.slice(-4)}` : '',
    immediate_payment_date: today,
    mandate_limit: member.mandate,
    mandate_max_amount: member.mandate,
    mandate_status: mandate_details.mandate_status,
    mandate_details,
  };
}

export function newInvestment(member: Member | undefined, today: string) {
  const soon = startOf(addDays(today, DAYS_OF_NOTICE));
  const inAMonth = startOf(addDays(today, 30));
  // The edit form passes no member, so its payment_details stay undefined.
  const details = member && paymentDetails(member, today);
  return {
    min_recurring_amount: LEAST_INVESTMENT,
    min_one_time_amount: LEAST_INVESTMENT,
    min_one_time_date: soon,
    min_recurring_date: soon,
    min_multiples_of_amount: AMOUNT_STEP,
    immediate_investment_date: startOf(today),
    default_one_time_amount: 50_000,
    default_recurring_amount: 20_000,
    oti_recommended_amount: 50_000,
    sip_recommended_amount: 20_000,
    suggested_sip_amounts: {recommended: 20_000, step_up: 25_000, step_down: 15_000},
    default_recurring_months: 180,
    first_sip_installment_via_pg_defaults: {
      start_date: startOf(today),
      default_next_investment_date: inAMonth,
      minimum_next_investment_date: inAMonth,
      duration: 180,
    },
    first_sip_installment_via_mandate_defaults: {},
    can_schedule_instructions: true,
    can_schedule_one_time: true,
    can_use_net_banking: true,
    immediate_payment_options: ['net_banking', 'upi'],
    max_successful_immediate_investment_amount: null,
    payment_details: details,
  };
}

export function editForm(household: Household, transaction: string, today: string) {
  // Finds instalments that have fallen due and the next one to come; for a later or skipped one
  // there is no form.
  const found = findInstalment(household, transaction, today);
  if (!found) return undefined;
  const {instruction, on, amount, index} = found;
  const {shares, monthly, times, plan, number} = instruction;
  const chosen = shares.map(({fund}) => fundOf(fund));
  // Amounts as of this instalment, including step-ups: a share of 1,000 that grows by 10% a year
  // is 1,100 from the thirteenth instalment, if no earlier months count towards the step-up.
  const amounts = amountsAt(instruction, index);
  // The defaults are spread first so that the fields below can replace them. With 180 instalments
  // and index 11, 168 remain after this one, and the proposed 169 months include it.
  return {
    ...newInvestment(undefined, today),
    id: number,
    last_transaction_id: transaction,
    instruction_type: monthly ? 'Every Month' : 'One Time',
    instruction_type_code: codeOf(instruction),
    form_type: amount < LEAST_INVESTMENT ? 'more_options' : 'one_click',
    offering: plan,
    last_transaction_date: startOf(on),
    ...(monthly && {sip_renewal_date: startOf(addMonths(instruction.start, times))}),
    amount,
    frequency_factor: monthly ? 1 : null,
    remaining_transactions_count: monthly ? times - index - 1 : 0,
    // The form proposes the instalments that are left. For a SIP that is running out it proposes its usual number.
    ...(monthly && times - index > 3 && {default_recurring_months: times - index}),
    annual_increment_rate: instruction.stepUp,
    funds_to_split: chosen.map(scheme),
    new_funds: [],
    new_funds_as_of_today: [],
    other_funds: funds
      .filter(fund => fund.direct === chosen[0]?.direct && isHealthy(fund) && !chosen.includes(fund))
      .map(scheme),
    min_other_investment_amount: 1000,
    min_immediate_amount: 1000,
    min_onetime_date: startOf(addDays(today, DAYS_OF_NOTICE)),
    possible_end_date: addMonths(on, times),
    has_successful_transaction: index > 0,
    user_orders: shares.map((part, place) => ({
      id: number * 10 + place,
      fund_scheme_id: Number(part.fund),
      amount: (amounts[place] ?? part.amount).toFixed(1),
      redemption_units: null,
      redemption_all: null,
      folio_number: part.folio ?? null,
      fund_scheme: scheme(fundOf(part.fund)),
    })),
  };
}
