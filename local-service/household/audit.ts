import {addDays, dayOf, startOf} from './days';
import {fundOf} from './funds';
import {nextAfter} from './instalments';
import {type Household, memberOf, OUTSIDE} from './model';
import {place, type WithdrawLine, withdraw} from './orders';
import {type Position, positionsOf, unitsOf, valueOn} from './positions';
import {Refused} from './refused';
import {isHealthy, logoOf} from './schemes';

type Side = 'internal' | 'external';

const SIDES: Side[] = ['internal', 'external'];

/** A sale that is on its way answers the advice already. */
const isLeaving = ({instructions}: Household, {folio, fund}: Position, today: string) =>
  instructions.some(
    instruction =>
      instruction.does !== 'Investment' &&
      instruction.shares.some(share => share.all && share.folio === folio && share.fund === fund.code) &&
      nextAfter(instruction, today),
  );

/** What the service advises to leave. */
const exitsOf = (household: Household, today: string) =>
  positionsOf(household, today)
    .filter(({member}) => !household.barred?.[member]?.portfolio_audit)
    .filter(({fund}) => !isHealthy(fund))
    .map(position => ({position, units: unitsOf(position), value: valueOn(position, today)}))
    .filter(({position, units}) => units > 0 && !isLeaving(household, position, today));

/** The funds that the service advises to leave, by investor and plan. */
export function recommendations(household: Household, today: string) {
  const advised = exitsOf(household, today);
  const exits = household.members.flatMap(({id, account}) => {
    const offerings = SIDES.flatMap(side => {
      const found = advised.filter(
        ({position: {member, outside}}) => member === id && outside === (side === 'external'),
      );
      // Whatever is held elsewhere counts as one plan.
      const planOf = ({plan}: Position) => (side === 'external' ? 'external' : plan);
      const codes = [...new Set(found.map(({position}) => planOf(position)))];
      return codes.map(code => {
        const rows = found.filter(({position}) => planOf(position) === code);
        return {
          offering: code,
          rebalanceable_amount: Math.round(rows.reduce((sum, {value}) => sum + value, 0) * 100) / 100,
          ...(side === 'internal' && {
            withdrawal_date: startOf(addDays(today, 2)),
            reinvestment_date: addDays(today, 10),
          }),
          rebalanceable_investments: rows.map(({position: {fund, folio, plan}, units, value}) => ({
            amc_image: logoOf(fund),
            amc_name: fund.house.name,
            amc_code: fund.house.code,
            asset_class_code: fund.assetClass.toLowerCase(),
            sub_asset_class_code: fund.subAssetClass,
            folio_number: folio,
            fund_code: fund.code,
            fund_name: fund.name,
            fund_id: fund.id,
            fund_uuid: fund.uuid,
            exit_amount: value,
            current_value: value,
            effective_current_value: value,
            source_offering: plan,
            withdraw_type: 'ALL',
            exit_units: units,
            action: 'exit',
            exit_reasons: ['low_score'],
            health_dimensions: ['Optimisation Potential'],
          })),
        };
      });
    });
    return offerings.length ? [{investor_id: id, product_account_id: account.id, offerings}] : [];
  });
  const {audit} = household;
  const actions = SIDES.flatMap(side => Object.values(audit[side]));
  return {
    exits,
    portfolio_audit: {
      first_internal_investment_date: household.instructions[0]?.start ?? null,
      first_ecas_date: household.instructions.find(({outside}) => outside)?.start ?? null,
      first_seen_on: addDays(today, -30),
      last_seen_on: today,
      last_notification_on: addDays(today, -10),
      all_actions_taken_on: exits.length ? null : (actions.sort().at(-1) ?? null),
      investors_action: {internal: audit.internal, external: audit.external},
    },
    next_audit_on: addDays(today, 90),
  };
}

type Rebalance = {
  investor_id: string;
  offering: {code: string};
  instruction: {
    withdraw: {funds_split_withdraw: WithdrawLine[]};
    invest: {
      start_date: string;
      investor_id?: string;
      funds_split: {fund_scheme_id: number; amount: number}[];
    };
  };
};

/** Sells what is advised to leave, plan by plan, and buys the better funds ten days later. */
export function rebalance(household: Household, instructions: Rebalance[], today: string) {
  const successful_offerings: {offering_code: string; staggered_instruction: boolean}[] = [];
  const failed_offerings: {offering_code: string}[] = [];
  for (const {investor_id, offering, instruction} of instructions) {
    try {
      const {funds_split_withdraw} = instruction.withdraw;
      const sale = withdraw(
        household,
        {investor_id, start_date: addDays(today, 1), funds_split_withdraw},
        today,
        'PORTFOLIO_SCAN',
      );
      const buyer = instruction.invest.investor_id ?? investor_id;
      sale.instruction.next = buyLater(household, buyer, offering.code, instruction.invest)?.instruction.id;
      household.audit.internal[investor_id] = today;
      successful_offerings.push({offering_code: offering.code, staggered_instruction: false});
    } catch (error) {
      if (!(error instanceof Refused)) throw error;
      failed_offerings.push({offering_code: offering.code});
    }
  }
  return {successful_offerings, failed_offerings};
}

type Purchase = {
  start_date: string;
  funds_split: {fund_scheme_id?: number; fund_scheme?: number; amount: number}[];
};

const buyLater = (household: Household, member: string, plan: string, {start_date, funds_split}: Purchase) =>
  funds_split.length
    ? place(household, {
        member,
        plan,
        does: 'Investment',
        monthly: false,
        times: 1,
        start: dayOf(new Date(start_date)),
        shares: funds_split.map(({fund_scheme_id, fund_scheme, amount}) => ({
          fund: fundOf(fund_scheme_id ?? fund_scheme ?? '').code,
          amount,
        })),
        intent: 'PORTFOLIO_SCAN',
      })
    : undefined;

type Draft = {
  investor_id: string;
  offering: {code: string};
  instruction: {
    withdraw: {start_date: string; funds_split_withdraw: WithdrawLine[]};
    invest: Purchase;
  };
};

/** Funds held elsewhere wait in liquid funds of their houses: those are sold some weeks later, and better ones bought. */
export function buyAfterSwitch(
  household: Household,
  {investor_id, offering, instruction}: Draft,
  today: string,
) {
  const {start_date, funds_split_withdraw} = instruction.withdraw;
  const sale = place(household, {
    member: investor_id,
    plan: OUTSIDE,
    outside: true,
    does: 'Withdrawal',
    monthly: false,
    times: 1,
    start: dayOf(new Date(start_date)),
    shares: funds_split_withdraw.map(({fund_scheme_code, folio_number, value}) => ({
      fund: fundOf(fund_scheme_code ?? '').code,
      folio: folio_number,
      amount: value,
      all: true,
    })),
    intent: 'PORTFOLIO_SCAN',
  });
  sale.instruction.next = buyLater(household, investor_id, offering.code, instruction.invest)?.instruction.id;
  household.audit.external[investor_id] = today;
  return sale;
}

/** What leaving each fund held elsewhere costs. Tax-saving ones stay anyway. */
export const outsideExitLoads = (household: Household, today: string) =>
  positionsOf(household, today)
    .filter(({outside, fund}) => outside && fund.subAssetClass !== 'TAX_SAVING')
    .map(position => {
      const {fund, folio, start, member} = position;
      const hasLoad = start > addDays(today, -fund.exitLoad.days);
      return {
        product_account_id: memberOf(household, member)?.account.id,
        folio_number: folio,
        fund_code: fund.code,
        exit_load: hasLoad ? Math.round((valueOn(position, today) * fund.exitLoad.percent) / 100) : 0,
      };
    });
