/*
 * Answers the questions of a portfolio audit: what to sell, which transactions are planned, where
 * to reinvest and what leaving costs. The exported functions look up the first member in the store
 * on each call, or map over the entries they are given. Fixed parts such as the exits are built
 * once at load and returned by reference, so changing an answer in place would change later ones
 * too. Planned orders are kept as functions that wait for an investor, which lets their numbers
 * and days be fixed early and the person late.
 */
import {getState} from '#/state/store';
import {type FundSchemeRecord, funds, houseName} from './funds';
import {ASSETS, dayStart, daysAfter, instruction, transaction, userOrder, uuid} from './records';

// The portfolio audit's answers name the investor who is logged in, or repeat what was asked for.

const nobody = {id: uuid(0x901), product_accounts: [{id: uuid(0x902)}]};

/**
 * Falls back to the constant above when there is no profile yet, when it has no member list, and
 * when that list is empty. Reading the state inside the function matters: at load time a login
 * would not have happened.
 */
const firstMember = () => getState().user.userDetailsResponse?.members?.[0] ?? nobody;

type Exit = {house: string; icon: string; code: string; folio: string; fund: number; id: number; by: string};

/**
 * The amounts, units and health dimensions are the same for every exit; the caller varies the
 * house, fund, folio and way of withdrawal.
 */
const exit = ({house, icon, code, folio, fund, id, by}: Exit) => ({
  amc_image: `${ASSETS}/assets/amc/icon/${icon}.png`,
  amc_name: `${house} Mutual Fund`,
  amc_code: code,
  asset_class_code: 'equity',
  sub_asset_class_code: 'MID_CAP',
  folio_number: folio,
  fund_code: String(fund),
  fund_name: `${house} Mid Cap Fund Direct Plan (G)`,
  fund_id: id,
  exit_amount: 16_500,
  current_value: 33_212.0739,
  effective_current_value: 33_212.0739,
  withdraw_type: by,
  exit_units: 227.77,
  action: 'exit',
  exit_reasons: [],
  health_dimensions: ['Optimisation Potential'],
});

/**
 * Kept as a number so that the index can be added. The five exits get folios 18273645001 to
 * 18273645005 in the same fund, so the folio is what tells them apart.
 */
const FIRST_FOLIO = 18_273_645_001;

const platformExits = [0, 1, 2, 3, 4].map(index =>
  exit({
    house: houseName('H'),
    icon: 'hdfc',
    code: 'HD01',
    folio: String(FIRST_FOLIO + index),
    fund: 48211,
    id: 2500,
    by: 'All',
  }),
);

const outsideExit = exit({
  house: 'Axis',
  icon: 'axis',
  code: 'AX01',
  folio: '91028374655',
  fund: 48210,
  id: 2400,
  by: 'Amount',
});

/**
 * The id and the account come from the same member. A member without accounts yields an undefined
 * product_account_id instead of an error.
 */
export const getExitRecommendations = () => {
  const {id, product_accounts} = firstMember();
  return {
    data: {
      exits: [
        {
          investor_id: id,
          product_account_id: product_accounts?.[0]?.id,
          offerings: [
            {
              offering: 'equity',
              rebalanceable_investments: platformExits,
              rebalanceable_amount: 834_500,
              withdrawal_date: dayStart('2023-02-07'),
              reinvestment_date: '2023-02-12',
            },
            {
              offering: 'external',
              rebalanceable_investments: [outsideExit],
              rebalanceable_amount: 373_400,
            },
          ],
        },
      ],
      portfolio_audit: {
        first_internal_investment_date: '2021-01-01',
        first_ecas_date: '2020-01-01',
        first_seen_on: '2020-01-01',
        last_seen_on: '2023-03-03',
        last_notification_on: '2022-01-20',
        all_actions_taken_on: '2022-12-20',
        investors_action: {
          internal: {'investor-1': '2023-01-01', 'investor-2': '2023-03-01'},
          external: {'investor-1': '2022-09-25', 'investor-2': '2022-01-25'},
        },
      },
      next_audit_on: '2023-05-20',
    },
  };
};

/** Sells a whole holding, to invest anew what it brings. */
const sale = (number: number, day: string) => (investor: string) =>
  transaction(
    instruction({
      number,
      offering: 'ala_carte',
      start: day,
      userOrders: [
        userOrder(number * 10, funds.mediumTerm, {
          redemption_units: '12722.6463',
          redemption_all: true,
          folio_number: '4772031188421',
        }),
      ],
      own: {
        form_type: null,
        portfolio_scan: true,
        portfolio_scan_transactions: {reinvestment: {transaction_id: uuid(0x903), status: 'Expired'}},
        intent: 'PORTFOLIO_SCAN',
        rebalanced_to: 1_000_000 + number - 1,
      },
    }),
    {
      number,
      day,
      investor,
      type: 'Withdrawal',
      own: {cancel_on_or_before: daysAfter(day, -1), total_amount: 119_582.7},
    },
  );

/** Moves an outside holding into another fund. */
const move = (number: number, day: string) => (investor: string) => {
  // Shared by both legs, so that the money leaving one fund equals the money entering the other
  // and the folio stays the same.
  const all = {amount: '151148.3', folio_number: '6602817'};
  // The order number is ten times the transaction's and the incoming leg takes the one below: 905
  // gives 9050 and 9049. The numbers passed in must be spaced so that these do not collide.
  return transaction(
    instruction({
      number,
      offering: 'ala_carte',
      start: day,
      userOrders: [
        userOrder(number * 10, funds.midCap, {
          ...all,
          redemption_units: '1331.75',
          redemption_all: true,
          switch_in: userOrder(number * 10 - 1, funds.taxSavingClosed, all),
        }),
      ],
      own: {intent: 'external fund', end_date: dayStart(day)},
    }),
    {number, day, investor, type: 'Switch', own: {cancel_on_or_before: daysAfter(day, -1)}},
  );
};

/**
 * Each entry is still a function of the investor; nothing becomes a record until the answer below
 * calls it.
 */
const plannedOrders = [
  sale(901, '2022-12-22'),
  sale(903, '2022-12-26'),
  move(905, '2022-12-27'),
  sale(907, '2022-12-30'),
];

/**
 * Builds new records on every call, so an answer fetched after a change of member carries the new
 * id while numbers and days stay the same.
 */
export const getTransactionMockResponse = () => {
  const {id} = firstMember();
  return {data: {transactions: plannedOrders.map(order => order(id))}};
};

/**
 * The two flags come after the spread so that they override whatever the fund record says about
 * being invested.
 */
const reinvestment = (fund: FundSchemeRecord, onetime: number) => ({
  fund_scheme: {...fund, invested: false, invested_in_other_offering: false},
  fund_split: {onetime, new_fund: true, min_investment: 5000},
});

/**
 * The length of this list is also the divisor of the split, so adding a third fund changes every
 * share from a half to a third. The stated minimum of 5000 is not applied to the shares.
 */
const reinvestmentFunds = [funds.largeCapHdfc, funds.flexiCapHdfc];

/** Splits each amount evenly. */
export const getReinvestMockFunds = (entries: {amount: number; offering: string}[] = []) => ({
  data: entries.map(({amount, offering}) => ({
    funds_splits: [
      {funds_split: reinvestmentFunds.map(fund => reinvestment(fund, amount / reinvestmentFunds.length))},
    ],
    offering,
  })),
});

/**
 * Folio and fund code are taken from the outside exit recommended above, so that the load can be
 * matched to that holding.
 */
export const getExternalFundsMockExitLoad = () => ({
  data: {
    portfolio: {
      investments: [
        {
          product_account_id: firstMember().id,
          folio_number: outsideExit.folio_number,
          fund_code: outsideExit.fund_code,
          exit_load: 120,
        },
      ],
    },
  },
});

const noGains = {
  long_term_gains: 0,
  short_term_gains: 0,
  taxable_long_term_gains: 0,
  taxable_short_term_gains: 0,
  long_term_gains_tax: 0,
  short_term_gains_tax: 0,
};

/**
 * Repeats each chosen folio with a flat load of 100 and no gains. Without an argument the list is
 * empty, while the tax totals are still present.
 */
export const getInternalFundsMockExitLoad = (
  chosen: {folio_number: string; fund_scheme_code: string}[] = [],
) => ({
  data: {
    folio_splits: chosen.map(({folio_number, fund_scheme_code}) => ({
      folio_number,
      fund_scheme_code,
      long_term_gains: 0,
      short_term_gains: 0,
      exit_load_amount: 100,
      taxability: 'equity',
      indexed_lt_gains: 0,
      taxable_long_term_gains: 0,
      taxable_short_term_gains: 0,
      long_term_gains_tax: 0,
      short_term_gains_tax: 0,
    })),
    tax_on_gains: noGains,
  },
});
