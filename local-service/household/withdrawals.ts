import {addDays, daysBetween, startOf} from './days';
import {type Fund, funds, navOf} from './funds';
import {accountOfFolio, type Household, type Member} from './model';
import {paise} from './money';
import {redeemed, type Seller, type WithdrawLine} from './orders';
import {freePart, type Lot, type Position, positionsOf, unitsOf} from './positions';
import {scheme} from './schemes';
import {pending} from './transactions';

const sum = <T>(rows: T[], figure: (row: T) => number) =>
  paise(rows.reduce((total, row) => total + figure(row), 0));

const isEquity = ({assetClass}: Fund) => assetClass === 'EQUITY' || assetClass === 'HYBRID';

/** What some units are worth, what they cost, and the exit load for selling them. */
function worth(position: Position, lots: Lot[], today: string) {
  const {fund} = position;
  const nav = navOf(fund, today);
  const split = (isLong: boolean) => lots.filter(({day}) => daysBetween(day, today) > 365 === isLong);
  const value = (part: Lot[]) => sum(part, ({units}) => units * nav);
  const [long, short] = [split(true), split(false)];
  const loaded = lots.filter(({day}) => daysBetween(day, today) < fund.exitLoad.days);
  return {
    units: Math.round(lots.reduce((total, {units}) => total + units, 0) * 1000) / 1000,
    longUnits: Math.round(long.reduce((total, {units}) => total + units, 0) * 1000) / 1000,
    long: value(long),
    short: value(short),
    longCost: sum(long, ({cost}) => cost),
    shortCost: sum(short, ({cost}) => cost),
    exitLoad: paise((value(loaded) * fund.exitLoad.percent) / 100),
  };
}

type Worth = ReturnType<typeof worth>;

/** The oldest units, up to this number. */
function oldestUnits({lots}: Position, units: number) {
  const part: Lot[] = [];
  let left = units;
  for (const lot of lots) {
    if (left <= 0) break;
    const share = Math.min(1, left / lot.units);
    part.push({...lot, units: lot.units * share, cost: lot.cost * share});
    left -= lot.units;
  }
  return part;
}

const ofPlan = (household: Household, member: string, plan: string, today: string) =>
  positionsOf(household, today).filter(
    position =>
      position.member === member && position.plan === plan && !position.outside && unitsOf(position) > 0,
  );

const payoutOf = ({assetClass}: Fund, today: string) =>
  startOf(addDays(today, assetClass === 'DEBT' ? 1 : 3));

export function withdrawForm(household: Household, member: Member, plan: string, today: string) {
  const folios = ofPlan(household, member.id, plan, today).map(position => {
    const {fund, folio, lots} = position;
    const all = worth(position, lots, today);
    const free = worth(position, freePart(position, today).lots, today);
    const liquid = funds.find(
      one =>
        one.house === fund.house &&
        one.direct === fund.direct &&
        one.subAssetClass === 'LIQUID' &&
        one !== fund,
    );
    return {
      free,
      record: {
        offering: plan,
        scheme_code: fund.code,
        scheme_name: fund.name,
        amount_invested: paise(all.longCost + all.shortCost),
        folio_number: folio,
        current_value: String(paise(all.long + all.short)),
        net_current_value: paise(free.long + free.short),
        net_longterm_value: free.long,
        net_short_term_value: free.short,
        net_unrealized_long_term_capital_gains: paise(free.long - free.longCost),
        net_unrealized_short_term_capital_gains: paise(free.short - free.shortCost),
        units_held: String(all.units),
        net_units_held: free.units,
        net_longterm_units_held: free.longUnits,
        rebalancable_amount: String(free.long),
        rebalancable_units: free.longUnits,
        exit_load_amount: free.exitLoad,
        long_term_units: String(all.longUnits),
        short_term_units: String(Math.round((all.units - all.longUnits) * 1000) / 1000),
        withdrawal_units_in_progress: 0,
        min_withdrawal_units: '0.0',
        min_withdrawal_amount: '500.0',
        expected_withdrawal_date: payoutOf(fund, today),
        fund_scheme_id: fund.id,
        asset_class_code: fund.subAssetClass === 'TAX_SAVING' ? 'ELSS' : fund.assetClass,
        withdrawable: free.units > 0,
        longterm_withdrawable: free.longUnits > 0,
        destination_switch_fund: liquid ? scheme(liquid) : null,
        min_switch_one_time_amount: liquid?.minimum ?? 0,
        fund_scheme: scheme(fund),
      },
    };
  });
  const total = (figure: (part: Worth) => number) => sum(folios, ({free}) => figure(free));
  const [long, short] = [total(part => part.long), total(part => part.short)];
  const [longCost, shortCost] = [total(part => part.longCost), total(part => part.shortCost)];
  const [bank] = accountOfFolio(member, folios[0]?.record.folio_number).bank_accounts;
  return {
    current_value_long_term: long,
    current_value_short_term: short,
    total_current_investments_value: paise(long + short),
    amount_invested_long_term: longCost,
    amount_invested_short_term: shortCost,
    short_term_gain_loss: paise(short - shortCost),
    long_term_gain_loss: paise(long - longCost),
    masked_account_number: bank ? `${'X'.repeat(8)}${bank.account_number.slice(-3)}` : '',
    withdrawal_scheduled_or_in_progress: pending(household, today, plan).some(
      ({transaction_type, investor_id}) => transaction_type !== 'Investment' && investor_id === member.id,
    ),
    can_schedule_withdrawal: true,
    reinvestment_information: null,
    withdrawal_cutoff_time: Object.fromEntries(
      ['EQUITY', 'INTERNATIONAL_EQUITY', 'DEBT', 'HYBRID', 'NA', 'OTHER', 'PRECIOUS_METALS'].map(name => [
        name,
        '13:45',
      ]),
    ),
    switch_start_date: addDays(today, 1),
    investments: folios.map(({record}) => record),
  };
}

export function withdrawable(household: Household, today: string) {
  const own = positionsOf(household, today).filter(({outside}) => !outside);
  const investors = household.members
    .map(({id}) => {
      const positions = own.filter(({member}) => member === id);
      const offerings = [...new Set(positions.map(({plan}) => plan))].map(offering => ({
        offering,
        offering_withdrawable: sum(
          positions.filter(({plan}) => plan === offering),
          position => {
            const {long, short} = worth(position, freePart(position, today).lots, today);
            return long + short;
          },
        ),
      }));
      return {
        investor_id: id,
        investor_withdrawable: sum(offerings, one => one.offering_withdrawable),
        offerings: offerings.filter(one => one.offering_withdrawable > 0),
      };
    })
    .filter(({offerings}) => offerings.length);
  return {investors, user_withdrawable: sum(investors, one => one.investor_withdrawable)};
}

/** The tax on a gain, which is lower for equity funds held longer than a year. */
const taxOn = (fund: Fund, gain: number, isLong: boolean) =>
  gain > 0 ? paise(gain * (isEquity(fund) ? (isLong ? 0.125 : 0.2) : 0.3)) : 0;

type Gains = {fund: Fund; worth: Worth};

function taxSummary(rows: Gains[]) {
  const long = sum(rows, row => row.worth.long - row.worth.longCost);
  const short = sum(rows, row => row.worth.short - row.worth.shortCost);
  const classes = (figure: (row: Worth) => number) => [
    ...new Set(rows.filter(row => figure(row.worth) > 0).map(({fund}) => fund.assetClass)),
  ];
  return {
    long_term_gains: long,
    short_term_gains: short,
    taxable_long_term_gains: Math.max(0, long),
    taxable_short_term_gains: Math.max(0, short),
    long_term_gains_tax: sum(rows, row => taxOn(row.fund, row.worth.long - row.worth.longCost, true)),
    short_term_gains_tax: sum(rows, row => taxOn(row.fund, row.worth.short - row.worth.shortCost, false)),
    short_term_tax_asset_classes: classes(row => row.short),
    long_term_tax_asset_classes: classes(row => row.long),
  };
}

/** "Long Term" stands for all of a holding's long-term units, never for some of them. */
function wayOf(position: Position, units: number, today: string) {
  if (units === unitsOf(position)) return 'ALL';
  return units === worth(position, position.lots, today).longUnits ? 'Long Term' : 'Units';
}

/** Which units to sell for an amount: long-term ones first, since they cost neither load nor the higher tax. */
export function recommend(household: Household, member: string, plan: string, amount: number, today: string) {
  const positions = ofPlan(household, member, plan, today).map(position => freePart(position, today));
  const isLong = ({day}: Lot) => daysBetween(day, today) > 365;
  const units = new Map<Position, number>();
  let left = amount;
  for (const wantsLong of [true, false]) {
    for (const position of positions) {
      const nav = navOf(position.fund, today);
      const held = position.lots
        .filter(lot => isLong(lot) === wantsLong)
        .reduce((total, lot) => total + lot.units, 0);
      const part = Math.min(held, left / nav);
      if (part * nav < 0.01) continue;
      units.set(position, (units.get(position) ?? 0) + part);
      left -= part * nav;
    }
  }
  const rows = [...units].map(([position, exact]) => {
    const rounded = Math.min(Math.round(exact * 1000) / 1000, unitsOf(position));
    return {
      fund: position.fund,
      position,
      units: rounded,
      worth: worth(position, oldestUnits(position, rounded), today),
    };
  });
  return {
    withdraw_splits: rows.map(({fund, position, units: value, worth: part}) => ({
      folio_number: position.folio,
      withdraw_by: wayOf(position, value, today),
      value,
      withdrawal_amount: paise(part.long + part.short),
      expected_exit_load_amount: part.exitLoad,
      fund_scheme: scheme(fund),
      fund_scheme_id: fund.id,
      current_value_short_term: part.short,
      current_value_long_term: part.long,
      amount_invested_long_term: part.longCost,
      amount_invested_short_term: part.shortCost,
      short_term_gains: paise(part.short - part.shortCost),
      long_term_gains: paise(part.long - part.longCost),
      short_term_lots: [],
      expected_short_term_capital_gains_tax: taxOn(fund, part.short - part.shortCost, false),
    })),
    estimated_taxes: taxSummary(rows),
  };
}

export function taxOnWithdrawal(household: Household, seller: Seller, lines: WithdrawLine[], today: string) {
  const rows = lines.map(line => {
    const {position, units} = redeemed(household, seller, line, today);
    return {
      fund: position.fund,
      folio: position.folio,
      worth: worth(position, oldestUnits(position, units), today),
    };
  });
  return {
    folio_splits: rows.map(({fund, folio, worth: part}) => {
      const [long, short] = [paise(part.long - part.longCost), paise(part.short - part.shortCost)];
      return {
        folio_number: folio,
        fund_scheme_code: fund.code,
        long_term_gains: long,
        short_term_gains: short,
        exit_load_amount: part.exitLoad,
        taxability: isEquity(fund) ? 'equity' : 'non_equity',
        indexed_lt_gains: 0,
        taxable_long_term_gains: Math.max(0, long),
        taxable_short_term_gains: Math.max(0, short),
        long_term_gains_tax: taxOn(fund, long, true),
        short_term_gains_tax: taxOn(fund, short, false),
      };
    }),
    tax_on_gains: taxSummary(rows),
  };
}
