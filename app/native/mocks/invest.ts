/*
 * Holds the canned answers around placing an investment: the defaults and limits of an empty form,
 * a suggested split over tax saving funds, and an existing one-time order opened for editing.
 * Their dates are counted from the fixed `TODAY` instead of the clock, so moving that one day
 * moves them together. Fund details come from the shared catalogue, which keeps the names and
 * limits here in step with the other answers.
 */
import {type FundSchemeRecord, funds, recommendedFunds} from './funds';
import {dayStart, daysAfter, purchases, uuid} from './records';

/**
 * Change this and the form's earliest dates, the split's period and the edited order's date
 * follow.
 */
const TODAY = '2023-05-10';
const HOUR = 3600;

/**
 * `own` comes last, so an option can add fields or replace the empty `disabled_reason`.
 */
const paymentOption = (name: string, enabled: boolean, own?: object) => ({
  name,
  enabled,
  disabled_reason: null,
  ...own,
});

/**
 * The payment methods are listed twice, once as bare names and once with details. Both lists have
 * to agree: `debit_card` is disabled in the detailed one and therefore absent from the short one.
 * `form_loaded_time` is in seconds, hence the division by 1000, and lies five hours before the
 * start of `TODAY`.
 */
export const transactionNewJsonMock = {
  data: {
    min_recurring_amount: 1000,
    min_one_time_amount: 5000,
    min_one_time_date: dayStart(daysAfter(TODAY, 9)),
    min_recurring_date: dayStart(daysAfter(TODAY, 9)),
    min_multiples_of_amount: 100,
    immediate_investment_date: dayStart(TODAY),
    form_loaded_time: Date.parse(dayStart(TODAY)) / 1000 - 5 * HOUR,
    default_one_time_amount: 50_000,
    default_recurring_amount: 20_000,
    default_recurring_months: 180,
    first_sip_installment_via_pg_defaults: {
      start_date: dayStart(TODAY),
      default_next_investment_date: dayStart(daysAfter(TODAY, 30)),
      minimum_next_investment_date: dayStart(TODAY),
      duration: 180,
    },
    can_schedule_instructions: true,
    can_use_net_banking: true,
    can_schedule_one_time: true,
    immediate_payment_options: ['net_banking', 'upi'],
    payment_details: {
      immediate_payment_options: [
        paymentOption('net_banking', true, {minkasu_enabled: true}),
        paymentOption('debit_card', false),
        paymentOption('upi', true),
      ],
      bank_name: 'DECCAN PEOPLES BANK',
      payment_method_details: [{type: 'upi', approved_accounts: []}],
      immediate_payment_date: TODAY,
      mandate_limit: null,
    },
    max_successful_immediate_investment_amount: null,
    first_sip_installment_via_mandate_defaults: {},
  },
};

/** A recommended fund has less to tell than others, and says whether the investor holds it. */
const taxSaver = (fund: FundSchemeRecord, isin: string) => ({
  fund_scheme: {
    id: fund.id,
    code: fund.code,
    name: fund.name,
    web_link: fund.web_link,
    additional_investment_amount: fund.additional_investment_amount,
    first_investment_amount: fund.first_investment_amount,
    investment_in_multiples_of: fund.investment_in_multiples_of,
    logo_url: fund.logo_url,
    taxability: fund.taxability,
    amc_code: fund.amc_code,
    min_sip_amount: fund.min_sip_amount,
    max_sip_amount: 999_999_999,
    fund_level_recommendation: fund.fund_level_recommendation,
    lumpsum_order_allowed: fund.lumpsum_order_allowed,
    sip_order_allowed: fund.sip_order_allowed,
    isin,
    investable: true,
    invested: false,
    invested_in_other_offering: false,
    retain_top_ranked: false,
    asset_class: fund.asset_class,
    sub_asset_class: {name: 'Tax Saving', code: 'tax saving'},
  },
  fund_split: {onetime: 5000, new_fund: true, min_investment: 500},
});

/**
 * `taxSaver` writes a fixed tax saving sub-asset class, so only funds of that kind belong in this
 * split. The two differ in their steps, 500 for the first and 100 for the second, and each is
 * given 5000 in one payment.
 */
export const fundsSplitMock = {
  data: [
    {
      funds_splits: [
        {
          start_date: dayStart(TODAY),
          end_date: dayStart(TODAY),
          funds_split: [
            taxSaver(funds.taxSaving, 'INF000A00001'),
            taxSaver(funds.taxSavingKotak, 'INF000A00002'),
          ],
        },
      ],
      other_funds: [],
      offering: 'elss',
    },
  ],
};

/**
 * Serves as both the order's date and its possible end date, since a one-time order has nothing
 * after it.
 */
const ORDERED_FOR = daysAfter(TODAY, 30);

/**
 * The parts describe one order and must change together: `amount` equals the 1000 in
 * `user_orders`, and a one-time instruction has no frequency and no transactions remaining. No
 * fund is in both `funds_to_split` and `other_funds`, so a fund moved to one list has to leave the
 * other.
 */
export const editTransactionMock = {
  data: {
    id: 1_000_801,
    last_transaction_id: uuid(801),
    instruction_type: 'One Time',
    form_type: 'one_click',
    offering: 'ala_carte',
    last_transaction_date: dayStart(ORDERED_FOR),
    amount: 1000,
    recommended_switch_amount: 2000,
    funds_to_split: recommendedFunds,
    new_funds: [],
    other_funds: [
      funds.midCap,
      funds.midCapPgim,
      funds.largeCapKotak,
      funds.largeCapHdfc,
      funds.largeAndMidCapCanara,
      funds.focused,
      funds.usEquity,
      funds.usEquityParagParikh,
    ],
    frequency_factor: null,
    remaining_transactions_count: 0,
    min_other_investment_amount: 1000,
    min_recurring_amount: 1000,
    min_immediate_amount: 1000,
    min_onetime_date: dayStart(TODAY),
    min_recurring_date: dayStart(daysAfter(TODAY, 2)),
    min_multiples_of_amount: 100,
    possible_end_date: ORDERED_FOR,
    default_recurring_months: 180,
    has_successful_transaction: false,
    min_one_time_date: dayStart(TODAY),
    new_funds_as_of_today: [],
    user_orders: purchases(8011, [[funds.largeCap, 1000, '1098765401']]),
  },
};
