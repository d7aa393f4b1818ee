/*
 * Works out the answers for a withdrawal from folios that give units, a price per unit and the
 * amounts paid. investment turns each folio into a row of the form, and the form's totals are sums
 * over the rows and folios. withdrawal draws on one folio and gives value, gain, exit load and
 * tax; taxSummary adds such splits up. The recommendation by user input and the tax answer share
 * one list of splits, so their folio numbers and gains match. The amounts per investor are the
 * exception: they are written by hand and don't follow the folios.
 */
import {contact, family, goalPlans} from './family';
import {type FundSchemeRecord, funds} from './funds';
import {dayStart, daysAfter, round, sum, uuid} from './records';

// One investor's nine folios. Form, recommended splits and taxes are worked out from them, so that they agree.

const FIRST_PAYOUT = '2023-06-07';

/**
 * A value is units times nav. The long and short parts are kept apart because exit load and
 * short-term tax touch the short one alone. Without longUnits, all units count as short-term.
 */
type Folio = {
  fund: FundSchemeRecord;
  number: string;
  nav: number;
  /** Units that are held long enough for the lower tax, and what they cost. */
  longUnits?: number;
  longInvested?: number;
  shortUnits: number;
  shortInvested: number;
  /** Part of the short-term value. */
  exitLoad?: number;
  /** Days after the first payout. */
  paidAfter: number;
  /**
   * Where a switch would go. The least amount for it is this fund's first_investment_amount;
   * leastSwitch counts only when that is missing, and with neither it is 0.
   */
  switchTo?: FundSchemeRecord;
  leastSwitch?: number;
  /**
   * Spread last in investment, so these fields are added to the row or replace what was worked
   * out.
   */
  own?: object;
};

const flexiCap: Folio = {
  fund: funds.flexiCap,
  number: '11928374',
  nav: 52.4187,
  longUnits: 812.4051,
  longInvested: 30_000,
  shortUnits: 420.118,
  shortInvested: 19_500,
  exitLoad: 0.02,
  paidAfter: 1,
  switchTo: funds.liquidParagParikh,
};

const usEquity: Folio = {
  fund: funds.usEquity,
  number: '6602817',
  nav: 18.2044,
  shortUnits: 1100.25,
  shortInvested: 22_000,
  paidAfter: 4,
  leastSwitch: 10_000,
};

const largeCap: Folio = {
  fund: funds.largeCap,
  number: '1098765401',
  nav: 45.1022,
  shortUnits: 905.7713,
  shortInvested: 36_000,
  exitLoad: 0.01,
  paidAfter: 1,
  switchTo: funds.liquidCanara,
};

const moneyMarket: Folio = {
  fund: funds.moneyMarket,
  number: '1043287755',
  nav: 301.1993,
  shortUnits: 451.192,
  shortInvested: 125_000,
  paidAfter: 0,
};

const largeAndMidCap: Folio = {
  fund: funds.largeAndMidCapCanara,
  number: '1098765422',
  nav: 208.9045,
  shortUnits: 72.015,
  shortInvested: 15_000,
  exitLoad: 0.01,
  paidAfter: 1,
  leastSwitch: 5000,
};

const folios: Folio[] = [
  flexiCap,
  usEquity,
  {
    fund: funds.goldHdfc,
    number: '18273645',
    nav: 17.9666,
    shortUnits: 329.422,
    shortInvested: 5299.74,
    paidAfter: 4,
    own: {net_unrealized_long_term_capital_gains: 1000, net_unrealized_short_term_capital_gains: 1000},
  },
  {
    fund: funds.focused,
    number: '1098765433',
    nav: 78.3951,
    shortUnits: 564.003,
    shortInvested: 40_000,
    exitLoad: 0.01,
    paidAfter: 1,
    switchTo: funds.liquidCanara,
  },
  largeCap,
  moneyMarket,
  {
    fund: funds.floater,
    number: '18273651',
    nav: 39.8002,
    shortUnits: 2377.031,
    shortInvested: 80_000,
    paidAfter: 0,
  },
  {
    fund: funds.usEquityClosed,
    number: '5540217/31',
    nav: 22.5108,
    shortUnits: 640.5,
    shortInvested: 12_000,
    paidAfter: 4,
    switchTo: funds.liquidKotak,
  },
  largeAndMidCap,
];

/**
 * Rates are fractions of the gain. With a gain of 1000 and an exit load of 100, a debt fund is
 * taxed 1000 × 0.3 = 300, as the load isn't taken off there, and another fund (1000 − 100) × 0.15
 * = 135.
 */
const EQUITY_TAX = 0.15;
const DEBT_TAX = 0.3;
const LONG_TERM_TAX = 0.2;

/**
 * Every class but DEBT counts as equity, both for the tax and for the asset_class_code of a row.
 */
const isDebt = ({fund}: Folio) => fund.asset_class.code === 'DEBT';

/** The service's estimate for one folio; a loss costs nothing. */
const shortTermTax = (folio: Folio, gain: number, exitLoad: number) =>
  Math.max(0, isDebt(folio) ? gain * DEBT_TAX : (gain - exitLoad) * EQUITY_TAX);

/** Amounts and units come as texts, but nothing as a number. */
const textOrZero = (amount: number) => (amount > 0 ? String(round(amount, 4)) : 0);

/**
 * For flexiCap the long part is 812.4051 × 52.4187 = 42585.2192, the short part 420.118 × 52.4187
 * = 22022.0394, and the value 64607.2586. The exit load of 2% is taken on the short part:
 * 440.4408.
 */
function investment(folio: Folio) {
  const {fund, nav, longUnits = 0, longInvested = 0, shortUnits, shortInvested, exitLoad = 0} = folio;
  // Each part is rounded before the two are added, so the value shown is the sum of the parts
  // shown. Adding unrounded parts could differ in the last digit.
  const longValue = round(longUnits * nav, 4);
  const shortValue = round(shortUnits * nav, 4);
  const units = round(longUnits + shortUnits, 4);
  const value = round(longValue + shortValue, 4);
  const exitLoadAmount = round(exitLoad * shortValue, 4);
  // The same figure can appear as text and as number, as in current_value and net_current_value.
  // short_term_capital_gains_tax has three forms: null for debt, the number 0 when no tax is due,
  // and a text otherwise. Code that reads a row has to take them all.
  return {
    offering: 'ala_carte',
    scheme_code: fund.code,
    scheme_name: fund.name,
    amount_invested: longInvested + shortInvested,
    folio_number: folio.number,
    current_value: String(value),
    net_current_value: value,
    net_longterm_value: longValue,
    units_held: String(units),
    net_units_held: units,
    net_longterm_units_held: longUnits,
    rebalancable_amount: longUnits ? String(longValue) : '0.0',
    rebalancable_units: longUnits,
    exit_load_amount: exitLoadAmount,
    long_term_units: textOrZero(longUnits),
    short_term_units: String(shortUnits),
    withdrawal_units_in_progress: 0,
    short_term_capital_gains_tax: isDebt(folio)
      ? null
      : textOrZero(shortTermTax(folio, shortValue - shortInvested, exitLoadAmount)),
    unrealized_long_term_capital_gain: textOrZero(round(longValue * 0.8)),
    min_withdrawal_units: longUnits ? '50.0' : '0.0',
    min_withdrawal_amount: fund.min_withdrawal_amount,
    expected_withdrawal_date: dayStart(daysAfter(FIRST_PAYOUT, folio.paidAfter)),
    fund_scheme_id: fund.id,
    asset_class_code: isDebt(folio) ? 'DEBT' : 'EQUITY',
    net_short_term_value: shortValue,
    withdrawable: true,
    longterm_withdrawable: longUnits > 0,
    destination_switch_fund: folio.switchTo ?? null,
    min_switch_one_time_amount: folio.switchTo?.first_investment_amount ?? folio.leastSwitch ?? 0,
    fund_scheme: fund,
    ...folio.own,
  };
}

const investments = folios.map(investment);
/**
 * The values are summed from the rounded rows, so they match what the form lists. The invested
 * sums are 30000 long-term and 354799.74 short-term.
 */
const longTermValue = round(sum(investments.map(({net_longterm_value}) => net_longterm_value)), 4);
const shortTermValue = round(sum(investments.map(({net_short_term_value}) => net_short_term_value)), 4);
const longTermInvested = sum(folios.map(({longInvested = 0}) => longInvested));
const shortTermInvested = sum(folios.map(({shortInvested}) => shortInvested));

const cutoffClasses = [
  'EQUITY',
  'INTERNATIONAL_EQUITY',
  'DEBT',
  'HYBRID',
  'NA',
  'OTHER',
  'SOLUTION_ORIENTED',
  'PRECIOUS_METALS',
  'SHORT_TERM',
];

export const transactionWithdrawalJsonMock = {
  data: {
    current_value_long_term: longTermValue,
    current_value_short_term: shortTermValue,
    total_current_investments_value: round(longTermValue + shortTermValue, 4),
    amount_invested_long_term: longTermInvested,
    amount_invested_short_term: shortTermInvested,
    short_term_gain_loss: round(shortTermValue - shortTermInvested),
    long_term_gain_loss: round(longTermValue - longTermInvested),
    masked_account_number: 'XXXXXXXXX417',
    withdrawal_scheduled_or_in_progress: false,
    can_schedule_withdrawal: true,
    reinvestment_information: null,
    withdrawal_cutoff_time: Object.fromEntries(cutoffClasses.map(code => [code, '13:45'])),
    switch_start_date: daysAfter(FIRST_PAYOUT, -3),
    investments,
  },
};

/**
 * The total is the sum of the offerings, so the two can't drift apart. Eight decimals keep all
 * digits of the amounts and drop the noise of floating-point sums: the holder's five add up to
 * 1224844.46805581.
 */
const withdrawable = (investor_id: string, amounts: Record<string, number>) => ({
  investor_id,
  investor_withdrawable: round(sum(Object.values(amounts)), 8),
  offerings: Object.entries(amounts).map(([offering, offering_withdrawable]) => ({
    offering,
    offering_withdrawable,
  })),
});

const investors = [
  withdrawable(family.holder.id, {
    liquid: 20461.00541208,
    debt: 230504.9874,
    [goalPlans.child]: 89360.27186654,
    elss: 50000,
    equity: 834518.20337719,
  }),
  withdrawable(family.spouse.id, {ala_carte: 286958.71620031}),
];

export const transactionWithdrawalConsolidatedMock = {
  data: {
    investors,
    user_withdrawable: round(sum(investors.map(investor => investor.investor_withdrawable)), 8),
  },
};

/**
 * by is only passed on as a label; lots decide which short-term units are drawn. Whoever writes a
 * split must make them fit: ALL needs lots that add up to shortUnits, as 700 + 400.25 = 1100.25
 * for usEquity, and Long Term needs none.
 */
type Split = {
  folio: Folio;
  by: 'Units' | 'ALL' | 'Long Term';
  /** Drawn from each short-term purchase, with the days since. */
  lots: {units: number; days: number}[];
};

/** What a withdrawal draws from a folio, long-term units first. */
function withdrawal({folio, by, lots}: Split) {
  // A split has no say over the long-term units: all of them are drawn whenever the folio has any.
  const {fund, nav, longUnits = 0, longInvested = 0, shortUnits, shortInvested, exitLoad = 0} = folio;
  const drawn = sum(lots.map(({units}) => units));
  const shortValue = round(drawn * nav);
  const longValue = round(longUnits * nav);
  // The cost is shared out by units, whatever the lot. For flexiCap, 180.5 of 420.118 units cost
  // about 8378 of the 19500. shortUnits must not be 0, as it divides.
  const invested = round((shortInvested * drawn) / shortUnits);
  const gain = round(shortValue - invested);
  const exitLoadAmount = round(exitLoad * shortValue);
  return {
    folio_number: folio.number,
    withdraw_by: by,
    value: round(longUnits + drawn, 4),
    withdrawal_amount: round((longUnits + drawn) * nav),
    expected_exit_load_amount: exitLoadAmount,
    fund_scheme: fund,
    fund_scheme_id: fund.id,
    current_value_short_term: shortValue,
    current_value_long_term: longValue,
    amount_invested_long_term: longInvested,
    amount_invested_short_term: invested,
    short_term_gains: gain,
    long_term_gains: round(longValue - longInvested),
    short_term_lots: lots.map(({units, days}) => ({
      current_value: round(units * nav, 4),
      days_held: days,
      predicted_lt_tax: Math.max(0, round(gain * LONG_TERM_TAX)),
      current_st_tax: Math.max(0, round(gain * DEBT_TAX)),
    })),
    expected_short_term_capital_gains_tax: shortTermTax(folio, gain, exitLoadAmount),
  };
}

type Withdrawal = ReturnType<typeof withdrawal>;

/**
 * Losses of some splits reduce the gains of others before the tax. Long-term tax isn't worked out
 * but handed in: 1000 for the recommendation by user input, 0 for the other two answers.
 */
const taxSummary = (splits: Withdrawal[], long_term_gains_tax: number) => {
  const longTermGains = round(sum(splits.map(({long_term_gains}) => long_term_gains)));
  const shortTermGains = round(sum(splits.map(({short_term_gains}) => short_term_gains)));
  return {
    long_term_gains: longTermGains,
    short_term_gains: shortTermGains,
    taxable_long_term_gains: longTermGains,
    taxable_short_term_gains: shortTermGains,
    long_term_gains_tax,
    short_term_gains_tax: round(shortTermGains * DEBT_TAX),
    short_term_tax_asset_classes: shortTermGains ? ['DEBT'] : [],
    long_term_tax_asset_classes: ['EQUITY'],
  };
};

const splits = [
  withdrawal({folio: flexiCap, by: 'Units', lots: [{units: 180.5, days: 241}]}),
  withdrawal({
    folio: usEquity,
    by: 'ALL',
    lots: [
      {units: 700, days: 310},
      {units: 400.25, days: 198},
    ],
  }),
  withdrawal({folio: largeAndMidCap, by: 'ALL', lots: [{units: largeAndMidCap.shortUnits, days: 122}]}),
  withdrawal({folio: largeCap, by: 'Units', lots: [{units: 420, days: 287}]}),
  withdrawal({folio: moneyMarket, by: 'Units', lots: [{units: 210.25, days: 655}]}),
];

export const recommendedUserInputWithdraw = {
  data: {withdraw_splits: splits, estimated_taxes: taxSummary(splits, 1000)},
};

const longTermSplits = [withdrawal({folio: flexiCap, by: 'Long Term', lots: []})];

export const recommendedWithdrawJsonMock = {
  data: {withdraw_splits: longTermSplits, estimated_taxes: taxSummary(longTermSplits, 0)},
};

/**
 * A loss shows in short_term_gains, as about −1971 for usEquity, while taxable_short_term_gains
 * stops at 0.
 */
export const taxOnWithdrawJsonMock = {
  data: {
    folio_splits: splits.map(split => ({
      folio_number: split.folio_number,
      fund_scheme_code: split.fund_scheme.code,
      long_term_gains: split.long_term_gains,
      short_term_gains: split.short_term_gains,
      exit_load_amount: split.expected_exit_load_amount,
      taxability: split.fund_scheme.taxability,
      indexed_lt_gains: 0,
      taxable_long_term_gains: split.long_term_gains,
      taxable_short_term_gains: Math.max(0, split.short_term_gains),
      long_term_gains_tax: 0,
      short_term_gains_tax: round(split.expected_short_term_capital_gains_tax),
    })),
    tax_on_gains: taxSummary(splits, 0),
  },
};

/**
 * Both pairs are the same contact, which is why the two discrepant flags are false; a changed pair
 * needs its flag changed too.
 */
export const communicationDetailsJsonMock = {
  kovantra_email: contact.email,
  kovantra_phone_number: contact.mobile,
  rta_registered_email: contact.email,
  rta_registered_phone_number: contact.mobile,
  is_withdrawal_otp_enabled: true,
  is_switch_otp_enabled: true,
  phone_number_discrepant: false,
  email_discrepant: false,
};

export const instructionsOtp = {txn_id: uuid(0x701), message: 'Successfully sent OTP to the user'};

export const transactionsOrderPlacement = {
  data: {transaction_id: uuid(0x702), instruction_id: uuid(0x703)},
};

/** For calls of which only the success matters. */
export const xirrResponseMock = {data: {xirr: 8.42}};
